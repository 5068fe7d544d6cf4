import { reactive, ref } from 'vue'
import type { Client } from '@/records'
import { tellDone, useAction } from '@/shell/kit'
import { getAppliedLanguage, t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { converMetricSystem, measureToStore } from '@/shell/words/units'
import { nicknameOf } from './nickname'

export function useProfileForm({ _id, personalData, evolution }: Client) {
  const { name, surname, nickName = '', birthdate, notes = '', phone = '' } = personalData
  const form = reactive({
    ...{ name, surname, nickName, notes, phone },
    birthdate: birthdate?.toISOString().slice(0, 10) ?? '',
    height: converMetricSystem(evolution?.height, 'cm', 'ft') || undefined,
  })
  /** Uploaded, and not yet his. */
  const profilePhotoImgId = ref<string>()

  const save = useAction(async () => {
    const language = getAppliedLanguage()
    const record = {
      _id,
      name: form.name,
      surname: form.surname,
      nickName: nicknameOf(form),
      birthdate: form.birthdate ?? '',
      notes: form.notes,
      phone: form.phone,
      height: measureToStore(form.height ?? 0, evolution?.height, 'cm', 'ft'),
      language,
    }
    await qvCall('updateClientAccount', record, profilePhotoImgId.value)
    await qvCall('updateUserLanguage', language)
    form.nickName = record.nickName
    profilePhotoImgId.value = undefined
    tellDone(t('clients.clientside.swal.CONGRAT'), t('clients.clientside.swal.UPDATEDEPROFILE'))
  })

  return { form, profilePhotoImgId, save }
}
