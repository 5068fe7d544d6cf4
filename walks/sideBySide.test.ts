/*
 * Checks what becomes of the work of two people who have the same thing open and both change it.
 * The usual path is that both open it, each types something, the first saves, and the late one
 * then saves a form that was filled before. Changes to different fields must both be kept, while
 * two changes to the same field are put to the late one as a question. Two tables describe how
 * forms are opened and saved, so that one test can go through many of them. The application is
 * shared, so whatever a test saves is still there for those after it.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, type Window } from './application'
import { openClient } from './clients/oneClient'
import { command } from './forms/steps'
import { addSquats } from './training/steps'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * Describes how a test drives one form. The first entry of the changes belongs to the person who
 * saves first and the second to the late one, so they have to name different fields. The field of
 * the first entry also serves to tell when the form has closed.
 */
interface Editor {
  /**
   * Has to work from wherever the window stands and more than once, because the first person opens
   * the same thing again at the end to read what was stored.
   */
  open(page: Window): Promise<unknown>
  /** True if the editor is a page, not a dialog. */
  isPage?: true
  /**
   * Goes through all presses that saving takes, but doesn't wait for the form to close. The test
   * does that itself, since the late window can't get its answer while messages are held back.
   */
  save(page: Window): Promise<unknown>
  /** What each of two people types, and in which field. */
  changes: [label: string | RegExp, typed: string][]
}

const save = (page: Window) => page.locator('.dialog-footer .btn-primary').click()

/** Looks inside the dialog unless told otherwise, because the page beneath it has fields of the same name. */
const fieldIn = (page: Window, label: string | RegExp, place = 'dialog') =>
  page.locator(place).getByLabel(label).first()

/**
 * The new name has to contain the old one. The form is opened again after saving, and it is still
 * looked up by the old name: “Vegana equilibrada” is also part of “Vegana equilibrada (2)”.
 */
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

async function openWaiting(page: Window, name: string): Promise<void> {
  await page.goto(`${app.url}/libreria/validacion`)
  await page.getByRole('button', { name }).first().click()
}

const editors: Record<string, Editor> = {
  'a client’s profile': {
    open: async (page) => {
      await openClient(page, 'Eva', 'informacion')
      await press(page, 'Edit')
    },
    // Takes two presses, the one in the dialog's footer and then “Save changes”.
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
    // Replaces the save that was spread in above, which looks for the footer of a dialog, while
    // this editor is a page.
    save: (page) => press(page, 'Save programme'),
  },
  'a group of plans': {
    ...ofLibrary('grupos-de-planes', 'Corredores'),
    changes: [
      ['Group name', 'Corredores (2)'],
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
      // The presses have to follow one another, because each button belongs to a step that the
      // press before it leads to.
      for (const step of ['Continue', 'Continue', 'Review and save', 'Save appointment type'])
        await press(page, step)
    },
    changes: [
      ['Title', 'Entrenamiento personal (2)'],
      ['Details', 'Written anew'],
    ],
  },
  'what waits for approval': {
    open: (page) => openWaiting(page, 'Cómo leer una etiqueta'),
    save: (page) => press(page, 'Save'),
    changes: [
      ['Name', 'Cómo leer una etiqueta (2)'],
      ['Description', 'Written anew'],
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

/** A window for which messages from the backend can be held back for a while. */
async function openDelayed(email: string) {
  // The route is set on a blank window before the application is opened in it, since a connection
  // that already exists can't be taken over.
  const page = await app.blankWindow(email)
  // Undefined means that messages pass at once. A list, even an empty one, means that they are
  // kept.
  let waiting: (() => void)[] | undefined
  // Only the direction from the backend to the page is taken over. What the page sends still goes
  // out at once, so a late save reaches the backend while its answer and the news of the other's
  // save are held back.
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
      // Passes the messages on in the order in which they came. No new one can slip in between,
      // because the loop and the reset run without a pause.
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
    const place = isPage ? 'main' : 'dialog'
    // The form counts as closed once the field of the first change is gone from its place.
    const saved = (page: Window) => fieldIn(page, changes[0]![0], place).waitFor({ state: 'detached' })
    await Promise.all(people.map(open))
    // The first person gets the first change and the late one the second. For the workout, one
    // writes “Descarga y estiramientos (2)” as the name and the other “Written anew” as the
    // description.
    for (const [turn, page] of people.entries())
      await fieldIn(page, changes[turn]![0], place).fill(changes[turn]![1])
    // From here on the late window learns nothing of the first save, so it sends its own as if
    // nobody else had saved. The messages are let through only after that press. Sooner, the form
    // could take in the news before saving, and without them it would never learn that it was
    // saved.
    late.holdBack()
    await save(first)
    await saved(first)
    await save(late.page)
    late.letThrough()
    await saved(late.page)
    // Opens the thing anew, so that the values come from what was stored and not from a form that
    // somebody has filled.
    await open(first)
    for (const [label, typed] of changes) expect(await fieldIn(first, label, place).inputValue()).toBe(typed)
    expect(people.flatMap(({ errors }) => errors)).toEqual([])
  },
)

/**
 * Something that is edited in a form on top of another form. A colleague's change has to outlast
 * two savings here, that of the part into the form beneath and that of this form itself.
 */
interface Part extends Pick<Editor, 'open' | 'changes'> {
  /** Saves the part into the form beneath it, and then that form. */
  save(page: Window): Promise<unknown>
}

/**
 * All parts made here belong to the same programme, “Primeros pasos”, but each to another day, so
 * their tests don't touch each other's tasks.
 */
const ofProgram = (day: number, task: string, button: string, changes: Editor['changes']): Part => ({
  open: async (page) => {
    await page.goto(`${app.url}/libreria/programas`)
    await press(page, 'Primeros pasos')
    const planned = page.getByRole('group', { name: `Day ${day}`, exact: true })
    await planned.getByRole('button', { name: `Actions for ${task}` }).click()
    await page.getByRole('menuitem', { name: 'Edit' }).click()
  },
  // The first button only closes the part, and the programme is saved by the presses after it. The
  // wait at the end matters because the next person saves straight afterwards, and must find this
  // save finished.
  async save(page) {
    await press(page, button)
    await press(page, 'Save programme')
    await press(page, 'Only the library')
    await page.getByRole('button', { name: 'Save programme' }).waitFor({ state: 'detached' })
  },
  changes,
})

const parts: Record<string, Part> = {
  'a workout of a programme': ofProgram(1, 'Cuerpo completo', 'Schedule', [
    ['Name', 'Cuerpo completo (2)'],
    ['Description', 'Written anew'],
  ]),
  'a plan of a programme': ofProgram(2, 'Mediterránea', 'Save', [
    [/^Name/, 'Mediterránea (2)'],
    [/^Description/, 'Written anew'],
  ]),
  'a session of a programme': ofProgram(5, 'Revisión', 'Save', [
    ['Title', 'Revisión (2)'],
    ['Description', 'Written anew'],
  ]),
  'the voucher of a product': {
    open: async (page) => {
      await page.goto(`${app.url}/pagos/productos`)
      await command(page, 'Bono 10 sesiones', 'Edit')
      await press(page, 'Edit')
      // The product's form beneath it has a description too.
      await page.getByLabel('Number of sessions').waitFor()
    },
    // The first “Save” and its confirmation are for the voucher, the second “Save” is for the
    // product beneath it.
    async save(page) {
      await press(page, 'Save')
      await press(page, 'Yes, apply')
      await page.getByText('The voucher has been updated').waitFor({ state: 'detached' })
      await press(page, 'Save')
      await page.getByText('The product has been saved').waitFor()
    },
    changes: [
      ['Number of sessions', '12'],
      ['Description', 'Written anew'],
    ],
  },
}

test.each(Object.entries(parts))(
  'who has %s open keeps what somebody else saves of it meanwhile',
  async (_, { open, save, changes }) => {
    const people = await Promise.all([app.openAs('coach@demo.test'), app.openAs('coach@demo.test')])
    // The part lies on top, so the last open dialog is searched. The label has to match exactly,
    // and the form beneath may have a field of the same name.
    const field = (page: Window, label: string | RegExp) =>
      page.locator('dialog[open]').last().getByLabel(label, { exact: true }).first()
    await Promise.all(people.map(open))
    for (const [place, page] of people.entries())
      await field(page, changes[place]![0]).fill(changes[place]![1])
    // One after the other, so the second person saves when the first save is done, from a form
    // that was opened and filled before it.
    for (const page of people) await save(page)
    await open(people[0])
    for (const [label, typed] of changes) expect(await field(people[0], label).inputValue()).toBe(typed)
    expect(people.flatMap(({ errors }) => errors)).toEqual([])
  },
)

// The numbers differ from each other and from the 12 sessions that the table of parts stores, so
// each case makes a real change that can be recognised later.
test.each([
  ['while the other is asked to confirm', 13, 'Yes, apply'],
  ['before the other saves the product', 14, 'Save'],
])(
  'two people change the voucher of a product, and the first saves %s: nothing is lost',
  async (_, sessions, next) => {
    const [first, late] = await Promise.all([app.openAs('coach@demo.test'), openDelayed('coach@demo.test')])
    const { open, save } = parts['the voucher of a product']!
    const field = (page: Window, label: string) => page.locator('dialog[open]').last().getByLabel(label)
    await Promise.all([first, late.page].map(open))
    await field(first, 'Number of sessions').fill(String(sessions))
    await field(late.page, 'Description').fill(`For ${sessions} weeks`)
    late.holdBack()
    await save(first)

    // Brings the late one to the point where the news shall reach him. With 13 sessions he stops
    // at the question whether to apply the voucher, with 14 he has answered it and stops before
    // saving the product.
    await press(late.page, 'Save')
    if (next === 'Save') await press(late.page, 'Yes, apply')
    late.letThrough()
    // Waits until the other's number is in the late window's own data. Without this the next press
    // could come before the news, and the case would not be tested. The text is run inside the
    // page, where it compares with 13 or 14.
    await late.page.waitForFunction(
      `Addons.find().some(({ automations }) => automations.some((one) => one.sessions === ${sessions}))`,
    )
    // Presses the button at which he stopped. If that was the confirmation, the product is still
    // to be saved, otherwise this press has done it.
    await press(late.page, next)
    if (next !== 'Save') await press(late.page, 'Save')
    await late.page.getByText('The product has been saved').waitFor()
    await open(first)
    await expect.poll(() => field(first, 'Number of sessions').inputValue()).toBe(String(sessions))
    await expect.poll(() => field(first, 'Description').inputValue()).toBe(`For ${sessions} weeks`)
  },
)

test.each([
  ['a workout', 'Core en quince minutos', 'dialog', 'Save workout'],
  ['a video', 'Estiramientos después de entrenar', 'dialog', 'Save'],
  ['a programme', 'Vuelta de vacaciones', 'main', 'Save programme'],
])('who is changing %s while it is approved sends his change for approval', async (_, name, place, save) => {
  const [coach, trainer] = await Promise.all(
    ['coach', 'trainer'].map((who) => app.openAs(`${who}@demo.test`)),
  )
  const description = (page: Window) => fieldIn(page, /^Description/, place)
  await openWaiting(trainer!, name)
  await description(trainer!).fill('Written anew')
  await coach!.goto(`${app.url}/libreria/validacion`)
  await command(coach!, name, 'Approve')
  await press(coach!, 'Approve')
  // The approval has to be complete before the trainer saves, since his form was opened and filled
  // while the thing was still waiting.
  await coach!.getByRole('row', { name }).waitFor({ state: 'detached' })

  await press(trainer!, save)
  await description(trainer!).waitFor({ state: 'detached' })
  await coach!.reload()
  // After the approval the name had left this list. That it can be pressed here again shows that
  // the trainer's change is waiting for approval in its turn.
  await press(coach!, name)
  await expect.poll(() => description(coach!).inputValue()).toBe('Written anew')
  expect([...coach!.errors, ...trainer!.errors]).toEqual([])
})

test('who corrects a colleague’s video while it is approved can save his version as a new one', async () => {
  const [coach, trainer] = await Promise.all([app.openAs('coach@demo.test'), app.openAs('trainer@demo.test')])
  // An earlier test has added “(2)” to this name, which is why it is looked up by a part of it.
  const name = 'Cómo leer una etiqueta'
  await openWaiting(trainer, name)
  await fieldIn(trainer, /^Name/).fill('Etiquetas')
  await coach.goto(`${app.url}/libreria/validacion`)
  await command(coach, name, 'Approve')
  await press(coach, 'Approve')
  await coach.getByRole('row', { name }).waitFor({ state: 'detached' })

  // The first press saves nothing but brings up the message that only the author can change the
  // video now. The second one then stores it as a new one, which appears under the name
  // “Etiquetas”.
  await press(trainer, 'Save')
  await trainer.getByText('now only its author can change it').waitFor()
  await press(trainer, 'Save')
  await coach.reload()
  await coach.getByRole('row', { name: 'Etiquetas' }).waitFor()
  expect([...coach.errors, ...trainer.errors]).toEqual([])
})

// “Core en quince minutos” was approved in an earlier test, but the trainer's change to it was
// sent for approval then, so it is waiting again.
test.each([
  ['a recipe', 'Bolitas de dátil y cacao', 'Preparation', 'Save'],
  ['a nutrition plan', 'Oficina con táper', /^Description/, 'Save'],
  ['a workout', 'Core en quince minutos', /^Description/, 'Save workout'],
])(
  'who approves %s that its author has changed meanwhile decides whose words count',
  async (_, name, label, save) => {
    const [coach, trainer] = await Promise.all([
      app.openAs('coach@demo.test'),
      app.openAs(name.startsWith('Core') ? 'trainer@demo.test' : 'nutrition@demo.test'),
    ])
    const words = (page: Window) => fieldIn(page, label)
    for (const page of [coach, trainer]) await openWaiting(page, name)
    await words(coach).fill('The leader’s')
    await words(trainer).fill('The author’s')
    await press(trainer, save)
    await words(trainer).waitFor({ state: 'detached' })

    // Two buttons of the same name are pressed in turn, the one of the form and the one of the
    // question that follows.
    for (const _press of ['button', 'answer']) await press(coach, 'Approve')
    await coach.getByText(/Yours: The leader’s\s*Theirs: The author’s/).waitFor()
    await press(coach, 'Take theirs')
    await words(coach).waitFor({ state: 'detached' })
    // Choosing the author's words also completes the approval, so the row leaves the author's list
    // too, without a reload.
    await trainer.getByRole('row', { name }).waitFor({ state: 'detached' })
    expect([...coach.errors, ...trainer.errors]).toEqual([])
  },
)

test('of two amounts of a food the client sees one, with its own measure', async () => {
  const people = await Promise.all([app.openAs('coach@demo.test'), app.openAs('coach@demo.test')])
  const [first, late] = people
  const plan = 'Mediterránea de mantenimiento'
  const amount = (page: Window) =>
    page.locator('.food-amount', { has: page.getByLabel('Amount of Tomate') }).first()
  const type = async (page: Window, typed: string) => {
    await amount(page).getByRole('textbox').fill(typed)
    await amount(page).getByRole('textbox').blur()
  }
  for (const page of people) {
    const id = await openClient(page, 'Eva', 'informacion')
    await page.goto(`${app.url}/clientes/${id}/nutricion`)
    await press(page, plan)
    await press(page, 'Edit')
    await press(page, 'Yes, edit')
    await amount(page).waitFor()
  }
  // The first person changes the measure along with the number, from grams to pieces, while the
  // late one changes only the number. If the two were merged separately, the client could be told
  // to eat 150 pieces. The question therefore sets “150 g” against “1 Piece”, and the answer
  // settles both.
  await amount(first).getByRole('button').click()
  await first.getByRole('menuitem', { name: 'Piece' }).click()
  await type(first, '1')
  await type(late, '150')
  await press(first, 'Save')
  await amount(first).waitFor({ state: 'detached' })
  await press(late, 'Save')
  await late.getByText(/Tomate\s*Yours: 150 g\s*Theirs: 1 Piece/).waitFor()
  await press(late, 'Keep mine')
  await amount(late).waitFor({ state: 'detached' })

  const eva = await app.openAs('eva@demo.test', '/nutricion', { viewport: { width: 360, height: 740 } })
  await eva.getByLabel('Your plans').selectOption({ label: plan })
  await press(eva, 'Breakfast')
  await eva.getByText('150 g').first().waitFor()
  expect([...people, eva].flatMap(({ errors }) => errors)).toEqual([])
})

test('who puts a workout in order keeps what a colleague saves of it meanwhile', async () => {
  const people = await Promise.all([app.openAs('coach@demo.test'), app.openAs('coach@demo.test')])
  const [first, late] = people
  const lines = (page: Window) => page.locator('.exercise-line')
  const names = (page: Window) => lines(page).locator('.line-name').allInnerTexts()
  const notes = (page: Window) => page.getByLabel('Additional instructions')
  for (const page of people) {
    await page.goto(`${app.url}/libreria/workouts`)
    await command(page, 'Movilidad de mañana', 'Edit')
    await lines(page).first().waitFor()
  }
  // Read before anything changes. The first exercise will be moved, the second deleted by the
  // colleague, and the third will end up at the top.
  const [moved, deleted, third, ...others] = await names(late)
  await press(late, 'Reorder')
  const handle = late.getByRole('button', { name: `Move ${moved}` })
  // Each press moves the exercise down by one place, past the second and the third: A, B, C, D
  // becomes B, C, A, D.
  for (const _ of [deleted, third]) await handle.press('ArrowDown')

  await notes(first).first().fill('Slowly')
  // Ticks the second exercise, which is the one that the late person has just moved another past.
  await lines(first).nth(1).getByRole('checkbox').check()
  await press(first, 'Delete')
  await addSquats(first, 1)
  await save(first)
  await lines(first).first().waitFor({ state: 'detached' })

  await press(late, 'Save order')
  // The new order is applied to what the colleague has saved. From B, C, A, D the deleted B drops
  // out and the added squat goes to the end, which leaves C, A, D, Goblet squat.
  expect(await names(late)).toEqual([third, moved, ...others, 'Goblet squat'])
  // The note was written on the first exercise, which now stands second, so it has to have moved
  // along with it.
  await expect.poll(() => notes(late).nth(1).inputValue()).toBe('Slowly')
  expect(people.flatMap(({ errors }) => errors)).toEqual([])
})

test('what a colleague has deleted meanwhile can be saved as a new one', async () => {
  const name = 'Descarga y estiramientos'
  const { open } = editors['a workout']!
  const people = await Promise.all([app.openAs('coach@demo.test'), app.openAs('coach@demo.test')])
  const [first, late] = people
  const description = (page: Window) => fieldIn(page, /^Description/)
  await open(late)
  await description(late).fill('Written anew')
  await first.goto(`${app.url}/libreria/workouts`)
  await command(first, name, 'Delete')
  await press(first, 'Yes, delete')
  await first.getByRole('row', { name }).waitFor({ state: 'detached' })
  await save(late)
  // Saving finds that the workout is gone and asks whether to keep it as a new one. The late
  // person hasn't touched the name, so the new workout can be opened like the old one.
  await late.getByRole('alertdialog').getByRole('button', { name: 'Save' }).click()
  await description(late).waitFor({ state: 'detached' })
  await open(first)
  await expect.poll(() => description(first).inputValue()).toBe('Written anew')
  expect(people.flatMap(({ errors }) => errors)).toEqual([])
})

test('two people change what a tag sets off, and it does both', async () => {
  const people = await Promise.all([app.openAs('coach@demo.test'), app.openAs('coach@demo.test')])
  const [first, late] = people
  const openTag = async (page: Window) => {
    await page.goto(`${app.url}/clientes/etiquetas`)
    await page.getByRole('row', { name: 'postparto' }).getByRole('button', { name: 'Details' }).click()
    await page.getByLabel('Chat message', { exact: true }).waitFor()
  }
  await Promise.all(people.map(openTag))
  await late.getByLabel('Chat message', { exact: true }).fill('Hola')
  await first.getByLabel('Limit chat messages').check()
  await first.getByLabel('Messages a month').fill('20')
  // The first person saves the limit, then the late one the message, from a page opened before the
  // limit was set. Saving that page as a whole would take the limit away again.
  for (const page of people) {
    await save(page)
    await page.getByText('The automations have been saved').waitFor()
  }
  await openTag(first)
  await expect.poll(() => first.getByLabel('Chat message', { exact: true }).inputValue()).toBe('Hola')
  await expect.poll(() => first.getByLabel('Messages a month').inputValue()).toBe('20')
  expect(people.flatMap(({ errors }) => errors)).toEqual([])
})

test('of two goals of a client the later one is saved only once it is said which counts', async () => {
  const people = await Promise.all([app.openAs('coach@demo.test'), app.openAs('trainer@demo.test')])
  const [first, late] = people
  for (const [place, page] of people.entries()) {
    await openClient(page, 'Eva', 'evolucion')
    await press(page, 'Change the main goal')
    await page.getByLabel('Main goal').fill(['Run a marathon', 'No more pain in the knee'][place]!)
  }
  await press(first, 'Save')
  await first.getByText('Run a marathon').waitFor()
  // Both have filled in the same field, so neither text can be kept beside the other, and saving
  // stops at the question.
  await press(late, 'Save')
  await late.getByText(/Yours: No more pain in the knee\s*Theirs: Run a marathon/).waitFor()
  await press(late, 'Take theirs')
  await late.getByText('Run a marathon').waitFor()
  expect(people.flatMap(({ errors }) => errors)).toEqual([])
})

test('two plans for the same days of a programme are told apart by what the board calls them', async () => {
  const people = await Promise.all([app.openAs('coach@demo.test'), app.openAs('coach@demo.test')])
  const [first, late] = people
  const day = (page: Window, number: number) =>
    page.getByRole('group', { name: `Day ${number}`, exact: true })
  const onTask = async (page: Window, number: number, name: string) => {
    await day(page, number)
      .getByRole('button', { name: /^Actions/ })
      .first()
      .click()
    await page.getByRole('menuitem', { name }).click()
  }
  for (const [place, page] of people.entries()) {
    await page.goto(`${app.url}/libreria/programas`)
    await press(page, 'Espalda sana en 6 semanas')
    await onTask(page, 3, 'Edit')
    await page.getByLabel('Goal').fill(['Half an hour', 'An hour'][place]!)
    await press(page, 'Save')
  }
  // Day 8 is the first day of the second week. One person deletes a task there and the other the
  // whole week, so the week is in dispute along with the goal on day 3.
  await onTask(first, 8, 'Delete')
  await late.getByRole('button', { name: 'Delete week' }).nth(1).click()
  await press(late, 'Yes, delete')
  await press(first, 'Save programme')
  await first.getByRole('searchbox').waitFor()
  await press(late, 'Save programme')
  await late.getByText(/day 3: Goal\s*Yours: An hour\s*Theirs: Half an hour/).waitFor()
  await late.getByText(/Week 2\s*Yours: \(deleted\)\s*Theirs: Caminar/).waitFor()
  await press(late, 'Take theirs')
  await late.getByRole('searchbox').waitFor()
  await press(late, 'Espalda sana en 6 semanas')
  // The late person had deleted one of the six weeks. Had his own board been saved, five would be
  // left, so six show that taking the other's has brought the week back.
  await expect.poll(() => late.getByRole('region', { name: /^Week/ }).count()).toBe(6)
  expect(people.flatMap(({ errors }) => errors)).toEqual([])
})

test('on a phone, why saving has failed stands above the buttons, where it is tried again', async () => {
  const phone = { viewport: { width: 360, height: 740 } }
  const people = await Promise.all([
    app.openAs('coach@demo.test'),
    app.openAs('coach@demo.test', '/libreria/sesiones-en-video', phone),
  ])
  const [first, late] = people
  const name = 'Kettlebell para empezar'
  await press(late, name)
  await late.getByLabel(/^Name/).fill('Kettlebell')
  await first.goto(`${app.url}/libreria/sesiones-en-video`)
  await press(first, name)
  await press(first, 'Delete')
  await press(first, 'Yes, delete')
  await first.getByRole('button', { name }).waitFor({ state: 'detached' })

  await save(late)
  // Declining to save it as a new one leaves the form open, with the alert that is measured next.
  await late.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click()
  // The alert slides into its place.
  await expect
    .poll(async () => {
      // The lower edge of the alert has to lie above the upper edge of the footer. An alert at 500
      // with a height of 60 ends at 560, which is enough for a footer at 600.
      const told = (await late.getByRole('alert').boundingBox())!
      return told.y + told.height
    })
    .toBeLessThan((await late.locator('.dialog-footer').boundingBox())!.y)
  expect(people.flatMap(({ errors }) => errors)).toEqual([])
})

test('whose client is archived by a colleague reads why the page has closed', async () => {
  const [coach, trainer] = await Promise.all([app.openAs('coach@demo.test'), app.openAs('trainer@demo.test')])
  const id = await openClient(trainer, 'Felix', 'informacion')
  await trainer.goto(`${app.url}/clientes/${id}/nutricion/asignar`)
  await press(trainer, 'New plan')
  // The plan is left unsaved in its open dialog, so the archiving comes in the middle of the
  // trainer's work.
  await trainer.getByRole('dialog').getByLabel(/^Name/).fill('Less sugar')
  await coach.goto(`${app.url}/clientes/listado`)
  await coach.getByRole('searchbox').fill('Felix')
  await command(coach, 'Felix Hoffmann', 'Archive')
  await press(coach, 'Yes, end the plan')
  // The trainer has pressed nothing since, so the message has to come up by itself.
  await trainer.getByText('Felix Hoffmann has just been archived').waitFor()
  expect([...coach.errors, ...trainer.errors]).toEqual([])
})
