import { QUELVO_MANAGER_LINKS_TOSTORES, surroundings } from '@/shell/device/surroundings'
import { getAppliedLanguage } from '@/shell/language'

/** The home page's links and ids, set by environment variables at build time. What isn't set is not offered. */

const env = import.meta.env

const table = <Entry>(json = '{}'): Record<string, Entry | undefined> => JSON.parse(json)
const byLanguage = (spanish?: string, other?: string) => () =>
  getAppliedLanguage() === 'es' ? spanish : other

export const hasStorePages = Object.values(QUELVO_MANAGER_LINKS_TOSTORES).some(Boolean)

export const deployment = {
  /** By a step's name, a help article in Spanish: `{"agendaCard":"https://…"}`. */
  tutorials: table<string>(env.VITE_STEP_TUTORIALS),
  /** By a step's name and by language, the support chat's tour: `{"addColsCard":{"es":"408539"}}`. */
  tours: table<Record<string, string>>(env.VITE_STEP_TOURS),
  /** The support chat's tour of the home page. */
  homeTour: env.VITE_HOME_TOUR,
  /** Links of YouTube or Vimeo. */
  welcomeVideo: byLanguage(env.VITE_WELCOME_VIDEO_ES, env.VITE_WELCOME_VIDEO),
  demoVideo: byLanguage(env.VITE_DEMO_VIDEO_ES, env.VITE_DEMO_VIDEO),
  sampleClientVideo: byLanguage(env.VITE_SAMPLE_CLIENT_VIDEO_ES, env.VITE_SAMPLE_CLIENT_VIDEO),
  /** Where an app of one's own is presented. */
  launchPage: byLanguage(env.VITE_LAUNCH_PAGE_ES, env.VITE_LAUNCH_PAGE),
  newsPage: env.VITE_NEWS_PAGE ?? (surroundings.helpCentre && `${surroundings.helpCentre}/news`),
  clubEvents: env.VITE_CLUB_EVENTS,
}
