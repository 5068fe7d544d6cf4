/*
 * Types into a series of forms and tries to leave them by Back, by Escape and by a reload,
 * expecting that the text survives or is given up only after a question. The `editors` table
 * drives one loop, which runs on a desktop and on a phone. `isAsked` is the step repeated between
 * the ways of leaving: it needs a form with typed text and an open question, and hands the form
 * back with the question closed. A second test watches the browser's history when Back leads to
 * the first page of the visit.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, openEva, type Window } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * The page on which an editor is opened, and the buttons that open it. The client's pages are Eva's. Leaving a form
 * asks about what was typed; if it is `kept`, the form offers it again at once. Forms with `stays` remain open on
 * Escape.
 */
const editors: [page: string, presses: string[], more?: 'kept' | 'stays'][] = [
  ['/clientes/Eva/informacion?section=notes', ['New note']],
  ['/clientes/Eva/informacion', ['Edit']],
  ['/libreria/ejercicios', ['New exercise'], 'stays'],
  ['/libreria/alimentos', ['New food'], 'stays'],
  ['/libreria/nutricion', ['New plan'], 'kept'],
  ['/libreria/formularios', ['New questionnaire']],
  ['/pagos/planes', ['New plan'], 'stays'],
]

const question = (page: Window) => page.getByRole('alertdialog', { name: 'Leave without saving?' })
/**
 * Takes the last match in document order, so an open dialog that follows `main` wins over it.
 * Inputs with a `type` are passed over, which leaves out checkboxes and radio buttons.
 */
const field = (page: Window) =>
  page
    .locator('main, dialog[open]')
    .last()
    .locator('.action-form')
    .locator('input:not([type]), textarea')
    .first()

/**
 * Going back while the question is open means staying: it closes the question alone, and the form
 * keeps its text.
 */
async function isAsked(page: Window): Promise<void> {
  await question(page).waitFor()
  await page.goBack()
  await question(page).waitFor({ state: 'detached' })
  await expect.poll(() => field(page).inputValue()).toContain('typed')
}

test.each([
  ['a desktop', {}],
  ['a phone', { viewport: { width: 360, height: 740 }, hasTouch: true, isMobile: true }],
])('on %s nobody loses what he has typed by going back, by Escape or by a reload', async (_, device) => {
  const page = await app.openAs('coach@demo.test', '/dashboard', device)
  const id = await openEva(page)
  let reloads = 0
  // This event reports the browser's own dialogs, here the question before a reload. Dismissing it
  // cancels the reload. With a listener registered, the dialog has to be answered, or the page
  // would stand still.
  page.on('dialog', (asked) => {
    reloads++
    void asked.dismiss()
  })

  for (const [path, presses, more] of editors) {
    const address = app.url + path.replace('Eva', id)
    // Takes a button or a menu entry of that name, whichever is found first, and returns once the
    // form can be typed into.
    const open = async () => {
      for (const name of presses)
        await page
          .getByRole('button', { name, exact: true })
          .or(page.getByRole('menuitem', { name }))
          .first()
          // The last button is pressed twice, as impatient people do. Only one editor may open.
          .click({ clickCount: name === presses.at(-1) ? 2 : 1 })
      await field(page).waitFor()
    }
    await page.goto(address)
    await open()
    // Nothing has been typed yet, so a single Back must close the editor without a question. A
    // second editor opened by the double click would still be there.
    await page.goBack()
    await page.getByRole('dialog').waitFor({ state: 'detached' })
    await open()
    await field(page).pressSequentially('typed')
    await page.goBack()
    // These forms close without asking and offer the draft on the page below. The other ways of
    // leaving are not tried for them.
    if (more === 'kept') {
      await page.getByRole('button', { name: 'Continue' }).click()
      await field(page).waitFor()
      await expect.poll(() => field(page).inputValue()).toContain('typed')
      continue
    }
    await isAsked(page)
    await page.keyboard.press('Escape')
    // Escape does nothing to a form with `stays`. Elsewhere it brings up the same question as
    // Back.
    if (more === 'stays') expect(await question(page).count()).toBe(0)
    else await isAsked(page)
    const before = reloads
    // The timer lets `evaluate` return before the reload begins, which could otherwise cut off its
    // answer.
    await page.evaluate(() => setTimeout(() => location.reload()))
    await expect.poll(() => reloads).toBe(before + 1)
    await page.goBack()
    await question(page).getByRole('button', { name: 'Leave' }).click()
    await field(page).waitFor({ state: 'detached' })
    // Leaving has closed the editor alone, and the page below it is still at its address.
    expect(page.url()).toBe(address)
  }
  expect(page.errors).toEqual([])
})

test('whoever goes back to where his visit began is asked first, and his way there and back stays whole', async () => {
  const page = await app.openAs('trainer@demo.test', '/dashboard')
  await page.getByRole('heading', { level: 1 }).waitFor()
  // Uses the application's own router, so no document is loaded and the entry before `/perfil` is
  // the one where the visit began.
  await page.evaluate(
    `document.querySelector('#app').__vue_app__.config.globalProperties.$router.push('/perfil')`,
  )
  const name = page.getByLabel('Last name')
  await name.pressSequentially('typed')
  await page.evaluate('history.back()')
  await question(page).waitFor()
  // The address must still be that of the form while the question is open, or the history would be
  // a step away from what is shown.
  expect(page.url()).toBe(`${app.url}/perfil`)
  await question(page).getByRole('button', { name: 'Leave' }).click()
  await page.waitForURL('**/dashboard')
  // The entry of the form has to have survived the leaving, and comes back without the discarded
  // text.
  await page.evaluate('history.forward()')
  await page.waitForURL('**/perfil')
  await expect.poll(() => name.inputValue()).not.toContain('typed')
  expect(page.errors).toEqual([])
})
