import type { InjectionKey } from 'vue'
import { t } from '@/shell/language'
import { announce } from '../text/announce'
import { moved, placeByKey, type Move } from './moves'

/** A list that is shown on the page, with what the other lists of its group need to exchange items. */
export interface ShownList<Item = unknown, Id = unknown> {
  element: HTMLElement
  props: {
    modelValue: readonly Item[]
    nameOf(item: Item): string
    list?: Id
    group?: string
    label?: string
    disabled?: boolean
  }
  update(items: Item[]): void
  tell(move: Move<Item, Id | undefined>): void
  /** Gives the focus to the handle of the item at `index` when the new order has been drawn. */
  follow(index: number): void
}

export const shownLists = new Map<HTMLElement, ShownList>()

/** What a `SortHandle` needs to know about its item. */
export const handleKey: InjectionKey<{
  name: string
  movable: boolean
  grouped: boolean
  press(key: string): void
}> = Symbol('handle')

export function move(source: ShownList, from: number, target: ShownList, to: number): void {
  const { modelValue: items, nameOf } = source.props
  const item = items[from]
  const within = source === target
  if (item === undefined || (within && from === to)) return

  const arrived = within ? moved(items, from, to) : [...target.props.modelValue]
  if (!within) {
    arrived.splice(to, 0, item)
    source.update(items.filter((_, index) => index !== from))
  }
  target.update(arrived)
  source.tell({
    item,
    from: { list: source.props.list, index: from },
    to: { list: target.props.list, index: to },
  })

  const facts = { name: nameOf(item), list: target.props.label, place: to + 1, count: arrived.length }
  announce(t(within || !facts.list ? 'kit.sorting.MOVED' : 'kit.sorting.MOVED_TO', facts))
}

export function moveByKey(source: ShownList, index: number, key: string): void {
  const lists = groupOf(source)
  const lengths = lists.map(({ props }) => props.modelValue.length)
  const place = placeByKey(key, { list: lists.indexOf(source), index }, lengths)
  if (!place)
    return announce(t('kit.sorting.STAYS', { name: source.props.nameOf(source.props.modelValue[index]) }))
  const target = lists[place.list]!
  target.follow(place.index)
  move(source, index, target, place.index)
}

/** All lists of the same group, in the order of the page. */
function groupOf(list: ShownList): ShownList[] {
  if (!list.props.group) return [list]
  return [...document.querySelectorAll<HTMLElement>('.sort-list')]
    .flatMap((element) => shownLists.get(element) ?? [])
    .filter(({ props }) => props.group === list.props.group && !props.disabled)
}
