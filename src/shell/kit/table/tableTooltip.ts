import { h, type VNode } from 'vue'

/** A text on one line, cut where the column ends; the whole text shows on hover. */
export function tableTooltip(text = ''): VNode {
  return h('span', { class: 'cut-text', title: text }, text)
}
