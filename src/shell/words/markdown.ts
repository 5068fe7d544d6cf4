import MarkdownIt from 'markdown-it'
import { sanitised } from '@/shell/kit'

const markdown = new MarkdownIt('commonmark', { html: false })

/** Converts Markdown to HTML. HTML in the text itself is shown as text. */
export function parseMarkdown(text: string | undefined): string | undefined {
  return text ? sanitised(markdown.render(text)) : undefined
}
