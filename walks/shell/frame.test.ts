/*
 * Checks what surrounds the pages: signing in and out, who may open which address, unknown
 * addresses, the offline notice, the page icon and what foreign markup or hosts can do. The tests
 * share one application, so a change to the backend or to an account is still there for those that
 * follow. Ids of clients are taken from the page's own subscription, which is why a window must
 * have settled before `firstOf` is used. Redirects are awaited by address, since they may come
 * after the navigation has ended.
 */
import { get, type IncomingMessage } from 'node:http'
import { text } from 'node:stream/consumers'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, signIn, type Window } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/** The first client of one of the professional's lists. */
const firstOf = (page: Window, table: 'leads' | 'archived' | 'allActiveClients') =>
  page.evaluate<string>(`new Promise((found) => {
    const { state } = subscribe('clientList', '${table}', {}, { limit: 1, skip: 0 })
    const look = () => (state.ready ? found(state.pages.clients[0]) : setTimeout(look, 20))
    look()
  })`)

/**
 * Needs a page that shows the account button, and returns without waiting for the sign-in page.
 * The caller does that.
 */
const signOut = async (page: Window) => {
  await page.getByRole('button', { name: 'Your account' }).click()
  await page.getByRole('button', { name: 'Log out' }).click()
}

test('a visitor comes to the page that he asked for once he has signed in', async () => {
  // The query belongs to the address that was asked for: `?from=mail` has to be there again after
  // signing in.
  const page = await app.open('/libreria/programas?from=mail')
  await page.waitForURL('**/acceso')
  await signIn(page, 'trainer@demo.test')
  await page.waitForURL('**/libreria/programas?from=mail')
  // Collaborators may not open this page.
  await page.goto(`${app.url}/equipo`)
  await page.waitForURL('**/dashboard')
  expect(page.errors).toEqual([])
})

test('the pages of a client open for his own team, and as far as he is one', async () => {
  const page = await app.openAs('coach@demo.test')
  // `firstOf` runs a script inside the page, and loading another page meanwhile would end it. So
  // the redirect after signing in comes first.
  await page.waitForURL('**/dashboard')
  const client = await firstOf(page, 'allActiveClients')
  // Both ids are fetched while the array is built, thus before the first `goto` leaves the
  // dashboard. For a lead or an archived client the planning page gives way to the information
  // page.
  for (const closed of [await firstOf(page, 'leads'), await firstOf(page, 'archived')]) {
    await page.goto(`${app.url}/clientes/${closed}/planificacion`)
    await page.waitForURL(`**/clientes/${closed}/informacion`)
  }
  await page.goto(`${app.url}/clientes/${client}/planificacion`)
  await page.getByRole('button', { name: 'New task' }).waitFor()

  const rival = await app.openAs('rival@demo.test')
  await rival.waitForURL('**/dashboard')
  // A client of another team and an id that nobody has lead to the same page, so the answer
  // doesn't tell whether a client exists.
  for (const id of [client, 'nobody']) {
    await rival.goto(`${app.url}/clientes/${id}/informacion`)
    await rival.getByRole('heading', { name: 'We can’t find this page' }).waitFor()
  }
  await rival.getByRole('link', { name: 'Home page' }).click()
  await rival.waitForURL('**/dashboard')
  expect([...page.errors, ...rival.errors]).toEqual([])
})

test('an address that doesn’t exist answers 404, with the page that says so', async () => {
  // Asks from Node, not from a window, because the status is that of the server's own answer,
  // before a script of the page has run.
  const statusOf = async (path: string) => (await fetch(app.url + path)).status
  // Capitals and a query don't matter to the status. The path is compared together with the status
  // so that a failure names the address.
  for (const path of ['/', '/Acceso', '/clientes/any/informacion?tab=2', '/forgot-password'])
    expect([path, await statusOf(path)]).toEqual([path, 200])
  expect(await statusOf('/wp-login')).toBe(404)
  const page = await app.openAs('coach@demo.test', '/wp-login')
  await page.getByRole('heading', { name: 'We can’t find this page' }).waitFor()
})

test('a device without a network is told so, also while the backend rests', async () => {
  const page = await app.openAs('eva@demo.test')
  await page.waitForURL('**/inicio')
  const dialog = page.getByRole('heading', { name: 'You’re offline' })
  await page.context().setOffline(true)
  await dialog.waitFor()
  await page.context().setOffline(false)
  await dialog.waitFor({ state: 'detached' })

  // In this second round the backend is stopped before the network goes, so the notice can't
  // depend on a connection that is lost at that moment.
  await app.killBackend()
  await page.context().setOffline(true)
  await dialog.waitFor()
  await page.context().setOffline(false)
  await app.startBackend()
  // `String` turns a refusal into text. It differs from 'answered', so the poll calls again until
  // the page has its connection back.
  const call = () => page.evaluate(`qvCall('updateUserLanguage', 'en').then(() => 'answered', String)`)
  await expect.poll(call).toBe('answered')
})

test('nothing of one team is left for the next who signs in', async () => {
  const page = await app.openAs('trainer@demo.test')
  // This name and the title must be seen first. Otherwise the search for remains would also pass
  // if the first team's data had never arrived.
  await page.getByText('Eva Romero').first().waitFor()
  expect(await page.title()).toContain('Estudio Norte')
  await signOut(page)
  await page.waitForURL('**/acceso')
  await signIn(page, 'rival@demo.test')
  await page.waitForURL('**/dashboard')
  await page.getByRole('heading', { name: 'Daniel' }).waitFor()
  expect(await page.title()).toContain('Harbour Strength')
  // Gathers the places where something could remain: the local storage, two collections in the
  // page's memory and the whole document with its attributes.
  const left = await page.evaluate<string>(
    `JSON.stringify([{ ...localStorage }, Professionals.find(), Clients.find(), document.documentElement.outerHTML])`,
  )
  expect(left).not.toMatch(/Estudio Norte|Iglesias|Romero|#1f6f5c/)
})

test('an open page survives a release that has taken its files away', async () => {
  const page = await app.openAs('eva@demo.test')
  await page.waitForURL('**/inicio')
  let loads = 0
  // `loads` counts the documents requested from here on. The reload below makes it 1, and during
  // that load the part for the videos is answered with 404. When the page then loads itself anew,
  // `loads` becomes 2 and the part is let through.
  await page.route('**/*', (route) => {
    if (route.request().resourceType() === 'document') loads++
    const isGone = loads < 2 && /\/assets\/videoSessionsForClient-/.test(route.request().url())
    return isGone ? route.fulfill({ status: 404 }) : route.continue()
  })
  await page.reload()
  await page.getByRole('link', { name: 'Videos' }).click()
  await page.waitForURL('**/videos')
  await page.getByRole('heading', { name: 'Videos' }).waitFor()
  // Exactly one reload by the page itself may follow. A higher number would mean that it went on
  // reloading.
  expect(loads).toBe(2)
})

test('the page icon is the professional’s logo, or our mark in his colours', async () => {
  const page = await app.openAs('coach@demo.test')
  // A link in the head is never visible, so waiting for the default state would not end.
  await page.locator('link[rel=icon][href="/favicon_estudionorte.png"]').waitFor({ state: 'attached' })
  const icon = async (subdomain: string) => {
    // Fetches the picture itself, and base64 makes two of them comparable as strings.
    const answer = await page.request.get(`${app.url}/favicon_${subdomain}.png`)
    expect(answer.headers()['content-type']).toBe('image/png')
    return (await answer.body()).toString('base64')
  }
  expect(await icon('estudionorte')).not.toBe(await icon('app'))
  // A subdomain that nobody has gets the same picture as `app`.
  expect(await icon('nobody')).toBe(await icon('app'))
})

test('what somebody has written runs nothing, and another site shows no page of ours within its own', async () => {
  const page = await app.open('/acceso')
  await page.locator('#password').waitFor()
  await page.evaluate(() => {
    document.body.insertAdjacentHTML('beforeend', '<img src="/none" onerror="document.title = \'run\'">')
    // The handler in the markup is registered before this listener, and handlers run in that
    // order. When the promise resolves, the title would already have been changed if the browser
    // had allowed it.
    return new Promise((resolve) => document.body.lastElementChild!.addEventListener('error', resolve))
  })
  expect(await page.title()).not.toBe('run')
  const address = `${app.url}/acceso`
  // The other site exists only in this route. Its single content is a frame that asks for the
  // sign-in page.
  await page.route('http://elsewhere.test/', (route) =>
    route.fulfill({ contentType: 'text/html', body: `<iframe src="${address}"></iframe>` }),
  )
  await page.goto('http://elsewhere.test/')
  // `goto` has waited for the load event, which follows the attempt to fill the frame. A frame
  // that was refused doesn't carry the address.
  expect(page.frames().map((frame) => frame.url())).not.toContain(address)
})

test('the outbox opens under this machine’s own names alone', async () => {
  // `get` sends the `host` header as given, while the connection still goes to `app.url`. The
  // outbox counts as opened if the answer isn't the start page with the application's root
  // element.
  const opened = async (host: string) => {
    const answer = await new Promise<IncomingMessage>((come) => {
      get(`${app.url}/outbox`, { headers: { host } }, come)
    })
    return !(await text(answer)).includes('<div id="app">')
  }
  expect([await opened('localhost'), await opened('elsewhere.test')]).toEqual([true, false])
})
