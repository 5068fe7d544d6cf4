import {
  APP_FOOTER_TYPES,
  CLIENT_APP_OPTIONS,
  FOOTER_CHOICES,
  FOOTER_KEYS,
  hasRole,
  isHexColour,
  isInFooter,
  refuse,
} from '@/records'
import { ownAccount, ownProfile, staff, teamLeader, type StaffContext } from '@backend/access'
import { ownPicture } from '@backend/areas/files/stored'
import { is, method } from '@backend/engine'

/** Only plain colours are accepted, because they are written into the styles of other people's pages. */
export const hexColour = is.transformed(is.text(7), (colour) =>
  isHexColour(colour) ? colour : refuse('invalid-argument'),
)

const colours = { colorBackground: is.optional(hexColour), colorText: is.optional(hexColour) }

/** The stage of the sign-up in which the look is chosen. */
const lookStage = 3

/** How the application looks to a professional's clients. */
export const look = {
  updateTheme: method({
    who: staff,
    args: [is.object({ professionalId: ownProfile, ...colours, headerDegraded: is.optional(is.boolean) })],
    run(context, { colorBackground, colorText, headerDegraded }) {
      // The brand belongs to the team, so a collaborator's colours are ignored.
      if (hasRole(context.user, 'professional'))
        keepGiven(context, { colorBackground, colorText, headerDegraded })
    },
  }),

  /** Stores colours and logo together. With `register` it is a step of signing up. */
  updateProfStage3: method({
    who: teamLeader,
    args: [
      is.object({
        _professionalInfo: is.object({
          professionalId: ownProfile,
          ...colours,
          logoPhoto: is.optional(is.idOf(ownPicture('logo'))),
        }),
        register: is.boolean,
      }),
    ],
    run(context, { _professionalInfo: { colorBackground, colorText, logoPhoto }, register }) {
      const { store, professional } = context
      keepGiven(context, { colorBackground, colorText, 'images.logoId': logoPhoto })
      // A professional who has finished signing up has no stage. Setting one would lead him back into the sign-up.
      const stage = professional.registerInfo?.registerStage
      if (register && typeof stage === 'number' && stage < lookStage)
        store.Professionals.update(professional._id, { 'registerInfo.registerStage': lookStage })
    },
  }),

  /** Stores the menu of the clients' app. `_noOptions` lists what is hidden; without it, nothing is. */
  saveAppFooterConfiguration: method({
    who: teamLeader,
    args: [
      is.object({
        _preferences: is.list(is.oneOf(FOOTER_KEYS), FOOTER_CHOICES.most),
        _noOptions: is.optional(is.list(is.oneOf(CLIENT_APP_OPTIONS)), []),
      }),
    ],
    run({ store, professional, refuseIfChangedSince: expectHeard }, { _preferences, _noOptions }) {
      expectHeard(professional)
      const footer = {
        footerConfiguration: [...new Set(_preferences)],
        removeFeaturesConfiguration: [...new Set(_noOptions)],
      }
      const isTooShort = footer.footerConfiguration.length < FOOTER_CHOICES.least
      if (isTooShort || _noOptions.some((key) => isInFooter(footer, key))) refuse('invalid-argument')
      store.Professionals.update(professional._id, { 'preferences.appFooter': footer })
    },
  }),

  changeAppMenu: method({
    who: teamLeader,
    args: [ownAccount, is.oneOf(APP_FOOTER_TYPES)],
    run({ store, professional }, _account, appFooterType) {
      store.Professionals.update(professional._id, { appFooterType })
    },
  }),
}

function keepGiven(
  { store, professional, refuseIfChangedSince: expectHeard }: StaffContext,
  personalData: Record<string, unknown>,
): void {
  expectHeard(professional)
  for (const [field, value] of Object.entries(personalData)) {
    if (value !== undefined)
      store.Professionals.update(professional._id, { [`personalData.${field}`]: value })
  }
}
