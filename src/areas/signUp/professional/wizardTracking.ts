/*
 * Reports the user's way through the profile wizard. The form and the look are read when an event
 * is sent, not when the wizard starts, so the values are those at the moment of the click. Events
 * are chosen by a stage's position in `stages`, so changing that order changes what is reported.
 */
import { themeName, type WorkingLook } from '@/areas/ownApp'
import type { Professional } from '@/records'
import { analyticsTrack } from '@/shell/tracking'
import { TRACKING_EVENTS } from '../tracking'
import { phoneIn, type ProfileForm, type Stage } from './profile'

const events = TRACKING_EVENTS.register

/** The event depends on the position of a stage, so in the short variant it doesn't match the stage's name. */
const pageViews = [
  events.PRO_Register_Tell_Us_Page_View,
  events.PRO_Register_Photo_Page_View,
  events.PRO_Register_Personal_Touch_Page_View,
  events.PRO_Register_Birthday_Page_View,
  events.PRO_Register_What_Looking_for_Page_View,
]

export function wizardTracking(
  professional: Professional,
  stages: readonly Stage[],
  form: ProfileForm,
  look: WorkingLook,
) {
  // By position: the first three stages are reported once passed. The fourth is left to `leaving`,
  // the last one to `started` and `skipped`.
  const passes = [
    () =>
      analyticsTrack(events.PRO_Register_Tell_Us_Next_Click, {
        Name: form.name,
        Surname: form.surname,
        Number_Clients: form.businessNumber,
        Vertical: form.mode,
        Specify_business: professional.personalData.business,
        Mode: form.businessLocation,
      }),
    () => analyticsTrack(events.PRO_Register_Photo_Next_Click, { Photo: Boolean(form.photoId) }),
    () =>
      analyticsTrack(events.PRO_Register_Personal_Touch_Next_Click, {
        Personalise_Page: themeName(look.theme),
        Background_colour: look.priColor,
        Text_colour: look.secColor,
        Logo_Upload: Boolean(look.logoImgId),
      }),
  ]

  // A stage without an entry, such as the fourth, or one that isn't in `stages` (index -1) reports
  // nothing.
  const passed = (stage: Stage) => passes[stages.indexOf(stage)]?.()

  /** The fourth stage is reported at every try to leave it, even if the input is refused. */
  function leaving(from: Stage, to: Stage): void {
    // Index 3 is the fourth stage. Going back from it isn't reported, only going on to
    // `lookingFor`.
    if (stages.indexOf(from) !== 3 || to !== 'lookingFor') return
    const { dialCode, phone } = phoneIn(form)
    analyticsTrack(events.PRO_Register_Birthday_Next_Click, {
      Birthday: form.birthdate,
      Phone: dialCode + phone,
    })
  }

  // Needs a stage that is in `stages`, at one of the five positions listed in `pageViews`.
  const arrived = (stage: Stage) => analyticsTrack(pageViews[stages.indexOf(stage)]!)

  const started = (interests: string[]) =>
    analyticsTrack(events.PRO_Register_What_Looking_for_Start_Now_Click, {
      What_Looking_For: JSON.stringify(interests),
    })

  const skipped = () => analyticsTrack(events.PRO_Register_What_Looking_for_skip_click)

  return { arrived, passed, leaving, started, skipped }
}
