import { ref } from 'vue'
import { asWritten, type Client } from '@/records'
import { showDone, toastFailure, useAction, useDraft, useUnsaved } from '@/shell/kit'
import { applyLanguage, getAppliedLanguage, t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { converMetricSystem, measureToStore } from '@/shell/words/units'
import { nicknameOf } from './nickname'

function formOf({ personalData, evolution }: Client) {
  const { name, surname, nickName = '', birthdate, notes = '', phone = '' } = personalData
  return {
    ...{ name: asWritten(name), surname: asWritten(surname), nickName, notes, phone },
    birthdate: birthdate?.toISOString().slice(0, 10) ?? '',
    height: converMetricSystem(evolution?.height, 'cm', 'ft') || undefined,
  }
}

export function useProfileForm(client: () => Client) {
  const draft = useDraft(() => formOf(client()))
  const form = draft.value
  /** The id of a new photo that is uploaded but not saved yet. */
  const profilePhotoImgId = ref<string>()

  /** The change of language that isn't saved yet: saving waits until its texts are loaded. */
  let choosing: Promise<unknown> | undefined
  const chooseLanguage = (code?: string) => (choosing = applyLanguage(code).catch(toastFailure))
  // These two are not part of the draft, so their changes are checked separately.
  useUnsaved(() => Boolean(profilePhotoImgId.value ?? choosing))

  const save = useAction(async () => {
    await choosing
    const { _id, evolution } = client()
    const language = getAppliedLanguage()
    const record = {
      ...form,
      _id,
      nickName: nicknameOf(form),
      birthdate: form.birthdate ?? '',
      height: measureToStore(form.height ?? 0, evolution?.height, 'cm', 'ft'),
      language,
    }
    await qvCall('updateClientAccount', record, profilePhotoImgId.value)
    await qvCall('updateUserLanguage', language)
    draft.saved()
    profilePhotoImgId.value = choosing = undefined
    showDone(t('clients.clientside.swal.CONGRAT'), t('clients.clientside.swal.UPDATEDEPROFILE'))
  })

  return { form, profilePhotoImgId, chooseLanguage, save }
}
