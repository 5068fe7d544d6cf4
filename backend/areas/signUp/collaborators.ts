import { businessName, firstDashboard, formatNameMobile, fullName, inCapitals, type Guest } from '@/records'
import { anybody, senderOf, staff } from '@backend/access'
import { language } from '@backend/areas/accounts/visits'
import { reviseMenuDot } from '@backend/areas/chat/unread'
import { formerIdOf } from '@backend/areas/settings/collaborators'
import { is, method, publication, type Context } from '@backend/engine'
import { trackForTeam, TRACKING_SERVER } from '@backend/outside/tracking'
import { signUpMail } from './mails'
import { newcomer } from './visitors'

const ownInvitation = is.record(
  'Guests',
  ({ user, professional }, { _id, type, email, enrolledAt }) =>
    type === 'collaborator' &&
    email === user?.emails[0]?.address &&
    (!enrolledAt || professional?.guestId === _id),
  'link-expired',
)

export const collaborators = {
  /** An invitation into a team, for everybody who has its link, until it is accepted. */
  guestExposed: publication({
    who: anybody,
    args: [is.id],
    run: (_, _id) => [
      {
        from: 'Guests',
        where: { _id, type: 'collaborator', enrolledAt: null },
        fields: ['professionalId', 'name', 'surname', 'email'],
      },
    ],
  }),

  /**
   * Creates the record of an invited collaborator. Team, name and address are taken from the invitation, whatever
   * else is sent.
   */
  createCollaborator: method({
    who: newcomer,
    args: [
      is.object({ preferences: is.object({ settings: is.object({ language }) }) }),
      is.object({ _id: ownInvitation }),
      is.ignored(),
      is.ignored(),
    ],
    run(context, { preferences }, { _id: guest }) {
      const { store, user, now, newId } = context
      if (context.professional) return context.professional._id
      const personalData = {
        name: inCapitals(guest.name),
        surname: inCapitals(guest.surname),
        email: guest.email,
      }
      store.Guests.update(guest._id, { enrolledAt: now })
      store.Users.update(user._id, {
        roles: ['collaborator'],
        signUp: undefined,
        profile: { name: fullName({ personalData }), language: preferences.settings.language },
      })
      trackForTeam(context, guest.professionalId, TRACKING_SERVER.collaborator.PRO_NEW_COL)
      announce(context, guest)
      const memberId = store.Professionals.insert({
        _id: formerIdOf(context, guest) ?? newId(),
        userId: user._id,
        createdAt: now,
        guestId: guest._id,
        personalData,
        subscriptionData: {
          teamProfessional: guest.professionalId,
          status: 'active',
          compliance: { day: 0, week: 0, month: 0 },
        },
        notifications: { chat: false, tasks: false },
        consents: { terms: true, communications: true, updateDate: now },
        preferences: { ...preferences, dashboard: firstDashboard() },
      })
      // A former member gets his old id back, and with it messages that he or the leader has never read. So both
      // menus are updated.
      for (const id of [memberId, guest.professionalId]) reviseMenuDot(context, id)
      return memberId
    },
  }),

  /**
   * Does nothing: `createCollaborator` has sent the mails already, since the page may be closed before it makes this
   * call.
   */
  collaboratorEnrollmentEmails: method({
    who: staff,
    args: [is.ignored<object>(), is.ignored<object>(), is.ignored(), is.ignored()],
    run() {},
  }),
}

/** Sends a welcome mail to the new member, and one to the team's leader. */
function announce(context: Context, guest: Guest): void {
  const { store, rootUrl, language, mail } = context
  const leader = store.Professionals.get(guest.professionalId)!
  const about = { name: formatNameMobile(guest.name), professional: businessName(leader), link: rootUrl }
  const toTeam = { ...about, link: `${rootUrl}/equipo` }
  const leadersLanguage = store.Users.get(leader.userId)?.profile.language ?? language
  const sender = senderOf(context)
  mail({ to: guest.email, sender, ...signUpMail(language, 'welcomeToTeam', about) })
  mail({
    to: leader.personalData.email,
    sender,
    ...signUpMail(leadersLanguage, 'collaboratorJoined', toTeam),
  })
}
