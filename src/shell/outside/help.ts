import { shallowRef } from 'vue'
import type { HelpArticle } from '@/records/outside'
import { openUrlMobileDesktop } from '@/shell/device/phone'
import { surroundings } from '@/shell/device/surroundings'
import { getAppliedLanguage } from '@/shell/language'
import { services } from './services'

/** Commands the support chat, once it has loaded. */
export const widget = shallowRef<(...command: unknown[]) => void>()

const openHelpCentre = (page = '') =>
  surroundings.helpCentre &&
  openUrlMobileDesktop(`${surroundings.helpCentre}/${getAppliedLanguage()}/${page}`)

/** Whether `openSupport` leads anywhere. */
export const hasSupport = () => !!widget.value || !!surroundings.helpCentre

/** The support chat, or without one the help centre. */
export function openSupport(): void {
  if (widget.value) widget.value('show')
  else openHelpCentre()
}

const idOf = (article: HelpArticle) => widget.value && services.value.articles?.[article]

export const hasArticle = (article: HelpArticle) => idOf(article) !== undefined

/** Whether `openArticle` leads anywhere. */
export const hasHelpOn = (article: HelpArticle) => hasArticle(article) || !!surroundings.helpCentre

/** In the support chat; where that doesn't have it, this `page` of the help centre. */
export function openArticle(article: HelpArticle, page?: string): void {
  if (hasArticle(article)) widget.value!('showArticle', idOf(article))
  else openHelpCentre(page)
}
