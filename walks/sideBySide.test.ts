import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, type Window } from './application'
import { openClient } from './clients/oneClient'
import { command, press } from './forms/steps'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

interface Editor {
  open(page: Window): Promise<unknown>
  /** Unless it is a dialog. */
  isPage?: true
  save(page: Window): Promise<unknown>
  /** What each of two people writes, and where. */
  changes: [label: string | RegExp, typed: string][]
}

const save = (page: Window) => page.locator('.dialog-footer .btn-primary').click()

const ofLibrary = (path: string, name: string): Editor => ({
  open: async (page) => {
    await page.goto(`${app.url}/libreria/${path}`)
    await command(page, name, 'Edit')
  },
  save,
  changes: [
    [/^Name/, `${name} (2)`],
    [/^Description/, 'Written anew'],
  ],
})

const editors: Record<string, Editor> = {
  'a client’s profile': {
    open: async (page) => {
      await openClient(page, 'Eva', 'informacion')
      await press(page, 'Edit')
    },
    save: async (page) => {
      await save(page)
      await press(page, 'Save changes')
    },
    changes: [
      ['Phone', '+34611223344'],
      ['Injuries', 'Left knee'],
    ],
  },
  'a workout': ofLibrary('workouts', 'Descarga y estiramientos'),
  'a nutrition plan': ofLibrary('nutricion', 'Vegana equilibrada'),
  'a programme': {
    ...ofLibrary('programas', 'Reto de 21 días en casa'),
    isPage: true,
    save: (page) => press(page, 'Save programme'),
  },
  'a group of plans': {
    ...ofLibrary('grupos-de-planes', 'Corredores'),
    changes: [
      ['Name of the group', 'Corredores (2)'],
      ['Description', 'Written anew'],
    ],
  },
  'the website': {
    open: async (page) => {
      await page.goto(`${app.url}/mi-web`)
      await press(page, 'Customise')
    },
    isPage: true,
    save: (page) => press(page, 'Save'),
    changes: [
      ['Title', 'Train with us'],
      ['Subtitle', 'Written anew'],
    ],
  },
  'an offer of appointments': {
    open: async (page) => {
      await page.goto(`${app.url}/appointments`)
      await page.getByRole('button', { name: 'More options' }).first().click()
      await page.getByRole('menuitem', { name: 'Edit' }).click()
      await page.getByRole('button', { name: /^Done Entrenamiento personal/ }).click()
    },
    isPage: true,
    save: async (page) => {
      for (const step of ['Continue', 'Continue', 'Review and save', 'Save offer']) await press(page, step)
    },
    changes: [
      ['Title', 'Entrenamiento personal (2)'],
      ['Details', 'Written anew'],
    ],
  },
  'an exercise': {
    open: async (page) => {
      await page.goto(`${app.url}/libreria/ejercicios`)
      await page.getByRole('button', { name: /^Saltos de tobillo/ }).click()
    },
    save,
    changes: [
      ['Name', 'Saltos de tobillo (2)'],
      ['Instructions', 'Twenty of them'],
    ],
  },
}

/** A window that can be made to hear nothing for a while of what the backend says. */
async function openDelayed(email: string) {
  const page = await app.blankWindow(email)
  let waiting: (() => void)[] | undefined
  await page.routeWebSocket(/./, (line) =>
    line.connectToServer().onMessage((message) => {
      const pass = () => line.send(message)
      if (waiting) waiting.push(pass)
      else pass()
    }),
  )
  await page.goto(app.url)
  return {
    page,
    holdBack: () => (waiting = []),
    letThrough() {
      waiting?.forEach((pass) => pass())
      waiting = undefined
    },
  }
}

test.each(Object.entries(editors))(
  'two people save %s in the same moment, and nothing of either is lost',
  async (_, { open, isPage, save, changes }) => {
    const [first, late] = await Promise.all([app.openAs('coach@demo.test'), openDelayed('coach@demo.test')])
    const people = [first, late.page]
    const field = (page: Window, label: string | RegExp) =>
      page
        .locator(isPage ? 'main' : 'dialog')
        .getByLabel(label)
        .first()
    const saved = (page: Window) => field(page, changes[0]![0]).waitFor({ state: 'detached' })
    await Promise.all(people.map(open))
    for (const [place, page] of people.entries())
      await field(page, changes[place]![0]).fill(changes[place]![1])
    late.holdBack()
    await save(first)
    await saved(first)
    await save(late.page)
    late.letThrough()
    await saved(late.page)
    await open(first)
    for (const [label, typed] of changes) expect(await field(first, label).inputValue()).toBe(typed)
    expect(people.flatMap(({ errors }) => errors)).toEqual([])
  },
)
