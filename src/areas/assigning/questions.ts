/*
 * Asks the questions that come before an item is assigned to clients or taken back from them, and
 * reports an empty choice. Each question is built from a `Subject` and the state of the picker,
 * and resolves with whether the user agreed. Their texts are markup, so the names of clients, tags
 * and items are escaped before they go in.
 */
import type { Person, PickerState } from '@/areas/clients'
import { escaped, fullName } from '@/records'
import { assignedKinds } from '@/records/assigning'
import { confirmed, quelvoSwal } from '@/shell/kit'
import { t } from '@/shell/language'
import { replicas } from '@/shell/live'
import { dateSlashed } from '@/shell/words/dates'
import { noonOf } from './sending'
import type { Subject } from './subject'

/** How many clients a question mentions by name. */
const mostNamed = 9
/**
 * With four clients all are named. With five, four are named and `ANDMORE` follows without a
 * number.
 */
const mostNamedOnTakingBack = 4

const namesOf = (people: Person[], most: number) => escaped(people.slice(0, most).map(fullName).join(', '))

/**
 * Inserts `markup` as it is, so callers have to escape names first.
 */
const block = (markup: string) => `<p class="mt-3 mb-0 fw-semibold">${markup}</p>`

/**
 * Skips ids without a known tag. The names come back unescaped.
 */
export const tagNames = (ids: string[]) => ids.flatMap((id) => replicas.Tags.get(id)?.name ?? [])

/** Whether the choice reaches any client. If it doesn't, a message says so. */
export function isSomebodyChosen({ choice, count }: PickerState): boolean {
  // `count` decides in every mode, so tags that no client has are refused too.
  if (count > 0) return true
  // Tells an empty list of tags from tags that match nobody, which get the message about clients.
  const noTags = choice.mode === 'tags' && choice.tags.length === 0
  // Not awaited: the caller gets its `false` while the message is still open.
  void quelvoSwal({
    icon: 'error',
    title: t(noTags ? 'modals.multipleAsign.NOTAGS' : 'modals.multipleAsign.NOCLIENTS'),
    text: t(noTags ? 'modals.multipleAsign.NOTAGSTEXT' : 'modals.multipleAsign.NOCLIENTSTEXT'),
    buttons: { confirm: { text: t('dashboard.swal.OK'), value: true, type: 'primary', closeModal: true } },
  })
  return false
}

function recipientsText({ choice, count, chosen }: PickerState): string {
  if (choice.mode !== 'tags') {
    // For 12 clients, nine are named and the tail says 3 more.
    const tail = count > mostNamed ? t('assigning.AND_MORE', { number: count - mostNamed }) : ''
    return t('modals.multipleAsign.CLIENTTEXT') + block(namesOf(chosen, mostNamed) + tail)
  }
  // A choice by tags lists the tags instead of the clients, after the number they reach.
  const key = choice.andOr === 'or' ? 'modals.multipleAsign.TAGSTEXTSOME' : 'modals.multipleAsign.TAGSTEXTALL'
  const chips = tagNames(choice.tags).map(
    (name) => `<span class="badge text-bg-light">${escaped(name)}</span>`,
  )
  // `count` picks the singular or plural text, and `number` is the figure shown in it.
  return t(key, { number: count, count }) + block(chips.join(' '))
}

/** `date` is the day as it is shown, where there is one. */
export function confirmsAssigning(
  { word, title }: Subject,
  picker: PickerState,
  date?: string,
  attention?: string,
): Promise<boolean> {
  // An empty `date` also leads to the sentence without a day.
  const key = date ? 'modals.multipleAsign.CONFIRMSUBTITLE' : 'modals.multipleAsign.CONFIRMWITHOUTDATE'
  return confirmed({
    icon: 'warning',
    title: t('modals.multipleAsign.CONFIRMTITLE', { event: word }),
    attention,
    text: t(key, { event: word, name: escaped(title), date }) + recipientsText(picker),
    cancel: t('payments.resume.CANCEL'),
    confirm: t('modals.asignworkout.ASIGN', { name: word }),
  })
}

export const acceptsNutritionWarning = () =>
  confirmed({
    icon: 'info',
    title: t('modals.multipleAsign.WARNINGASSINGNUTRITIONTITLE'),
    text: t('modals.multipleAsign.WARNINGASSINGNUTRITION'),
    confirm: t('clients.clientside.swal.CONTINUE'),
  })

/**
 * `attention` is an extra warning, and may be missing.
 */
export function confirmsTakingBack(
  { type, word, title }: Subject,
  { count, chosen }: PickerState,
  day: string,
  attention?: string,
): Promise<boolean> {
  // Kinds that need a day get a sentence that names it and leads over to the clients. The others
  // state how many clients lose the item.
  const what =
    assignedKinds[type].day === 'needed'
      ? t('modals.multipleUnAssign.CONFIRMSUBTITLE', {
          event: word,
          name: escaped(title),
          date: dateSlashed(noonOf(day)),
        }) + t('modals.multipleAsign.CLIENTTEXT')
      : t('modals.multipleUnAssign.INFOALERT', { name: word, number: count, count })
  const tail = count > mostNamedOnTakingBack ? t('modals.multipleUnAssign.ANDMORE') : ''
  return confirmed({
    icon: 'warning',
    title: t('modals.multipleUnAssign.CONFIRMTITLE', { event: word }),
    attention,
    text: what + block(namesOf(chosen, mostNamedOnTakingBack) + tail),
    cancel: t('payments.resume.CANCEL'),
    confirm: t('modals.unassignworkout.UNASSIGN', { name: word }),
  })
}
