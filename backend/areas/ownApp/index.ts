import { businessName, fileAddress, refuse, teamAround } from '@/records'
import { packageIdOf } from '@/records/links/appStores'
import { DELETE, isRealCustomApp, longestWelcome, sentBrandOf, welcomeOf } from '@/records/ownApp'
import { signedIn, teamLeader, type StaffContext } from '@backend/access'
import { ownPicture } from '@backend/areas/files/stored'
import { hexColour } from '@backend/areas/settings/look'
import { is, method, query, type Taken } from '@backend/engine'

export const sentBrand = 'subscriptionData.customAppAddonSetting.activeSetting'
const welcome = 'preferences.customization.activeSetting'
const draft = 'preferences.customization.draftSetting.email'

const email = is.object({
  title: is.filled(longestWelcome.title),
  content: is.filled(longestWelcome.content),
})

const video = is.transformed(ownPicture('customAppVideo'), ({ _id, mime }) =>
  mime.startsWith('video/') ? _id : refuse('not-a-video'),
)

const changes = is.partial({
  customAppIcon: is.idOf(ownPicture('customAppIcon')),
  customAppSplash: is.idOf(ownPicture('customAppSplash')),
  splashBackgroundColor: hexColour,
  splashPoweredTextType: is.oneOf(['white', 'black']),
  customAppVideo: is.either([is.exactly(DELETE), video]),
  email: is.either([is.exactly(DELETE), email]),
})

const picture = (id: string | undefined) => id && fileAddress('Images', id, 'bigSize')

/** A professional's own app for his clients, under his brand. */
export const ownApp = {
  /** The welcome mail and video are changed at once. Icon and splash screen wait until an app is built with them. */
  setProfessionalCustomAppAddon: method({
    who: teamLeader,
    args: [is.object({ info: changes, type: is.ignored<'all' | 'customApp'>() })],
    run(context, { info: { email, customAppVideo, ...brand } }) {
      const isPublished = isRealCustomApp(context.professional)
      if (isPublished || email || customAppVideo) keepWelcome(context, { email, customAppVideo })
      if (!isPublished) handIn(context, brand)
      return true
    },
  }),

  saveDraftEmailCustomAppAddon: method({
    who: teamLeader,
    args: [email],
    run: (context, email) => change(context, { [draft]: email }),
  }),

  unsetDraftEmailCustomAppAddon: method({
    who: teamLeader,
    args: [],
    run: (context) => change(context, { [draft]: undefined }),
  }),

  getImagesCustomAppAddon: query({
    who: teamLeader,
    args: [],
    run({ professional }) {
      const { customAppIcon, customAppSplash } = sentBrandOf(professional)
      return { iconPreview: picture(customAppIcon), splashPreview: picture(customAppSplash) }
    },
  }),

  getVideoCustomAppAddon: query({
    who: teamLeader,
    args: [],
    run({ professional }) {
      const { videoId } = welcomeOf(professional)
      return videoId && fileAddress('Images', videoId)
    },
  }),

  closeAlertCustomAppAddon: method({
    who: teamLeader,
    args: [],
    run: (context) => change(context, { [`${sentBrand}.closeAlert`]: true }),
  }),

  closeAlertCustomApp: method({
    who: teamLeader,
    args: [],
    run: (context) => change(context, { [`${welcome}.closeAlert`]: true }),
  }),

  /** Name and icon of the app that belongs to the caller's professional; undefined for any other app. */
  getAppIcon: query({
    who: signedIn,
    args: [is.text(200)],
    run(context, packageId) {
      const leader = context.store.Professionals.get(teamAround(context) ?? '')
      if (!leader || packageIdOf(leader.personalData.linkToStores) !== packageId) return undefined
      const urlAppIcon = picture(sentBrandOf(leader).customAppIcon ?? leader.personalData.images?.logoId)
      return urlAppIcon ? { urlAppIcon, nameApp: businessName(leader) } : undefined
    },
  }),
}

function keepWelcome(context: StaffContext, { email, customAppVideo }: Taken<typeof changes>): void {
  change(context, {
    // A draft left over would stand in the fields in place of what has just been sent.
    ...(email && { [`${welcome}.email`]: email === DELETE ? undefined : email, [draft]: undefined }),
    ...(customAppVideo && { [`${welcome}.videoId`]: customAppVideo === DELETE ? undefined : customAppVideo }),
    [`${welcome}.updatedAt`]: context.now,
  })
}

/**
 * Hands in the icon and splash screen for the next build, also if an earlier version is active already. If only the
 * welcome has changed, no app has to be built.
 */
function handIn(context: StaffContext, brand: Taken<typeof changes>): void {
  const given = Object.entries(brand).filter(([, value]) => value)
  if (given.length === 0 && sentBrandOf(context.professional).activeAt) return
  const fields = {
    ...Object.fromEntries(given),
    updatedAt: context.now,
    activeAt: undefined,
    closeAlert: undefined,
  }
  for (const [field, value] of Object.entries(fields)) change(context, { [`${sentBrand}.${field}`]: value })
}

function change({ store, professional }: StaffContext, fields: Record<string, unknown>): void {
  store.Professionals.update(professional._id, fields)
}
