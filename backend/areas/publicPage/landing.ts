/*
 * Publishes a landing page under its subdomain and lets the team leader save it. What the editor
 * sends is limited in length, its plans are rebuilt from the stored offers, and its pictures are
 * checked. keepPageOnSale works after the update, so that it finds the new page in the store.
 */
import { professionalFields, refuse, teamOf } from '@/records'
import {
  FEATURE_LINES,
  forEachOf,
  landingOfferOf,
  mostColumns,
  PICTURE_SLOTS,
  QUESTIONS,
} from '@/records/publicPage'
import { anybody, ownProfile, teamLeader } from '@backend/access'
import { ownPicture } from '@backend/areas/files/stored'
import { keepPageOnSale } from '@backend/areas/sales/offers/onPage'
import { is, method, publication } from '@backend/engine'

const line = is.text(2000)
const paragraph = is.text(10_000)

/**
 * The plan or product of a column. Only its id is taken from the page; the rest is copied from the stored offer. If
 * it is no longer on sale, the page can still be saved, and the column is removed.
 */
const plan = is.transformed(is.object({ id: is.id }), ({ id }, context) => {
  // Plans are searched before addons. An id found in neither and one of another team are refused
  // alike.
  const offer = context.store.SubscriptionPlans.get(id) ?? context.store.Addons.get(id)
  return offer && offer.team === teamOf(context) ? landingOfferOf(offer) : refuse('not-allowed')
})

const column = is.object({
  plan,
  name: line,
  description: paragraph,
  oldPrice: line,
  recommended: is.boolean,
  ...forEachOf(FEATURE_LINES, () => is.object({ checked: is.boolean, description: line })),
})

/**
 * Pricing and the picture slots may hold '' in place of a list or an id, so readers must handle
 * both forms.
 */
const landingInfo = is.object({
  h1: line,
  h2: line,
  h3: paragraph,
  youtubeURL: line,
  pricing: is.either([is.exactly(''), is.list(column, mostColumns)]),
  transformations: is.object(
    forEachOf(PICTURE_SLOTS, () => is.either([is.exactly(''), is.idOf(ownPicture('landingPhoto'))])),
  ),
  faq: is.object({ h1: line, ...forEachOf(QUESTIONS, () => is.object({ q: line, a: paragraph })) }),
})

export const landing = {
  profesionalExposedLanding: publication({
    who: anybody,
    args: [is.text(100)],
    // The null keeps members of a team out, so only leaders have a public page.
    run: (_, subdomain) => [
      {
        from: 'Professionals',
        where: { 'personalData.subdomain': subdomain, 'subscriptionData.teamProfessional': null },
        fields: professionalFields.LandingFields,
        limit: 1,
      },
    ],
  }),

  updateLandingPage: method({
    who: teamLeader,
    args: [landingInfo, ownProfile],
    run({ store, now, refuseIfChangedSince: expectHeard }, landingInfo, professional) {
      // Has to come before the update, which itself changes the professional.
      expectHeard(professional)
      store.Professionals.update(professional._id, { landingInfo })
      keepPageOnSale({ store, now }, professional._id)
    },
  }),
}
