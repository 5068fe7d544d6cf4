import { shallowRef } from 'vue'
import type { HelpArticle } from '@/records/outside'
import { openUrlMobileDesktop } from '@/shell/device/phone'
import { surroundings } from '@/shell/device/surroundings'
import { getAppliedLanguage } from '@/shell/language'
import { services } from './services'

/** The function that sends commands to the support chat; `undefined` until the chat is loaded. */
export const widget = shallowRef<(...command: unknown[]) => void>()

const openHelpCentre = (page = '') =>
  surroundings.helpCentre &&
  openUrlMobileDesktop(`${surroundings.helpCentre}/${getAppliedLanguage()}/${page}`)

/** Whether `openSupport` has something to open. */
export const hasSupport = () => !!widget.value || !!surroundings.helpCentre

/** Opens the support chat or, if there is none, the help centre. */
export function openSupport(): void {
  if (widget.value) widget.value('show')
  else openHelpCentre()
}

const idOf = (article: HelpArticle) => widget.value && services.value.articles?.[article]

export const hasArticle = (article: HelpArticle) => idOf(article) !== undefined

/** Whether `openArticle` has something to open. */
export const hasHelpOn = (article: HelpArticle) => hasArticle(article) || !!surroundings.helpCentre

/** Opens an article in the support chat or, if it isn't there, the given `page` of the help centre. */
export function openArticle(article: HelpArticle, page?: string): void {
  if (hasArticle(article)) widget.value!('showArticle', idOf(article))
  else openHelpCentre(page)
}
