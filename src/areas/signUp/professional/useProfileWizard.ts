import { reactive } from 'vue'
import { useRouter } from 'vue-router'
import { lookFormOf, themeName, useWorkingLook } from '@/areas/ownApp'
import { Session } from '@/realtime'
import type { Professional } from '@/records'
import { callWhileLoading, tellDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { analyticsTrack } from '@/shell/tracking'
import { TRACKING_EVENTS } from '../tracking'
import { businessIn, formOf, interestsIn, phoneIn, variantOf, type Stage } from './profile'

declare module '@/realtime/session' {
  interface SessionKeys {
    /** He has come straight from his first profile. */
    completeProfessionalToDashboard: boolean
  }
}

Session.keep('completeProfessionalToDashboard')

const events = TRACKING_EVENTS.register

/** Events go by the place of a stage, also in the short variant. */
const pageViews = [
  events.PRO_Register_Tell_Us_Page_View,
  events.PRO_Register_Photo_Page_View,
  events.PRO_Register_Personal_Touch_Page_View,
  events.PRO_Register_Birthday_Page_View,
  events.PRO_Register_What_Looking_for_Page_View,
]

export function useProfileWizard(professional: Professional) {
  const router = useRouter()
  const { _id: professionalId, personalData, registerInfo } = professional
  const variant = variantOf(professional)
  const form = reactive(formOf(professional))
  const look = useWorkingLook(reactive(lookFormOf()))
  // Black and white are only what he was registered with.
  if (variant.name === 'standard' && (registerInfo?.registerStage ?? Infinity) < 3) look.theme = '1'
  const colours = () => ({ colorBackground: look.priColor, colorText: look.secColor })

  /** What the phone field has found out; a look-up that failed replaces nothing. */
  function ipinfo() {
    const found = Session.get('ipinfo')
    return found?.country ? found : personalData.ipinfo
  }

  const saves: Partial<Record<Stage, () => Promise<unknown>>> = {
    tellUs: () => qvCall('updateProfStage1', { professionalId, ...businessIn(form), ipinfo: ipinfo() }),
    photo: () => qvCall('updateProfStage2', professionalId, form.photoId),
    personalTouch: () =>
      qvCall('updateProfStage3', {
        _professionalInfo: { professionalId, logoPhoto: look.logoImgId, ...colours() },
        register: true,
      }),
    birthday: () =>
      qvCall('updateProfStage4', {
        _professionalInfo: { professionalId, ...phoneIn(form), birthdate: form.birthdate },
      }),
  }

  const nextClicks = [
    () =>
      analyticsTrack(events.PRO_Register_Tell_Us_Next_Click, {
        Name: form.name,
        Surname: form.surname,
        Number_Clients: form.businessNumber,
        Vertical: form.mode,
        Specify_business: personalData.business,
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

  async function passes(stage: Stage): Promise<void> {
    if (stage === variant.stages.at(-1)) return
    await saves[stage]?.()
    nextClicks[variant.stages.indexOf(stage)]?.()
  }

  /** The fourth stage counts every try, also one that is refused. */
  function leaving(from: Stage, to: Stage): void {
    if (variant.stages.indexOf(from) !== 3 || to !== 'lookingFor') return
    const { dialCode, phone } = phoneIn(form)
    analyticsTrack(events.PRO_Register_Birthday_Next_Click, {
      Birthday: form.birthdate,
      Phone: dialCode + phone,
    })
  }

  const arrived = (stage: Stage) => analyticsTrack(pageViews[variant.stages.indexOf(stage)]!)

  function start(): Promise<void> {
    const interests = interestsIn(form)
    analyticsTrack(events.PRO_Register_What_Looking_for_Start_Now_Click, {
      What_Looking_For: JSON.stringify(interests),
    })
    return finish(interests)
  }

  function skip(): Promise<void> {
    analyticsTrack(events.PRO_Register_What_Looking_for_skip_click)
    return finish([])
  }

  async function finish(interestQuelvo: string[]): Promise<void> {
    const record = {
      professionalId,
      ...businessIn(form),
      name: form.name.trim(),
      surname: form.surname.trim(),
      ...colours(),
      headerDegraded: false,
      ...(form.birthdate && { birthdate: form.birthdate }),
      interestQuelvo,
      ipinfo: ipinfo(),
      images: {},
      ...(variant.name === 'velmo' && phoneIn(form)),
    }
    if (variant.name === 'velmo') await qvCall('updateProfStage1', record)
    await Promise.all([qvCall('settingTagsExercises', professionalId), qvCall('updateTheme', record)])
    await callWhileLoading('updateProfessionalProfile', record, form.photoId, look.logoImgId, true)
    tellDone(t('rovorizovide.PERFECT'), t('profileprof.complete.UPDATEPROFILE'))
    Session.clear('colorBackground', 'colorText')
    Session.set('completeProfessionalToDashboard', true)
    await router.replace({ name: 'dashboardProfessional' })
  }

  return { variant, form, look, passes, leaving, arrived, start, skip }
}
