import { validFormatEmail } from '@/records'
import { LEAD_TYPES } from '@/records/signUp'
import { anybody, Attempts, dailyLimit, seesContactData, staff } from '@backend/access'
import { emailAddress } from '@backend/areas/accounts/logins'
import { emailCondition } from '@backend/areas/clients/joining/addresses'
import { is, method, publication, type Context } from '@backend/engine'
import { anyLeader } from './visitors'

/** By network address; a form saves a dozen. */
const stepsSaved = new Attempts(300, 1000)
const stepsOfAll = dailyLimit('steps of leads of', 10_000, 'too-large')
const newLeads = dailyLimit('leads of', 500, 'too-large')

/** Anybody can add to them, and the page has to open all the same. */
const mostShown = 10_000

const typedName = is.trimmed(100)

export const leads = {
  /** One for each professional and address, with the last step that was reached. */
  saveLead: method({
    who: anybody,
    args: [
      is.object({
        _email: emailAddress,
        _name: typedName,
        _surname: typedName,
        _profId: anyLeader,
        _product: is.optional(is.object({ _id: is.id })),
        _typeLead: is.oneOf(LEAD_TYPES),
        _idLead: is.ignored(),
      }),
    ],
    run(
      context,
      { _email: email, _name: name, _surname: surname, _profId: leader, _product, _typeLead: type },
    ) {
      const { store, now } = context
      const professionalId = leader._id
      stepsSaved.take(context.address, now)
      // Whoever asks again is told whether anything was written. As this always is, that doesn't tell who is a client here.
      if (!stepsOfAll.allows(context, professionalId)) return
      // Nobody could write to him, or he could never finish.
      if (!validFormatEmail({ _email: email }) || !emailCondition(context, email, professionalId).canContinue)
        return
      const reached = { type, product: offerOf(context, professionalId, _product?._id), createdAt: now }
      const former = store.Leads.findOne({ professionalId, email })
      // Whoever knows an address gives its owner no other name.
      if (former) return void store.Leads.update(former._id, reached)
      if (!newLeads.allows(context, professionalId)) return
      const lead = { professionalId, email, name, surname, begunAt: now, ...reached }
      store.Leads.insert({ _id: context.newId(), ...lead })
    },
  }),

  allLeads: publication({
    who: staff,
    args: [],
    run: (caller) => [
      {
        from: 'Leads',
        where: { professionalId: caller.team },
        sort: { createdAt: -1 },
        limit: mostShown,
        fields: seesContactData(caller) ? undefined : { but: ['email'] },
      },
    ],
  }),
}

/** Named as the professional has named it, not as the visitor says. */
function offerOf({ store }: Context, team: string, _id: string | undefined) {
  const offer = store.SubscriptionPlans.get(_id) ?? store.Addons.get(_id)
  return offer?.team === team ? { _id: offer._id, name: offer.name } : undefined
}
