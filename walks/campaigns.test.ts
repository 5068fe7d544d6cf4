/*
 * Follows campaigns in which clients bring friends: a coach sets one up, a friend arrives by a
 * client's link and becomes a lead, the coach turns the lead into a client, and the reward is
 * settled by a payment or by hand. Links are read from the client's own home page with `linkOf`
 * and opened by a new visitor, either through the form or, for many people, through `signUpAll`.
 * The tests share one application and its clock, which one of them moves forward.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, tracked, type Window } from './application'
import { demoPassword } from './backend'
import { fill, phone, sees } from './signUp/forms'
import { answerAsNina } from './signUp/steps'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * A switch is found by a name that tells its state, such as “Campaign is off”, so the press also
 * checks the state it starts from.
 */
const turn = (page: Window, name: string) => page.getByRole('switch', { name }).click()
const figure = (page: Window, name: string) => page.getByRole('group', { name }).locator('.h2').textContent()
const row = (page: Window, name: string) => page.getByRole('row', { name }).filter({ visible: true })
/**
 * The name and arguments travel as JSON and are spread in the page: `call(page, 'x', 1)` runs
 * `qvCall(...["x",1])`. Only values that JSON can hold get through; an `undefined` among them
 * would arrive as null. A promise is awaited, and its failure is thrown here.
 */
const call = <Answer>(page: Window, ...called: unknown[]) =>
  page.evaluate<Answer>(`qvCall(...${JSON.stringify(called)})`)

/** Closes an alert that would cover the page for a while. */
async function dismiss(page: Window, title: string): Promise<void> {
  // The alert has to be there first, or the key would be pressed before there is anything to
  // close.
  await sees(page, title)
  await page.keyboard.press('Escape')
}

async function command(page: Window, name: string, entry: string): Promise<void> {
  await row(page, name).first().getByRole('button', { name: 'Actions' }).click()
  await page.getByRole('menuitem', { name: entry }).click()
}

async function openLeads(page: Window): Promise<void> {
  await page.goto(`${app.url}/clientes/listado`)
  await page.getByRole('combobox').first().selectOption('leads')
}

/**
 * Reads the link from the client's home page and takes off the application's address, because
 * `app.open` is given a path.
 */
async function linkOf(email: string): Promise<string> {
  const home = await app.openAs(email, '/inicio', phone)
  return (await home.getByRole('textbox', { name: 'Your link for friends' }).inputValue()).replace(
    app.url,
    '',
  )
}

/** Signs people up with the calls that the form makes, which is quicker than filling it in. */
async function signUpAll(link: string, names: string[]): Promise<void> {
  const visitor = await app.open(link)
  // The form has to be on screen before the calls below, which run inside this page.
  await sees(visitor, 'First name')
  // The link is a path, so it needs a base to be parsed. Split at the slashes,
  // “/checkout-form/kellercoaching” gives an empty string, “checkout-form” and “kellercoaching”,
  // so index 2 is the professional's subdomain.
  const { pathname, searchParams } = new URL(link, app.url)
  const { _id } = await call<{ _id: string }>(
    visitor,
    'professional.getPublicProfessionalBySubdomain',
    pathname.split('/')[2],
  )
  // The parameters are read as the link spells them, which differs from the names of the
  // properties. A link without them gives null for both, and the people then count as nobody's
  // friends.
  const origin = { mgmCampaign: searchParams.get('mgmCampaing'), mgmClient: searchParams.get('mgmclient') }
  // People are added one after another, the account before the client. The address is made from
  // the name in lower case, so names must differ by more than their case.
  for (const name of names) {
    const email = `${name.toLowerCase()}@friends.test`
    await call(visitor, 'accounts.user.create', email, demoPassword, _id)
    await call(
      visitor,
      'createClientv2',
      { name, surname: 'Friend', birthdate: '1990-05-31' },
      _id,
      email,
      '',
      origin,
    )
  }
}

test('a campaign is started, keeps its edits through a failure, sends the links, and is stopped', async () => {
  const page = await app.openAs('rival@demo.test')
  await page.getByRole('link', { name: 'Try it for free' }).click()
  await page.getByRole('link', { name: 'Start my campaign' }).click()
  await turn(page, 'Campaign is off')
  await turn(page, 'Automatic reward')
  await fill(page, { Amount: '0' })
  await press(page, 'Save changes')
  await sees(page, 'The reward must be more than 0.')
  const amount = page.getByRole('textbox', { name: 'Amount' })
  // The keys are typed one by one, since `fill` would set the value at once. Seven digits are
  // offered, and the field has to stop at six characters.
  await amount.pressSequentially('1234567')
  await expect.poll(() => amount.inputValue()).toHaveLength(6)
  await fill(page, { Amount: '12.5' })
  await turn(page, 'Notifications are off')
  await turn(page, 'By chat')
  await press(page, 'Save changes')
  await sees(page, 'They get their link now, by chat.')
  // The form is confirmed while the backend is cut off, so that saving fails with the settings
  // still on screen.
  await app.withoutBackend(async () => {
    await press(page, 'Save campaign')
    await page
      .getByText(/there was no connection/i)
      .first()
      .waitFor()
  })
  // Waits until the backend answers again. A call that fails meanwhile becomes “cut off”, which is
  // not 0, so the poll goes on instead of breaking the test. The next two presses then save
  // without anything being filled in again, which proves that the edits were kept.
  await expect.poll(() => call(page, 'leadClientsCount').catch(() => 'cut off')).toBe(0)
  await press(page, 'Save changes')
  await press(page, 'Save campaign')
  await dismiss(page, 'Your campaign is running')
  await sees(page, '12.50€ for each new client')

  const link = await linkOf('rivalclient@demo.test')
  const chat = await app.openAs('rivalclient@demo.test', '/chat')
  await chat.getByText('Do you know somebody').first().click()
  await sees(chat, link)

  await page.getByRole('link', { name: 'Campaign settings' }).click()
  await turn(page, 'Campaign is on')
  await press(page, 'Save changes')
  await press(page, 'Stop campaign')
  await sees(page, 'Inactive')
  // A link of the stopped campaign and one with an invented campaign have to get the same answer.
  for (const closed of [link, link.replace(/mgmCampaing=\w+/, 'mgmCampaing=invented')]) {
    await sees(await app.open(closed), 'This invitation is no longer valid')
  }
  expect(page.errors).toEqual([])
})

test('Eva’s friend comes by her link and is made a client; her next payment settles her reward', async () => {
  const friend = await app.open(await linkOf('eva@demo.test'), phone)
  await answerAsNina(friend)
  await press(friend, 'Finish')
  await sees(friend, 'E-mail address: nina@demo.test')

  const page = await app.openAs('coach@demo.test', '/mgm/inicio')
  await expect.poll(() => row(page, 'Nina Berg').textContent()).toMatch(/Lead.*EVA ROMERO/)
  // The figure is read before the lead becomes a client, so the later check expects one more than
  // whatever the demo data held.
  const before = Number(await figure(page, 'Clients activated'))
  await row(page, 'Nina Berg').getByRole('link').click()
  await sees(page, 'Nina is still a lead.')
  await press(page, 'Turn into a client')
  await dismiss(page, 'You have a new client')
  await page.getByText('Nina is still a lead.').waitFor({ state: 'detached' })
  // Other events and further properties are allowed; one event with this name and these two values
  // is enough.
  expect(await tracked(page)).toContainEqual({
    event: 'PRO_MGMCli_Cli_lead_activate',
    properties: expect.objectContaining({ source: 'User_profile', client_name: 'Nina' }),
  })

  // Loads the dashboard afresh, opens the client's rewards and returns the sign for “Paid” in the
  // friend's line, for the caller to count. `count()` does not wait, so the line has to be loaded
  // first, which the wait for “Automatic” ensures. An automatic reward must offer no button to pay
  // it by hand.
  async function herReward() {
    await page.goto(`${app.url}/mgm/dashboard`)
    await expect.poll(() => figure(page, 'Clients activated')).toBe(String(before + 1))
    await page.getByRole('tab', { name: 'Ambassadors' }).click()
    await command(page, 'Eva Romero', 'View rewards')
    const line = page.getByRole('listitem').filter({ hasText: 'Nina Berg' })
    await line.getByText('Automatic').waitFor()
    await expect.poll(() => line.getByRole('button').count()).toBe(0)
    return line.getByRole('img', { name: 'Paid' })
  }
  expect(await (await herReward()).count()).toBe(0)
  // 32 days are longer than any month, so a monthly payment falls due in between. The reward is
  // unpaid before that and paid after it.
  app.command('clock', '32d')
  expect(await (await herReward()).count()).toBe(1)
})

test('without a payment account: in by the empty leads table, many leads at once, and a reward paid by hand', async () => {
  const page = await app.openEmpty('/mgm/inicio')
  // An account that cannot run a paid campaign yet is led away from the campaign pages, so the
  // test goes in by the table of leads instead.
  await page.waitForURL((url) => !url.pathname.includes('mgm'))
  await openLeads(page)
  await page.getByRole('link', { name: 'Go to my campaign' }).click()
  await page.getByRole('link', { name: 'Campaign settings' }).click()
  await turn(page, 'Campaign is off')
  await turn(page, 'Reward')
  await fill(page, { Amount: '10' })
  await press(page, 'Save changes')
  await press(page, 'Save campaign')
  await sees(page, 'You pay rewards by hand.')

  const form = '/checkout-form/kellercoaching?product=invitation'
  // The first person comes by the plain form, without a campaign. She is needed as the one whose
  // link brings the others.
  await signUpAll(form, ['Kim'])
  // 21 names are made, from Lead10 (place 0) to Lead30 (place 20). Two digits keep one name from
  // being part of another, as “Lead1” would be of “Lead10”, since rows are found by a part of
  // their name.
  await signUpAll(
    await linkOf('kim@friends.test'),
    Array.from({ length: 21 }, (_, place) => `Lead${place + 10}`),
  )

  await openLeads(page)
  await press(page, 'Select several')
  await page.getByRole('checkbox', { name: 'Select all' }).check()
  // Two of the 21 are taken out of the selection, so 21 - 2 = 19 are to be deleted. The two that
  // stay are counted by the surname that `signUpAll` gives to everybody.
  for (const name of ['Lead29', 'Lead30']) await row(page, name).getByRole('checkbox').uncheck()
  await press(page, 'Delete lead')
  await sees(page, 'Delete 19 leads?')
  await press(page, 'Delete')
  await expect.poll(() => row(page, 'Friend').count()).toBe(2)
  await command(page, 'Lead30', 'Turn into a client')
  await sees(page, 'You have a new client')

  await page.goto(`${app.url}/mgm/dashboard`)
  await sees(page, '19 deleted')
  await page.getByRole('tab', { name: 'Ambassadors' }).click()
  await command(page, 'Kim', 'View rewards')
  // The first attempt is left with Escape and must pay nothing, so “Mark as paid” has to be
  // offered again. It takes the press on “Save” to settle the reward.
  await press(page, 'Mark as paid')
  await page.keyboard.press('Escape')
  await command(page, 'Kim', 'View rewards')
  await press(page, 'Mark as paid')
  await press(page, 'Save')
  await dismiss(page, 'Marked as paid')
  await command(page, 'Kim', 'View rewards')
  // Once paid, the reward is shown by a disabled button, so it cannot be paid a second time from
  // here.
  await expect.poll(() => page.getByRole('button', { name: 'Paid', exact: true }).isDisabled()).toBe(true)
  expect(page.errors).toEqual([])
})
