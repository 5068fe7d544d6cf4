import MarkdownIt from 'markdown-it'
import { sanitised } from '@/shell/kit'

const markdown = new MarkdownIt('commonmark', { html: false })

/** The markup of a text in Markdown. Markup that stands in the text itself is shown, not followed. */
export function parseMarkdown(text: string | undefined): string | undefined {
  return text ? sanitised(markdown.render(text)) : undefined
}
