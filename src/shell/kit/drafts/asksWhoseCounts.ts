import { escaped } from '@/records'
import { getAppliedLanguage, t } from '@/shell/language'
import { isRecord, type Versions } from '@/store'
import { answerTo } from '../alerts/alert'
import { writeDay } from '../days/typedDay'
import { layers } from '../dialogs/layer'
import { isEntered } from '../forms/entries'
import { writeNumber } from '../forms/typedNumber'

const most = 5

/** What the form doesn't show in a field of its own comes with its name, and in words. */
export type ClashWords = Partial<Versions<string> & { label: string }>

type Asked = Versions & { words?: ClashWords }

/** Which version counts where both have changed the same; nothing when the question is merely closed, if it `canWait`. */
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

/** In the words of the form that holds mine, under the label of its field; nothing where there is nothing to read. */
function bothVersions({ mine, theirs, words = {} }: Asked): string {
  const isItem = isRecord(mine) || isRecord(theirs)
  const holding = isItem ? [] : controls().filter(({ value }) => value === wordsOf(mine))
  // Many fields may be empty, but few have been emptied.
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

/** Of an item, by whatever it is called after. */
function nameOf(item: unknown): string {
  if (!isRecord(item)) return ''
  const name = Object.keys(item).find((field) => /name|title|question/i.test(field))
  return wordsOf(item[name ?? ''])
}
