import { escaped } from '@/records'
import { getAppliedLanguage, t } from '@/shell/language'
import { isRecord, type Clash } from '@/store'
import { answerTo } from '../alerts/alert'
import { writeDay } from '../days/typedDay'
import { layers } from '../dialogs/layer'
import { writeNumber } from '../forms/typedNumber'

const most = 5

/** What the form doesn't show in a field of its own comes with its name, and in words. */
type Named = Clash & { label?: string }

/** Which version counts where both have changed the same; nothing when the question is merely closed. */
export async function asksWhoseCounts(clashes: Named[]): Promise<keyof Clash | undefined> {
  const answer = await answerTo({
    icon: 'warning',
    title: t('kit.draft.CLASH'),
    text: t('kit.draft.WHOSE'),
    list: clashes.flatMap(bothVersions).slice(0, most),
    buttons: {
      theirs: { text: t('kit.draft.THEIRS'), value: 'theirs', type: 'secondary', closeModal: true },
      confirm: { text: t('kit.draft.MINE'), value: 'mine', type: 'primary', closeModal: true },
    },
  })
  return answer as keyof Clash | undefined
}

/** In the words of the form that holds mine, under the label of its field; nothing for what the form doesn't show. */
function bothVersions({ mine, theirs, label: known }: Named): string[] {
  const holding = controls().filter(({ value }) => value === wordsOf(mine))
  const item = [mine, theirs].find(isRecord)
  if (!known && !holding.length && !item) return []
  const field = holding.length === 1 ? holding[0]!.closest('.field') : undefined
  const label = known || field?.querySelector('label, legend')?.textContent || nameOf(item)
  const say = (value: unknown) => escaped(choiceOf(field, value) || wordsOf(value) || t('kit.draft.NOTHING'))
  const heading = label ? `<b>${escaped(label.trim())}</b><br>` : ''
  return [heading + (item ? '' : t('kit.draft.BOTH', { mine: say(mine), theirs: say(theirs) }))]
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
  if (typeof value !== 'string') return ''
  return /^\d{4}-\d\d-\d\d$/.test(value) ? writeDay(value) : value
}

/** Of an item that one has changed and the other removed. */
function nameOf(item: Record<string, unknown> | undefined): string {
  const name = Object.keys(item ?? {}).find((field) => /name|title|question/i.test(field))
  return wordsOf(item?.[name ?? ''])
}
