import { escaped } from '@/records'
import { getAppliedLanguage, t } from '@/shell/language'
import { isRecord, type Versions } from '@/store'
import { answerTo } from '../alerts/alert'
import { writeDay } from '../days/typedDay'
import { layers } from '../dialogs/layer'
import { isEntered } from '../forms/entries'
import { writeNumber } from '../forms/typedNumber'

const most = 5

/** Label and both versions in words, for a value that the form doesn't show in a field of its own. */
export type ClashWords = Partial<Versions<string> & { label: string }>

type Asked = Versions & { words?: ClashWords }

/**
 * Asks which version to keep when the user and somebody else have changed the same value. With `canWait`, the
 * question can be closed without an answer; the result is then `undefined`.
 */
export async function asksWhoseCounts(clashes: Asked[], canWait = true): Promise<keyof Versions | undefined> {
  const answer = await answerTo({
    icon: 'warning',
    showCancelButton: canWait,
    title: t('kit.draft.CLASH'),
    text: t('kit.draft.WHOSE'),
    list: [...new Set(clashes.map(bothVersions))].filter(Boolean).slice(0, most),
    buttons: {
      theirs: { text: t('kit.draft.THEIRS'), value: 'theirs', type: 'secondary', closeModal: true },
      confirm: { text: t('kit.draft.MINE'), value: 'mine', type: 'primary', closeModal: true },
    },
  })
  return answer as keyof Versions | undefined
}

/**
 * Describes both versions with the label and the words of the form field that holds the user's version; an empty
 * string if there is nothing to show.
 */
function bothVersions({ mine, theirs, words = {} }: Asked): string {
  const isItem = isRecord(mine) || isRecord(theirs)
  const holding = isItem ? [] : controls().filter(({ value }) => value === wordsOf(mine))
  // Several fields may have the same value, for example none. Those that the user has edited come first.
  const changed = holding.filter(isEntered)
  const [control, another] = changed.length > 0 ? changed : holding
  const field = another ? undefined : control?.closest('.field')
  const label =
    words.label || field?.querySelector('label, legend')?.textContent || nameOf(mine) || nameOf(theirs)
  const here = words.mine || choiceOf(field, mine) || wordsOf(mine)
  const there = words.theirs || choiceOf(field, theirs) || wordsOf(theirs)
  if (!label && !here && !there) return ''
  const say = (value: unknown, said = '') =>
    escaped(said) || t(value === undefined && isItem ? 'kit.draft.REMOVED' : 'kit.draft.NOTHING')
  const heading = label ? `<b>${escaped(label.trim())}</b><br>` : ''
  return heading + t('kit.draft.BOTH', { mine: say(mine, here), theirs: say(theirs, there) })
}

const controls = () =>
  Array.from(
    (layers.at(-1) ?? document).querySelectorAll<HTMLInputElement>(
      'input:not([type=radio], [type=checkbox]), input:checked, select, textarea',
    ),
  )

function choiceOf(field: Element | null | undefined, value: unknown): string | undefined {
  const choices = field?.querySelectorAll<HTMLInputElement>('option, [type=radio]') ?? []
  const chosen = Array.from(choices).find((choice) => choice.value === value)
  return (chosen?.closest('label') ?? chosen)?.textContent?.trim()
}

function wordsOf(value: unknown): string {
  if (typeof value === 'number') return writeNumber(value, 2, getAppliedLanguage())
  if (typeof value === 'string') return /^\d{4}-\d\d-\d\d$/.test(value) ? writeDay(value) : value
  if (Array.isArray(value)) return value.map(wordsOf).filter(Boolean).join(', ')
  return nameOf(value)
}

/** The name of an item, from its first field that is called something like name, title or question. */
function nameOf(item: unknown): string {
  if (!isRecord(item)) return ''
  const name = Object.keys(item).find((field) => /name|title|question/i.test(field))
  return wordsOf(item[name ?? ''])
}
