// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import { h, reactive } from 'vue'
import { SortHandle, SortList } from '.'

// Each row gives the item, the keys, the final lists joined by `|`, and the number of moves told.
// For `c`, ArrowDown finds the end of the list and tells nothing; ArrowRight then asks for index
// 2, capped to the length 1 of `d`, which gives `dc`.
test.each([
  ['a', ['ArrowDown', 'ArrowDown'], 'bca|d|', 2],
  ['b', ['ArrowUp', 'ArrowUp', 'ArrowLeft'], 'bac|d|', 1],
  ['c', ['ArrowDown', 'ArrowRight'], 'ab|dc|', 1],
  ['a', ['ArrowRight', 'ArrowRight', 'ArrowRight'], 'bc|d|a', 2],
])('the keys move %s by %j, and the focus goes along', async (name, keys, order, told) => {
  const lists = reactive([['a', 'b', 'c'], ['d'], []])
  const moves: unknown[] = []
  const list = (items: string[], index: number) =>
    h(
      SortList<string>,
      {
        modelValue: items,
        group: 'letters',
        nameOf: String,
        'onUpdate:modelValue': (changed) => (lists[index] = changed),
        onMove: (move) => moves.push(move),
      },
      ({ item }: { item: string }) => h(SortHandle, { id: item }),
    )
  // The lists of a group are looked up through `document`, and focus needs attached elements too,
  // so mounting detached would break both.
  const board = mount(() => h('div', lists.map(list)), { attachTo: document.body })

  document.getElementById(name)!.focus()
  for (const key of keys) await board.get(`#${name}`).trigger('keydown', { key })

  expect(lists.map((items) => items.join('')).join('|')).toBe(order)
  expect(moves).toHaveLength(told)
  expect(document.activeElement?.id).toBe(name)
  board.unmount()
})
