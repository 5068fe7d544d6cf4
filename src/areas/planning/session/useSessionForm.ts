import { computed, reactive } from 'vue'
import type { SessionTypeChoice, Venue } from '@/records/agenda'
import type { VideoSession } from '@/records/training/videoSessions'

export interface EnteredSession {
  title: string
  details: string
  /** "HH:mm" */
  hour: string
  /** In minutes. */
  duration: number
  sessionType: Venue
  /** Only for online sessions. */
  sessionSource?: 'live' | 'session'
  /** The address of the call or of the recording. */
  url: string
  categorySession?: SessionTypeChoice
}

export type SessionForm = ReturnType<typeof useSessionForm>

const blank: EnteredSession = {
  title: '',
  details: '',
  hour: '',
  duration: 60,
  sessionType: 'face2face',
  url: '',
}

const twoDigits = (number: number) => String(number).padStart(2, '0')

/**
 * The state of `<SessionFields>`, for a new session or for changing one. With `isSketch` the hour and the recording
 * may still be missing.
 */
export function useSessionForm(
  { url, sessionSource, duration, ...start }: EnteredSession = blank,
  { isSketch = false } = {},
) {
  const recording = sessionSource === 'session' ? url : ''
  const fields = reactive({
    ...start,
    length: `${twoDigits(Math.floor(duration / 60))}:${twoDigits(duration % 60)}`,
    sessionSource: sessionSource ?? 'live',
    link: recording ? '' : url,
    video: undefined as VideoSession | undefined,
    wasPressed: false,
  })
  const source = computed(() => (fields.sessionType === 'online' ? fields.sessionSource : undefined))
  const address = computed(() => {
    if (source.value === 'session') return fields.video?.url ?? recording
    return source.value ? fields.link.trim() : ''
  })
  const minutes = computed(() => {
    const [hours = 0, rest = 0] = fields.length.split(':').map(Number)
    return 60 * hours + rest
  })
  const lacksVideo = computed(
    () => !isSketch && fields.wasPressed && source.value === 'session' && !address.value,
  )

  /** The entered session, or undefined while its recording is missing; the fields then show that. */
  function entered(): EnteredSession | undefined {
    fields.wasPressed = true
    if (lacksVideo.value) return undefined
    const { title, details, hour, sessionType, categorySession } = fields
    const where = { sessionType, sessionSource: source.value, url: address.value }
    return { title, details, hour, duration: minutes.value, categorySession, ...where }
  }

  return { fields, source, minutes, lacksVideo, isSketch, entered }
}
