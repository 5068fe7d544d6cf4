/*
 * Walks through the notes of one client, Eva: finding, deleting and writing them, and what a
 * collaborator may do with them. The tests share one application and its data. The first expects
 * 25 notes and the second leaves 24, so their order matters. Two of them take the backend away for
 * a while and need it back before they can go on.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, foundBackend, openEva, tracked, type Window } from '../application'
import { frameText } from '../everyPage/rest'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * Waits for the count without its total, because the total changes as the tests delete and add
 * notes.
 */
async function openNotes(email: string): Promise<Window> {
  const page = await app.openAs(email)
  await openEva(page)
  await page.getByText('1 to 10 of').waitFor()
  return page
}

const shows = (page: Window, rows: string) => page.getByText(rows, { exact: true }).waitFor()

async function choose(page: Window, note: string, command: string): Promise<void> {
  await page.getByRole('row', { name: note }).getByRole('button', { name: 'Actions' }).press('Enter')
  await page.getByRole('menuitem', { name: command }).press('Enter')
}

test('a professional finds a note among many', async () => {
  const page = await openNotes('coach@demo.test')
  await page.getByRole('button', { name: '3', exact: true }).click()
  await shows(page, '21 to 25 of 25')
  // Typed with short pauses, as a person would, so the search has to cope with a text that is
  // still growing. It finds “Revisión” although the accent is missing.
  await page.getByRole('searchbox').pressSequentially('revision', { delay: 60 })
  await shows(page, '1 to 1 of 1')
  await page.getByRole('cell', { name: 'Revisión' }).waitFor()
  const searched = (await tracked(page)).find(({ event }) => event === 'PRO_CLIENTS_NOTES_SEARCH')
  // The search is tracked together with the client's name, so the name must already be known when
  // the event is sent.
  expect(searched?.properties.client_name).toMatch(/^Eva /)
  await page.getByRole('searchbox').fill('no such note')
  await shows(page, '0 to 0 of 0')
  await page.getByRole('searchbox').fill('')
  await shows(page, '1 to 10 of 25')

  await page.getByRole('button', { name: 'Filter' }).click()
  await page.getByLabel('Lukas Brandt').check()
  await page.getByLabel('From', { exact: true }).fill('01/01/2020')
  await page.getByRole('button', { name: 'Apply' }).click()
  await shows(page, '1 to 10 of 12')
  // The author and the first day each count as a filter, which makes two.
  await page.getByRole('button', { name: 'Filter (2)' }).click()
  await page.getByRole('dialog').getByRole('searchbox').fill('nobody')
  await page.getByRole('button', { name: 'Reset' }).click()
  // Reset has to clear the search inside the drawer as well. With “nobody” still in it, Lukas
  // would stay out of the list.
  await page.getByLabel('Lukas Brandt').waitFor()
  await page.getByRole('button', { name: 'Close' }).click()
  await shows(page, '1 to 10 of 25')
  expect(page.errors).toEqual([])
})

test('a note is deleted when he says so, and when it can be', async () => {
  const page = await openNotes('coach@demo.test')
  await choose(page, 'Cenas', 'Delete')
  await page.getByRole('heading', { name: 'Delete this note?' }).waitFor()
  // Escape is no consent: the note must still be there to be chosen again on the next line.
  await page.keyboard.press('Escape')
  await choose(page, 'Cenas', 'Delete')
  // The backend goes while the question is open, so the failure comes at the very moment he
  // confirms.
  await app.killBackend()
  await page.getByRole('button', { name: 'Delete' }).click()
  await page.getByRole('heading', { name: 'There was no connection' }).waitFor()
  await page.keyboard.press('Escape')
  // A deletion that failed must not take the row out of the table.
  await page.getByRole('cell', { name: 'Cenas' }).waitFor()

  await app.startBackend()
  await page.reload()
  await choose(page, 'Cenas', 'Delete')
  await page.getByRole('button', { name: 'Delete' }).click()
  await page.getByRole('heading', { name: 'The note has been deleted' }).waitFor()
  // Loads the page again, so the count of 24 comes from the backend and isn't just a row removed
  // on screen.
  await page.reload()
  await shows(page, '1 to 10 of 24')
})

test('what people type stays text, and is not lost when it cannot be saved', async () => {
  const page = await openNotes('coach@demo.test')
  // If the browser took this name for markup, it would call a function that this test never
  // defines, and the error would show up in page.errors at the end.
  const name = '<img src=x onerror="hacked()"><script>hacked()</script>'
  await page.getByRole('button', { name: 'New note' }).click()
  await page.getByLabel('Name', { exact: true }).fill(name)
  await page.getByLabel('Note', { exact: true }).fill('Sleeps better')
  const save = page.getByRole('button', { name: 'Save' })
  // The save fails with an alert, and the form has to keep what was typed: the second save below
  // goes through without filling in anything again.
  await app.withoutBackend(async () => {
    await save.click()
    await page.getByRole('alert').waitFor()
  })
  await foundBackend(page)
  await save.click()
  await page.getByRole('heading', { name: 'Note saved' }).waitFor()
  // The message is waited out before the menu of the new note is opened.
  await page.getByRole('heading', { name: 'Note saved' }).waitFor({ state: 'hidden' })
  await choose(page, name, 'View')
  await page.getByRole('heading', { name }).waitFor()
  expect(page.errors).toEqual([])
})

test('a collaborator sees and changes what he may, also from the console', async () => {
  const frames: string[] = []
  const page = await app.openAs('trainer@demo.test')
  // Listens before Eva's page is opened, so that the frames that bring her notes are collected.
  page.on('websocket', (socket) =>
    socket.on('framereceived', ({ payload }) => frames.push(frameText(payload))),
  )
  const id = await openEva(page)
  await page.getByRole('row', { name: 'Cumpleaños' }).getByRole('button', { name: 'Actions' }).click()
  // The whole menu is compared, so a Delete offered to him here would fail the test.
  await expect.poll(() => page.getByRole('menuitem').allInnerTexts()).toEqual(['View', 'Message the author'])

  const notes = `qvCall('notesByClientPaginated', { clientId: '${id}', limit: 100, skip: 0 })`
  // Goes past the menu and calls the backend directly, as anyone can from the console. The second
  // function turns a refusal into its reason. Were the note deleted, the result would be “done”.
  const outcome = await page.evaluate<string>(
    `${notes}
      .then(({ items }) => qvCall('removeNote', items.find(({ name }) => name.startsWith('Cumple'))._id))
      .then(() => 'done', (error) => error.reason)`,
  )
  expect(outcome).toBe('not-allowed')
  // This line gives the next its worth: it shows that frames were collected and can be read. With
  // an empty list, the check that a text is missing would pass for no reason.
  expect(frames.join()).toContain('Cumpleaños')
  expect(frames.join()).not.toContain('pedir ayuda')
})
