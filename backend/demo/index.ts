import type { MethodName, Methods, Role } from '@/records'
import { fromJson, receivedArgs, toJson } from '@/store'
import { entries } from '@backend/areas'
import { hashPassword } from '@backend/areas/accounts/passwords'
import type { Context, Secret } from '@backend/engine'
import type { Entries } from '@backend/engine/entries'
import type { Service } from '@backend/engine/service'
import { fillAcademy } from '@backend/areas/academy/demo'
import { fillAgenda } from '@backend/areas/agenda/demo'
import { tellNobody } from '@backend/areas/agenda/news/changing'
import { mailMessage } from '@backend/areas/outside/notices'
import { fillAssignedPrograms } from '@backend/areas/assigning/demo'
import { fillReceipts } from '@backend/areas/billing/receipts/demo'
import { fillFormerClients } from '@backend/areas/business/demo'
import { fillClientOffers } from '@backend/areas/billing/plan/demo'
import { fillBookings } from '@backend/areas/booking/demo'
import { fillCampaigns } from '@backend/areas/campaigns/demo'
import { fillReferralCampaign } from '@backend/areas/campaigns/referrals/demo'
import { fillSessionTypes } from '@backend/areas/agenda/types/demo'
import { fillChat } from '@backend/areas/chat/demo'
import { fillPaymentAccounts } from '@backend/areas/checkout/demo/accounts'
import { fillSales } from '@backend/areas/checkout/demo/sales'
import { fillReportTerms } from '@backend/areas/billing/reports/demo'
import { fillClients } from '@backend/areas/clients/demo/clients'
import { drawBodyPhotos } from '@backend/areas/clients/demo/bodyPhotos'
import { fillEvolution } from '@backend/areas/clients/demo/evolution'
import { fillInvitations } from '@backend/areas/clients/demo/invitations'
import { drawPictures } from './pictures'
import { fillNotes } from '@backend/areas/clients/demo/notes'
import { fillProfiles } from '@backend/areas/clients/demo/profiles'
import { fillTags } from '@backend/areas/clients/demo/tags'
import { fillTeamLife } from '@backend/areas/settings/demoTeam'
import { fillCardio, fillVideoSessions } from '@backend/areas/training/demo/cardioAndVideos'
import { fillPreferences } from '@backend/areas/settings/preferencesDemo'
import { fillWorkouts } from '@backend/areas/training/demo/workouts'
import { fillExercises } from '@backend/areas/training/demo/exercises'
import { fillLeads } from '@backend/areas/signUp/demo'
import { recalculateCompliance } from '@backend/areas/planning/compliance'
import { fillPhotoChecks, fillTasks } from '@backend/areas/planning/demo/tasks'
import { fillClientPlans } from '@backend/areas/nutrition/clientPlans/demo'
import { fillNutritionDays } from '@backend/areas/nutrition/days/demo'
import { fillFoods } from '@backend/areas/nutrition/foods/demo'
import { fillNutritionPlans } from '@backend/areas/nutrition/plans/demo'
import { fillRecipes } from '@backend/areas/nutrition/recipes/demo'
import { writeDocuments } from '@backend/areas/forms/demo/documents'
import { fillQuestionnaires } from '@backend/areas/forms/demo/questionnaires'
import { fillFeeds } from '@backend/areas/groups/feed/demo'
import { fillGroupTraining } from '@backend/areas/groups/demoTraining'
import { fillGroups } from '@backend/areas/groups/demo'
import { fillPrograms } from '@backend/areas/programs/demo/programs'
import { drawPublicPage } from '@backend/areas/publicPage/demo'
import { fillOffers } from '@backend/areas/sales/offers/demo'
import { fillVouchers } from '@backend/areas/vouchers/demo'
import { fillDashboard } from '@backend/areas/dashboard/demo'
import { fillReferrals } from './referrals'
import { fillReviewQueue } from './reviewQueue'
import { fillTeams, type Teams } from './teams'

/** The context of a call by one person, with a function to make further calls. */
export interface DemoPerson extends Context {
  call<M extends MethodName>(name: M, ...args: Parameters<Methods[M]>): ReturnType<Methods[M]>
}

/** The context of a method, but no mails or other messages are sent. */
export interface DemoStart extends Context {
  /** Acts as a professional or client, now or at another time: `demo.as(coach, demo.day(-3)).call('name', …)`. */
  as(person: { userId?: string }, when?: Date): DemoPerson
  /** The same ids in every new demo, so that a link to a record still leads there after a fresh start. */
  newId(): string
  /** That many days from today, at noon unless an hour is given. */
  day(offset: number, hour?: number): Date
  /** Opens an account with the demo's password; the answer is its id. */
  account(person: { name: string; surname: string; email: string }, role: Role): string
}

/** What each area gets to add its part of the demo. */
export interface Demo extends DemoStart {
  teams: Teams
}

/**
 * Sends nothing, and payments work even if the setting PAYMENT_SERVICE turns them off: the demo's clients have bought
 * their plans before.
 */
const whileFilling = ({ settings }: Context) => ({
  mail() {},
  dispatch() {},
  settings: { ...settings, hasPaymentService: true },
})

/** Each area adds the records that its screens show. The order matters, since later ones build on earlier ones. */
const areas: ((demo: Demo) => void)[] = [
  fillTags,
  fillClients,
  fillProfiles,
  fillPreferences,
  fillPaymentAccounts,
  fillSessionTypes,
  fillEvolution,
  fillInvitations,
  fillLeads,
  fillNotes,
  fillChat,
  fillExercises,
  fillWorkouts,
  fillCardio,
  fillVideoSessions,
  fillRecipes,
  fillNutritionPlans,
  fillClientPlans,
  fillNutritionDays,
  fillQuestionnaires,
  fillPrograms,
  fillAssignedPrograms,
  fillTasks,
  fillAgenda,
  fillOffers,
  fillReferralCampaign,
  fillSales,
  fillClientOffers,
  fillReportTerms,
  fillFoods,
  fillVouchers,
  fillReceipts,
  fillGroups,
  fillBookings,
  fillCampaigns,
  fillTeamLife,
  fillFormerClients,
]

/**
 * Prepares the demo: two teams and their clients. Slow work, such as drawing pictures, is done first. The returned
 * function then fills an empty store in one transaction.
 */
export async function fillDemo(service: Service, password: string): Promise<(context: Context) => void> {
  const hash = await hashPassword(password as Secret)
  const fillPictures = await drawPictures(service.settings.dataDir)
  const fillBodyPhotos = await drawBodyPhotos(service.settings.dataDir)
  const fillDocuments = await writeDocuments(service.settings.dataDir)
  const fillPublicPage = await drawPublicPage(service.settings.dataDir)
  const fillAll = (context: Context) => {
    const { store, backendOnly: hidden, now, newId } = context
    const start: DemoStart = {
      ...context,
      ...whileFilling(context),
      as: ({ userId }, when = now) => personOf(service, userId, when),
      day: (offset, hour = 12) => new Date(now.getFullYear(), now.getMonth(), now.getDate() + offset, hour),
      account({ name, surname, email }, role) {
        const _id = store.Users.insert({
          _id: newId(),
          emails: [{ address: email, verified: true }],
          roles: [role],
          profile: { name: `${name} ${surname}` },
          createdAt: now,
        })
        hidden.Logins.insert({ _id, password: hash, tokens: [], valid: true })
        return _id
      },
    }
    const demo = { ...start, teams: fillTeams(start) }
    for (const fill of [
      ...areas,
      fillReviewQueue,
      fillDocuments,
      fillPictures,
      fillBodyPhotos,
      fillPhotoChecks,
      fillDashboard,
      fillFeeds,
      fillGroupTraining,
      fillPublicPage,
      fillAcademy,
      fillReferrals,
    ])
      fill(demo)
    tellNobody(context)
    for (const { _id } of store.Clients.all()) context.cancel(mailMessage, _id)
    // The demo's tasks were completed on other days, so the compliance figures are calculated again for today.
    for (const { _id } of store.Clients.all()) recalculateCompliance(context, _id)
  }
  return (context) => service.store.withIdsOf('demo', () => fillAll(context))
}

function personOf(service: Service, userId: string | undefined, when: Date): DemoPerson {
  // The context is created again for each call, since the call before may have changed the person's own record.
  const context = (): Context => {
    const plain = service.contextOf(userId, when)
    return { ...plain, ...whileFilling(plain) }
  }
  return {
    ...context(),
    call(name, ...args) {
      const { prepare, run } = (entries as Entries)[name]!.call!
      if (prepare) throw new Error(`${name} has to wait for something, and the demo is one transaction.`)
      return run(context(), receivedArgs(fromJson(toJson(args)) as unknown[]), undefined) as never
    },
  }
}
