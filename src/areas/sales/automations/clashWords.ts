import type { Automation } from '@/records/sales'
import type { ClashWords } from '@/shell/kit'
import type { Clash } from '@/store'
import { kindOf } from './kinds'

/** What two people want of the same automation: the form of its plan or product shows it in no field. */
export function wordsOfClash({ mine, theirs, within }: Clash): ClashWords | undefined {
  const both = [{ mine, theirs }, ...within].find((each) => summaryOf(each.mine) ?? summaryOf(each.theirs))
  if (!both) return undefined
  const [own, other] = [summaryOf(both.mine), summaryOf(both.theirs)]
  return { label: (own ?? other)!.title, mine: own?.text, theirs: other?.text }
}

function summaryOf(value: unknown): { title: string; text: string } | undefined {
  const entry = value as Automation | undefined
  const kind = entry && kindOf(entry.type)
  if (!kind) return undefined
  const { title, text, badges = [] } = kind.summary(entry)
  return { title, text: text ?? badges.join(', ') }
}
