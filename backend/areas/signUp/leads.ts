import { validFormatEmail } from '@/records'
import { LEAD_TYPES } from '@/records/signUp'
import { anybody, Attempts, dailyLimit, seesContactData, staff } from '@backend/access'
import { emailAddress } from '@backend/areas/accounts/logins'
import { emailCondition } from '@backend/areas/clients/joining/addresses'
import { is, method, publication, type Context } from '@backend/engine'
import { anyLeader } from './visitors'

/** A limit by network address. One form saves about a dozen steps. */
const stepsSaved = new Attempts(300, 1000)
const stepsOfAll = dailyLimit('steps of leads of', 10_000, 'too-large')
const newLeads = dailyLimit('leads of', 500, 'too-large')

/** A limit for the list, since anybody can add leads and the page has to open all the same. */
const mostShown = 10_000

const typedName = is.trimmed(100)

export const leads = {
  /** Stores how far a visitor has come in the sign-up. There is one lead for each professional and address. */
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
      stepsSaved.use(context.address, now)
      // The steps are counted for every address, also if nothing is stored below. Otherwise a visitor could find out
      // who is a client here.
      if (!stepsOfAll.tryUse(context, professionalId)) return
      // No lead is stored if the address is not valid or can't sign up here.
      if (!validFormatEmail({ _email: email }) || !emailCondition(context, email, professionalId).canContinue)
        return
      const reached = { type, product: offerOf(context, professionalId, _product?._id), createdAt: now }
      const former = store.Leads.findOne({ professionalId, email })
      // The name of an existing lead is kept. Otherwise anybody who knows the address could change it.
      if (former) return void store.Leads.update(former._id, reached)
      if (!newLeads.tryUse(context, professionalId)) return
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

/** The offer with the name that the professional has given it, not the one that the visitor sends. */
function offerOf({ store }: Context, team: string, _id: string | undefined) {
  const offer = store.SubscriptionPlans.get(_id) ?? store.Addons.get(_id)
  return offer?.team === team ? { _id: offer._id, name: offer.name } : undefined
}
