import { h, type VNode } from 'vue'

/** A text on one line, cut where the column ends. The whole text shows on hover, or by a tap where nothing hovers. */
export function tableTooltip(text = ''): VNode {
  return h('span', { class: 'cut-text', title: text, onClick: unfold }, text)
}

const unfold = ({ currentTarget }: Event) => (currentTarget as Element).classList.toggle('whole')
