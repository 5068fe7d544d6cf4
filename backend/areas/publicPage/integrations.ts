/*
 * Lets a team leader set or clear advertising pixels and the connection to a CRM, and sends client
 * contacts there. The CRM key is kept sealed in the backend-only CrmKeys under the professional's
 * id, while the address goes through marketingMethods. A sync needs both, so inserting and
 * deleting deal with the two together.
 */
import { refuse } from '@/records'
import { isAdsPixel, isCrmAddress, isFbPixel, marketingMethods } from '@/records/publicPage'
import { Attempts, teamLeader } from '@backend/access'
import { is, method, minuteMs, type Secret } from '@backend/engine'
import { seal, unseal } from '@backend/engine/secrets'
import { sendContacts } from '@backend/outside/crm'

const checked = (fits: (text: string) => boolean, reason: string) =>
  is.transformed(is.filled(500), (text) => (fits(text) ? text : refuse(reason)))

/** The key is sent in an HTTP header, so it may only hold plain characters. */
const crmKey = is.transformed(is.secret(500), (typed) => {
  const key = typed.trim() as Secret
  // At least one character must be left after trimming: ' abc ' becomes 'abc', while 'a b' and a
  // blank key are refused.
  return /^[!-~]+$/.test(key) ? key : refuse('invalid-crm-key')
})

const isAddress = (text: string) => isCrmAddress(text) && URL.canParse(text)

/**
 * Uses are counted under the professional's id.
 */
const syncs = new Attempts(5, 10 * minuteMs)

/** The professional's own accounts at marketing services. */
export const integrations = {
  insertPixelAds: method({
    who: teamLeader,
    args: [checked(isAdsPixel, 'invalid-pixel')],
    run: marketingMethods.insertPixelAds,
  }),
  deletePixelAds: method({ who: teamLeader, args: [], run: marketingMethods.deletePixelAds }),

  insertPixelFb: method({
    who: teamLeader,
    args: [checked(isFbPixel, 'invalid-pixel')],
    run: marketingMethods.insertPixelFb,
  }),
  deletePixelFb: method({ who: teamLeader, args: [], run: marketingMethods.deletePixelFb }),

  insertActiveCampaign: method({
    who: teamLeader,
    args: [checked(isAddress, 'invalid-crm-address'), crmKey],
    // URL is the checked address here and hides the global class of that name.
    run(context, URL, key) {
      const { backendOnly: hidden, settings, professional } = context
      // The record takes the professional's id, so an earlier key has to go first; one key at most
      // is left.
      hidden.CrmKeys.remove(professional._id)
      hidden.CrmKeys.insert({ _id: professional._id, sealed: seal(key, settings) })
      marketingMethods.insertActiveCampaign(context, URL)
    },
  }),

  deleteActiveCampaign: method({
    who: teamLeader,
    args: [],
    run(context) {
      context.backendOnly.CrmKeys.remove(context.professional._id)
      marketingMethods.deleteActiveCampaign(context)
    },
  }),

  /**
   * Sends the names and addresses of clients to the professional's CRM and returns how many there were. Archived
   * clients and samples are left out.
   */
  syncActiveCampaign: method({
    who: teamLeader,
    args: [],
    async prepare({ store, backendOnly: hidden, settings, professional, now }) {
      // A missing address or key is refused before the attempt is counted, so an unfinished setup
      // uses none up.
      const address = professional.personalData.activeCampaign?.URL ?? refuse('not-found')
      const sealed = hidden.CrmKeys.get(professional._id)?.sealed
      const key = (sealed && unseal(sealed, settings)) || refuse('crm-refused')
      syncs.use(professional._id, now)
      // $ne also matches clients who lack the field, so only an explicit true leaves somebody out.
      const contacts = store.Clients.find({
        'subscriptionData.professionalId': professional._id,
        'subscriptionData.archived': { $ne: true },
        'personalData.demo': { $ne: true },
      }).map(({ personalData: { email, name, surname } }) => ({ email, name, surname }))
      await sendContacts({ address, key }, contacts)
      return contacts.length
    },
    // The sending is already done in prepare, and run merely hands on the count.
    run: ({ prepared }) => prepared,
  }),
}
