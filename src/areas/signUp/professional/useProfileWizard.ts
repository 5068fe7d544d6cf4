import { reactive } from 'vue'
import { useRouter } from 'vue-router'
import { lookFormOf, useWorkingLook } from '@/areas/ownApp'
import { Session } from '@/realtime'
import type { Professional } from '@/records'
import { callWhileLoading, showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { businessIn, formOf, interestsIn, phoneIn, variantOf, type Stage } from './profile'
import { wizardTracking } from './wizardTracking'

declare module '@/realtime/session' {
  interface SessionKeys {
    /** True from the end of the first profile until the professional's home page has welcomed him. */
    completeProfessionalToDashboard: boolean
  }
}

Session.keep('completeProfessionalToDashboard')

export function useProfileWizard(professional: Professional) {
  const router = useRouter()
  const { _id: professionalId, personalData, registerInfo } = professional
  const variant = variantOf(professional)
  const form = reactive(formOf(professional))
  const look = useWorkingLook(reactive(lookFormOf()))
  // A new professional is registered with black and white. Until he has chosen colours, the first preset is offered.
  if (variant.name === 'standard' && (registerInfo?.registerStage ?? Infinity) < 3) look.theme = '1'
  const track = wizardTracking(professional, variant.stages, form, look)
  const colours = () => ({ colorBackground: look.priColor, colorText: look.secColor })

  /** The location that the phone field has looked up or, if that failed, the stored one. */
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

  async function passes(stage: Stage): Promise<void> {
    if (stage === variant.stages.at(-1)) return
    await saves[stage]?.()
    track.passed(stage)
  }

  function start(): Promise<void> {
    const interests = interestsIn(form)
    track.started(interests)
    return finish(interests)
  }

  function skip(): Promise<void> {
    track.skipped()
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
    // Set before the call: if its answer is lost, the home page opens after a reload and still begins the first visit.
    Session.set('completeProfessionalToDashboard', true)
    await callWhileLoading('updateProfessionalProfile', record, form.photoId, look.logoImgId, true)
    showDone(t('rovorizovide.PERFECT'), t('profileprof.complete.UPDATEPROFILE'))
    Session.clear('colorBackground', 'colorText')
    await router.replace({ name: 'dashboardProfessional' })
  }

  return { variant, form, look, passes, leaving: track.leaving, arrived: track.arrived, start, skip }
}
