/*
 * Follows questionnaires from writing to answering, with coach, client and collaborator in windows
 * of their own. The tests share one application, so questionnaires that one of them saves or sends
 * exist for those after it. Answers are typed in the client's window and looked for in the
 * coach's, or in a second window of the same client. A move of the application's clock brings
 * tomorrow's questionnaire forward.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { told } from '../alerts'
import { Application, press, tracked, type Window } from '../application'
import { command, pagesOf } from './steps'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const library = '/libreria/formularios'
const name = (page: Window) => page.getByRole('dialog').getByLabel('Name:')

async function ask(page: Window, question: string): Promise<void> {
  await page.getByLabel('Question:').fill(question)
  await press(page, 'Add')
}

/**
 * Presses Save, waits for the given message and closes it, which leaves the form open for the next
 * step. A caller goes on typing where it was.
 */
async function refused(page: Window, title: string, button = 'OK'): Promise<void> {
  await press(page, 'Save')
  await page.getByText(title).waitFor()
  await press(page, button)
}

test('a questionnaire is written and put in order; what is refused stays as it was typed', async () => {
  const page = await app.openEmpty(library)
  await press(page, 'New questionnaire')
  await refused(page, 'Check the name')
  await name(page).fill('Anamnesis')
  await refused(page, 'No questions yet')
  await ask(page, '  ')
  await page.getByText('Write the question first.').waitFor()
  // The line break and spaces in the third question must shrink to one space, as the next step
  // finds it by “Three more”. The repeated “One” is allowed.
  for (const question of ['One', 'Two', 'Three\n  more', 'One']) await ask(page, question)
  // From One, Two, Three more, One, two moves up give Three more, One, Two, One. Removing question
  // 2 then takes out the first One, which leaves the order expected below.
  for (let step = 0; step < 2; step++)
    await page.getByRole('button', { name: 'Move Three more' }).press('ArrowUp')
  await press(page, 'Remove question 2')
  await press(page, 'Save')
  await told(page, 'has been saved')

  // After a reload the list can only come from what was saved, not from the state of the form.
  await page.reload()
  await command(page, 'Anamnesis', 'Edit')
  await name(page).waitFor()
  const listed = await page.getByRole('dialog').getByRole('listitem').allTextContents()
  expect(listed).toEqual(['1.Three more', '2.Two', '3.One'])
  await press(page, 'Close')

  await press(page, 'New questionnaire')
  await name(page).fill('Anamnesis')
  await ask(page, 'Again')
  // The name is already taken by the questionnaire saved above. The refusal must leave both the
  // name and the question in the form.
  await refused(page, 'Check the name')
  await expect.poll(() => name(page).inputValue()).toBe('Anamnesis')
  await page.getByText('Again').waitFor()
  expect(page.errors).toEqual([])
})

test('it is sent for today and tomorrow, answered at home, and read', async () => {
  const eva = await app.openAs('eva@demo.test', '/inicio')
  await eva.getByText('Questionnaires to answer').waitFor()
  const hers = await pagesOf(eva)
  const coach = await app.openAs('coach@demo.test', `${hers}/informacion?section=forms`)
  await press(coach, 'Send a questionnaire')
  await coach.getByRole('radio', { name: 'Historial de salud' }).check()
  await press(coach, 'Send')
  await told(coach, 'has been sent')

  await eva.getByRole('listitem').filter({ hasText: 'Historial de salud' }).getByRole('link').click()
  await eva.getByLabel('2 -- ').fill('Ibuprofen')
  // The answer hasn't been sent yet, so it has to outlive the reload for the coach to read it
  // further down.
  await eva.reload()
  await press(eva, 'Send')
  await press(eva, 'Send')
  await eva.waitForURL(/inicio/)
  await coach
    .getByRole('row', { name: 'Historial de salud' })
    .first()
    .getByRole('button', { name: 'View' })
    .click()
  await coach.getByRole('dialog').getByText('Ibuprofen').waitFor()
  await press(coach, 'Close')

  // The pause of 350 ms between letters imitates a slow typist. The tracked searches must still be
  // a single one with the whole word, because toMatchObject also compares the length of the list.
  await coach.getByPlaceholder('Search questionnaires').pressSequentially('Salud', { delay: 350 })
  await coach.keyboard.press('Tab')
  await coach.getByRole('row', { name: 'Revisión semanal' }).first().waitFor({ state: 'detached' })
  expect((await tracked(coach)).filter(({ event }) => event.endsWith('FORMS_SEARCH'))).toMatchObject([
    { properties: { search_query: 'Salud' } },
  ])

  const tomorrow = new Date(Date.now() + 24 * 60 * 60 * 1000)
  await press(coach, 'Send a questionnaire')
  // British format gives day/month/year, as the field is filled here.
  await coach.getByLabel('Send on').fill(tomorrow.toLocaleDateString('en-GB'))
  await coach.getByRole('radio', { name: 'Hábitos de alimentación' }).check()
  await press(coach, 'Preview')
  await coach.getByText('1 - ¿Cuántas comidas').waitFor()
  await press(coach, 'Send')
  await told(coach, 'on that day')
  await expect.poll(() => coach.getByRole('dialog').count()).toBe(0)
  expect((await tracked(coach)).at(-1)!.event).toBe('FORM_ASSIGN')
  // Eva's window stays on her home from here on. The questionnaire may only turn up there once the
  // clock has moved a day, and without a reload.
  await expect.poll(() => eva.getByText('Hábitos de alimentación').count()).toBe(0)

  await coach.goto(`${app.url}${hers}/planificacion`)
  await press(coach, 'New task')
  await coach.getByRole('dialog').getByRole('button', { name: 'Scheduled questionnaire' }).click()
  await coach.getByRole('radio', { name: 'Historial de salud' }).check()
  await press(coach, 'Add')
  await eva.getByText('Historial de salud').waitFor()

  await app.command('clock', '1d')
  await eva.getByText('Hábitos de alimentación').waitFor()
  expect([...coach.errors, ...eva.errors]).toEqual([])
})

test('what two devices answer is put together, also when one of them has it open from before', async () => {
  const phone = await app.openAs('eva@demo.test', '/inicio')
  await phone.getByRole('listitem').filter({ hasText: 'Revisión semanal' }).getByRole('link').click()
  await phone.getByLabel('1 -- ').fill('8')
  const sheet = phone.url()
  const desk = await app.openAs('eva@demo.test', sheet.replace(app.url, ''))
  await desk.getByLabel('2 -- ').fill('The weekend')
  // The phone sends first. The desk opened its sheet before that and never fills in question 1, so
  // its own sending must not wipe out the 8.
  for (const page of [phone, desk]) {
    await press(page, 'Send')
    await press(page, 'Send')
    await page.waitForURL(/inicio/)
  }
  await desk.goto(sheet)
  await expect.poll(() => desk.getByLabel('1 -- ').inputValue()).toBe('8')
  await expect.poll(() => desk.getByLabel('2 -- ').inputValue()).toBe('The weekend')
  expect([...phone.errors, ...desk.errors]).toEqual([])
})

test('a collaborator only reads the coach’s', async () => {
  const page = await app.openAs('trainer@demo.test', library)
  await command(page, 'Revisión semanal', 'View')
  // Asking whether the field is editable waits for it to exist, so the buttons are counted with
  // the dialog already open.
  expect(await name(page).isEditable()).toBe(false)
  expect(
    await page
      .getByRole('dialog')
      .getByRole('button', { name: /^(Save|Delete|Add|Move|Remove)/ })
      .count(),
  ).toBe(0)
})
