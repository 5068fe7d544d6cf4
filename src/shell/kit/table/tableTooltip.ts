import { h, type VNode } from 'vue'

/** A text on one line, cut off at the column's width. The whole text is shown on hover, or after a tap. */
export function tableTooltip(text = ''): VNode {
  return h('span', { class: 'cut-text', title: text, onClick: unfold }, text)
}

const unfold = ({ currentTarget }: Event) => (currentTarget as Element).classList.toggle('whole')
