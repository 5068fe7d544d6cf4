// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { layers } from '../dialogs/layer'
import { dropSecondPresses } from './secondPress'

// Called once for the whole file: the listeners sit on the window, and the latest press, drop and
// dialog times outlive each test. Every test therefore starts with a press 10 seconds later,
// beyond all the limits.
dropSecondPresses()

/** The time of the latest press, in milliseconds. */
let now = 0

const mouse = { pointerType: 'mouse' }

/**
 * Tells whether the click reached the control. A dropped one is stopped at the window in the
 * capture phase, before the control's own listener. The default 250 ms lies within the 500 ms in
 * which nothing counts as read.
 */
function press(id: string, { after = 250, beside = 0, detail = 1, pointerType = 'touch' } = {}): boolean {
  now += after
  window.dispatchEvent(new PointerEvent('pointerdown', { pointerType }))
  const click = new MouseEvent('click', { bubbles: true, cancelable: true, clientX: beside, detail })
  // The read-only `timeStamp` is covered by an own property, so that the limits are measured on
  // the test's clock.
  Object.defineProperty(click, 'timeStamp', { value: now })
  const heard = vi.fn()
  const control = document.getElementById(id)!
  control.addEventListener('click', heard, { once: true })
  control.dispatchEvent(click)
  return heard.mock.calls.length > 0
}

/** Puts an element at the place of the first press. */
function comesUp(id: string): void {
  document.elementFromPoint = () => document.getElementById(id)
}

test.each([
  ['a question that came up under the finger', 'yes', {}, false],
  ['where a finger strays to', 'yes', { beside: 12 }, false],
  ['elsewhere in it', 'yes', { beside: 80 }, true],
  ['it once it can have been read', 'yes', { after: 700 }, true],
  ['it by a key or a script', 'yes', { detail: 0 }, true],
  ['it as the second half of a double click', 'yes', { ...mouse, detail: 2 }, false],
  ['it as a click of its own', 'yes', mouse, true],
  ['the same control again', 'delete', {}, true],
])('the second press meets %s', (_, second, how, heard) => {
  document.body.innerHTML =
    '<button id="delete">Delete</button><dialog><button id="yes">Yes</button></dialog>'
  expect(press('delete', { after: 10_000 })).toBe(true)
  comesUp('yes')
  expect(press(second, how)).toBe(heard)
})

test('a question that was long in coming is not answered unread either', () => {
  document.body.innerHTML =
    '<button id="delete">Delete</button><dialog><button id="yes">Yes</button></dialog>'
  press('delete', { after: 10_000 })
  now += 2000
  // Must precede the push, because the watcher reads the clock synchronously. The next press comes
  // 2100 ms after the first but only 100 ms after the dialog.
  vi.spyOn(performance, 'now').mockReturnValue(now)
  layers.push(document.querySelector('dialog')!)
  comesUp('yes')
  expect(press('yes', { after: 100 })).toBe(false)
  expect(press('yes', { after: 600 })).toBe(true)
})

test('a second press empties nothing before the first can have been seen', () => {
  document.body.innerHTML = '<button id="done" data-empties>Done</button>'
  expect(press('done', { after: 10_000 })).toBe(true)
  expect(press('done')).toBe(false)
  // 850 ms after the press that counted and 600 ms after the dropped one, so both limits have
  // passed.
  expect(press('done', { after: 600 })).toBe(true)
})

test('a second press doesn’t take hold of what lies behind a dialog that has closed', () => {
  document.body.innerHTML = '<div id="day"></div><dialog><button id="save">Save</button></dialog>'
  press('save', { after: 10_000 })
  const day = document.getElementById('day')!
  const heard = vi.fn()
  day.addEventListener('mousedown', heard)
  const takeHold = (after: number) => {
    // No `pointerdown` is sent here; the touch from `press('save')` still applies. After a mouse,
    // a `detail` of 0 would let the event through.
    now += after
    const event = new MouseEvent('mousedown', { bubbles: true })
    Object.defineProperty(event, 'timeStamp', { value: now })
    day.dispatchEvent(event)
  }
  comesUp('day')
  takeHold(250)
  expect(heard).not.toHaveBeenCalled()
  takeHold(600)
  expect(heard).toHaveBeenCalled()
})

test('a press that was dropped starts nothing anew', () => {
  document.body.innerHTML = '<button id="train">Train now</button>'
  press('train', { after: 10_000 })
  document.body.innerHTML = '<button id="save">Save</button>'
  comesUp('save')
  // The presses come 300 and 600 ms after the first. The second of them passes because the 500 ms
  // still run from "Train now", and exactly 300 ms have gone by since the drop.
  expect([press('save', { after: 300 }), press('save', { after: 300 })]).toEqual([false, true])
})

test.each([
  ['a finger', {}, {}],
  ['a mouse', { ...mouse, detail: 2 }, { ...mouse, detail: 3 }],
])('a third press in one go with %s is no answer either', (_, second, third) => {
  document.body.innerHTML = '<button id="train">Train now</button>'
  press('train', { after: 10_000 })
  document.body.innerHTML = '<button id="save">Save</button>'
  comesUp('save')
  // At 250, 500 and 750 ms. The last two are late enough to have been read, but each follows a
  // drop by only 250 ms, which prolongs the series.
  expect([press('save', second), press('save', third), press('save', third)]).toEqual([false, false, false])
  expect(press('save', { ...third, after: 300 })).toBe(true)
})

test('boxes that stand close together are ticked as fast as anybody can', () => {
  document.body.innerHTML =
    '<input id="monday" type="checkbox"><label id="name" for="tuesday">Tuesday</label><input id="tuesday" type="checkbox">'
  press('monday', { after: 10_000 })
  comesUp('monday')
  expect(press('name', { after: 90, beside: 20 })).toBe(true)
  // A browser follows a click on a label with one on its box at once. Both resolve to the same
  // control, so the second isn't new.
  expect(press('tuesday', { after: 0, beside: 20 })).toBe(true)
})

test('whoever empties a list presses on what moves up', () => {
  document.body.innerHTML =
    '<ul><li><button id="ana">Ana</button></li><li><button id="luis">Luis</button></li></ul>'
  press('ana', { after: 10_000 })
  // The list was remembered at the press, so it still contains the row that moves up.
  document.getElementById('ana')!.parentElement!.remove()
  comesUp('luis')
  expect(press('luis')).toBe(true)
})
