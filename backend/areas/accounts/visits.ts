import { professionalFields, refuse, teamAround, updateUserLanguage } from '@/records'
import { isTimeZone } from '@/records/figures/timeZones'
import { languages } from '@/texts'
import { ownAccount, signedIn, staff } from '@backend/access'
import { acceptInvitation } from './firstVisit'
import { is, method, publication, type Published } from '@backend/engine'

const generalFields = ['event', 'payload', 'updatedAt']
import { keepPhone, prolongLogin } from './logins'
import { ownRecord } from './ownRecord'

export const language = is.transformed(
  is.text(10),
  (code) => languages.find((known) => known === code) ?? refuse('unknown-language'),
)
const device = textsIn(['deviceModel', 'osVersion', 'manufacturer', 'qlvBrowser', 'from', 'device', 'OS'])
export const place = textsIn([
  ...['ip', 'hostname', 'city', 'region', 'country', 'postal'],
  ...['loc', 'org', 'timezone', 'status', 'statusText'],
])

/** What every page asks and reports about its user. */
export const visits = {
  /** Notes a visit. A client's first one accepts his invitation; a new studio's first one tells where its home is. */
  registerActivityInApp: method({
    who: signedIn,
    args: [is.idOf(ownAccount), is.text(), is.text(), is.text(), is.number(), device, is.text()],
    run(context, userId, userAgent, version, timeZone, offsetMinutes, device, connectionId) {
      acceptInvitation(context)
      const { store, professional, backendOnly: hidden, token = '', now } = context
      prolongLogin(hidden, token, now)
      const opensStudio = professional && !professional.subscriptionData.teamProfessional
      if (opensStudio && !professional.homeTimeZone && isTimeZone(timeZone))
        store.Professionals.update(professional._id, { homeTimeZone: timeZone })
      // Only a person's last visit is ever read.
      for (const { _id } of store.Activity.find({ userId })) store.Activity.remove(_id)
      const visit = { userId, userAgent, version, timeZone, offsetMinutes, device, connectionId }
      store.Activity.insert({ _id: context.newId(), ...visit, createdAt: now })
    },
  }),

  /** A device to which messages can be pushed. */
  addPlayerId: method({
    who: signedIn,
    args: [is.object({ playerId: is.id })],
    run: ({ backendOnly: hidden, token = '' }, { playerId }) => keepPhone(hidden, token, playerId),
  }),

  updateUserLanguage: method({ who: signedIn, args: [language], run: updateUserLanguage }),

  /** Stores only the caller's place from the profile that is sent, because the rest may be long out of date. */
  checkIpExist: method({
    who: staff,
    args: [ownAccount, is.object({ ipinfo: place })],
    run({ store, professional }, _account, { ipinfo }) {
      store.Professionals.update(professional._id, { 'personalData.ipinfo': ipinfo })
    },
  }),

  /** The caller's own record, and that of the professional whom he works for or trains with. */
  professionalProfile: publication({
    who: signedIn,
    args: [],
    run(caller) {
      const { professional, client } = caller
      const leader = teamAround(caller)
      const shown: Published[] = []
      if (professional) shown.push({ from: 'Professionals', where: { _id: professional._id } })
      if (client) shown.push(ownRecord(caller, client))
      if (leader)
        shown.push({
          from: 'Professionals',
          where: { _id: leader },
          fields: professionalFields.TeamOwnerFields,
        })
      return shown
    },
  }),

  /** What the backend tells the caller's pages while they are open. */
  appEvents: publication({
    who: signedIn,
    args: [],
    run: ({ user }) => [{ from: 'appEvents', where: { userId: user._id }, fields: generalFields }],
  }),
}

/** What a browser says about itself: known fields only, texts only. */
function textsIn(fields: string[]) {
  return is.transformed(is.dictionary(is.either([is.text(), is.ignored<unknown>()])), (given) =>
    Object.fromEntries(
      fields.flatMap((field) => (given[field] === undefined ? [] : [[field, given[field]]])),
    ),
  )
}
