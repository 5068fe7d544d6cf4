import { useEventListener } from '@vueuse/core'
import { computed, onDeactivated, onUnmounted, reactive, shallowRef } from 'vue'
import { fileAddress, preferencesOf } from '@/records'
import {
  defaultWelcomeEmail,
  DELETE,
  isRealCustomApp,
  sentBrandOf,
  welcomeOf,
  type AppChanges,
} from '@/records/ownApp'
import { imageLink } from '@/shell/account/pictures'
import { useQuestion } from '@/shell/kit'
import { getAppliedLanguage } from '@/shell/language'
import { caller, qvCall } from '@/shell/live'
import { saveOrDestroyInfoCustomAppAddon } from './sending'

export type AppDraft = ReturnType<typeof useAppDraft>

/**
 * The professional's own application as it would look with the changes that he has made here but not yet sent. When
 * he leaves the page or opens another section of it, he is asked whether to send them.
 */
export function useAppDraft(isBeingSent: () => boolean) {
  const opened = caller().professional!
  // When the professional signs out, his record is gone a moment before this page.
  const professional = computed(() => caller().professional ?? opened)
  const stored = computed(() => sentBrandOf(professional.value))
  const pending = shallowRef<AppChanges>({})
  const isPending = computed(() => Object.keys(pending.value).length > 0)
  const isPublished = computed(() => isRealCustomApp(professional.value))
  const savedEmail = computed(() => preferencesOf(professional.value).customization.draftSetting?.email)

  /** A draft that was kept earlier stands in the fields, so it is what is sent if nothing has been changed since. */
  const toSend = computed((): AppChanges =>
    isPending.value || !savedEmail.value ? pending.value : { email: savedEmail.value },
  )

  const pictures = useQuestion(
    () => (isPublished.value ? undefined : stored.value),
    () => qvCall('getImagesCustomAppAddon'),
  ).answer
  const video = useQuestion(
    () => [welcomeOf(professional.value).videoId],
    () => qvCall('getVideoCustomAppAddon'),
  ).answer

  let settling: Promise<void> | undefined
  function settle(): void {
    const asked = pending.value
    settling ??= saveOrDestroyInfoCustomAppAddon(asked).then(() => {
      // A picture or video may have arrived since the question.
      const later = Object.entries(pending.value).filter(
        ([key, value]) => value !== asked[key as keyof AppChanges],
      )
      pending.value = Object.fromEntries(later)
      settling = undefined
    })
  }
  // “Send” may still wait for a file, and then sends everything. With a published app there is nothing to ask: what was
  // changed is still here when the section is opened again.
  onDeactivated(() => isPublished.value || isBeingSent() || settle())
  onUnmounted(settle)
  useEventListener('beforeunload', (event) => {
    if (!isPending.value) return
    event.preventDefault()
    if (!isPublished.value) settle()
  })

  return reactive({
    professionalId: opened._id,
    pending,
    isPending,
    isPublished,
    savedEmail,
    toSend,
    change(changes: AppChanges): void {
      pending.value = { ...pending.value, ...changes }
    },
    icon: computed(
      () => imageLink(pending.value.customAppIcon) ?? pictures.value?.iconPreview ?? '/img/quelvo-icon.png',
    ),
    splash: computed(() => {
      const own = imageLink(pending.value.customAppSplash) ?? pictures.value?.splashPreview
      const { splashBackgroundColor = '#FFFFFF', splashPoweredTextType } = {
        ...stored.value,
        ...pending.value,
      }
      return {
        icon: own ?? '/img/customappAddon/powered-quelvo.svg',
        hasIconSplash: Boolean(own),
        backcolor: splashBackgroundColor,
        poweredColor: splashPoweredTextType,
      }
    }),
    video: computed(() => {
      const { customAppVideo: chosen } = pending.value
      if (chosen === DELETE) return undefined
      return chosen ? fileAddress('Images', chosen) : video.value || undefined
    }),
    email: computed(() => {
      const email = pending.value.email ?? savedEmail.value ?? welcomeOf(professional.value).email
      return email && email !== DELETE ? email : defaultWelcomeEmail(professional.value, getAppliedLanguage())
    }),
  })
}
