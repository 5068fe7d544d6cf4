/*
 * These walks edit a professional's public page and look at it as a visitor would, in a separate
 * window without his session. Requests to outside hosts are answered or aborted in the visitor's
 * window, so no walk depends on them. The walks share one application and its data, so the pixel
 * ids set in the third stay set afterwards.
 */
import sharp from 'sharp'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, type Window } from './application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const field = (page: Window, name: string) => page.locator(`[name=${name}]`)

/** Chooses a picture, and returns its address once the upload has arrived. */
async function choosePicture(page: Window, number: number): Promise<string> {
  // The picture is drawn on the spot, so the upload gets a genuine PNG without a file on disk.
  const buffer = await sharp({ create: { width: 60, height: 40, channels: 3, background: 'teal' } })
    .png()
    .toBuffer()
  const slot = page.locator('label', { hasText: `Picture ${number}` })
  await slot.locator('input').setInputFiles({ name: 'a.png', mimeType: 'image/png', buffer })
  // Only an address under /cdn counts, and the locator waits until the image has one.
  return (await slot.locator('img[src^="/cdn"]').getAttribute('src'))!
}

/**
 * The same fields serve for each new column, so they can be filled again once the column has been
 * added.
 */
async function addColumn(page: Window, label: string): Promise<void> {
  await field(page, 'plan1').selectOption({ label })
  await field(page, 'desc1').fill('Feedback on video')
  await press(page, 'Add column')
}

test('a professional builds his page, and a visitor goes from an offer to its sign-up', async () => {
  const page = await app.openAs('rival@demo.test', '/mi-web')
  const address = (await page.getByRole('link', { name: 'View page' }).getAttribute('href'))!
  const visitor = await app.blankWindow(undefined)
  await visitor.route('https://player.vimeo.com/**', (route) => route.fulfill({ body: '' }))
  await visitor.goto(address)
  await visitor.getByRole('heading', { level: 1 }).waitFor()
  // A page that has not been set up shows neither prices nor a video frame.
  await expect.poll(() => visitor.locator('#pricingSection, iframe').count()).toBe(0)

  await press(page, 'Customise')
  // This upload is abandoned with "Cancel"; its address is kept to check at the end that the
  // picture is gone.
  const cancelled = await choosePicture(page, 1)
  await press(page, 'Cancel')
  await press(page, 'Leave')

  await press(page, 'Add your plans')
  await field(page, 'h1').fill('Get <b>strong</b>')
  await field(page, 'youtubeURL').fill('https://vimeo.com/76979871')
  // Only labels with " -- " are offers; other options, such as a prompt to choose, drop out. The
  // plan is expected before the product.
  const [plan, product] = (await field(page, 'plan1').locator('option').allTextContents())
    .map((label) => label.trim())
    .filter((label) => label.includes(' -- '))
  // The dot stands for one character of any kind, here the currency sign.
  expect([plan, product]).toEqual([expect.stringMatching(/95. a month$/), expect.stringMatching(/40. once$/)])
  await addColumn(page, plan!)
  // No offer is chosen at this point, which also shows that adding the first column cleared the
  // choice.
  await press(page, 'Add column')
  await page.getByText('First choose the plan or product').waitFor()
  await press(page, 'OK')
  await addColumn(page, product!)
  // The numbers leave gaps on purpose: the alternative texts below must keep 2, 5 and 8 and not be
  // renumbered 1 to 3.
  for (const number of [2, 5, 8]) await choosePicture(page, number)
  await press(page, 'Save')

  // The visitor has not reloaded, so the saved page must reach his open window by itself. The tags
  // in the heading appear as plain text.
  await visitor.getByRole('heading', { name: 'Get <b>strong</b>' }).waitFor()
  // The address of the video's page is turned into that of its player, with the same number at the
  // end.
  await expect
    .poll(() => visitor.locator('iframe').getAttribute('src'))
    .toBe('https://player.vimeo.com/video/76979871')
  const pictures = visitor.locator('#transformationsSection img')
  await expect
    .poll(() => pictures.evaluateAll((all) => all.map((picture) => picture.getAttribute('alt'))))
    .toEqual([2, 5, 8].map((number) => `transformation ${number}`))
  const statusOf = async (path: string) => (await visitor.request.get(app.url + path)).status()
  expect(await statusOf((await pictures.first().getAttribute('src'))!)).toBe(200)
  expect(await statusOf(cancelled)).toBe(404)

  // Link previews read the HTML without running scripts, so the title must already be in the
  // response, with < and > written as &#60; and &#62;.
  const card = await fetch(address, { headers: { 'user-agent': 'WhatsApp/2.23' } })
  expect(await card.text()).toContain('"og:title" content="Get &#60;b&#62;strong')

  // A one-off product is passed on as `addon`, while the plan below arrives at the sign-up as
  // `product`.
  await expect
    .poll(() => visitor.getByRole('link', { name: 'Buy now' }).getAttribute('href'))
    .toMatch(/\?addon=\w+$/)
  await visitor.getByRole('link', { name: 'Sign up for 1 month' }).click()
  await visitor.waitForURL(/checkout-form\/\w+\?product=\w+$/)
  await visitor.getByText('Strength coaching').waitFor()
  expect([...page.errors, ...visitor.errors]).toEqual([])
})

test('a refused save keeps the edits', async () => {
  const page = await app.openAs('coach@demo.test', '/mi-web')
  await press(page, 'Customise')
  // 2001 characters are too many, so the first save is refused.
  await field(page, 'h2').fill('x'.repeat(2001))
  await press(page, 'Remove Reto 90 días')
  await press(page, 'Save')
  await page.getByRole('alertdialog').waitFor()
  await page.getByRole('alertdialog').waitFor({ state: 'detached' })
  await field(page, 'h2').fill('Shorter')
  await press(page, 'Save')
  await page.getByText('Your page is up to date.').waitFor()
  // The column was removed before the refused save; two remaining articles show that the removal
  // was kept and stored with the second one.
  await expect.poll(() => page.locator('#pricingSection article').count()).toBe(2)
})

test('pixels load on the page and the sign-up once their ids are set, and never beside an invitation or a log-in', async () => {
  // Returns the https addresses that a new visitor's page asks for, sorted because scripts may
  // start in any order. Aborted requests are still reported, so they can be listed without leaving
  // the machine. `last` is a selector that shows the page has been drawn.
  async function scriptsOf(path: string, last: string) {
    const visitor = await app.blankWindow(undefined)
    await visitor.route(/^https:/, (route) => route.abort())
    const asked: string[] = []
    visitor.on('request', (request) => request.url().startsWith('https:') && asked.push(request.url()))
    await visitor.goto(app.url + path)
    await visitor.locator(last).first().waitFor()
    // Scripts may be added after the page is drawn, so the list is read only when the network has
    // gone quiet.
    await visitor.waitForLoadState('networkidle')
    expect(visitor.errors).toEqual([])
    return asked.toSorted()
  }
  expect(await scriptsOf('/estudionorte/landing', 'h1')).toEqual([])

  const page = await app.openAs('coach@demo.test', '/perfil?section=myPlatforms')
  for (const [kind, id] of Object.entries({ Ads: '123456789', Fb: '123456789012345' })) {
    await field(page, `inputPixel${kind}`).fill(id)
    await page.locator(`#saveBtnPixel${kind}`).click()
    // The delete button shows that the id is stored; the notice must go too, so that it is not
    // mistaken for the next one's.
    await page.locator(`#deleteBtnPixel${kind}`).waitFor()
    await page.getByRole('alertdialog').waitFor({ state: 'detached' })
  }
  // The list is compared as a whole, so a third outside request would fail the walk as well.
  const both = [expect.stringContaining('fbevents.js'), expect.stringContaining('id=AW-123456789&')]
  const signUp = '/checkout-form/estudionorte?product=invitation'
  expect(await scriptsOf('/estudionorte/landing', 'h1')).toEqual(both)
  expect(await scriptsOf(signUp, 'input')).toEqual(both)
  // An e-mail address in the link makes it a personal invitation, and then no pixel may load.
  expect(await scriptsOf(`${signUp}&email=ana@x.test`, 'input')).toEqual([])

  const hasPixels = (window: Window) => window.evaluate(() => 'fbq' in globalThis || 'adsLayer' in globalThis)
  // The coach is logged in here, and his own visit must not load the pixels.
  await page.goto(`${app.url}/estudionorte/landing`)
  await page.locator('#pricingSection').waitFor()
  expect(await hasPixels(page)).toBe(false)

  const visitor = await app.blankWindow(undefined)
  await visitor.route(/^https:/, (route) => route.abort())
  await visitor.goto(`${app.url}/estudionorte/landing`)
  // The wait starts before the click so that the load event is not missed. A full load is
  // required: moving on within the same document would carry the pixels' globals over to the
  // log-in.
  await Promise.all([visitor.waitForEvent('load'), visitor.locator('a[href="/acceso-clientes"]').click()])
  await visitor.locator('#password').waitFor()
  expect(await hasPixels(visitor)).toBe(false)
})

test('a visitor gets biographies once he accepts the terms, and finds his answers again', async () => {
  const page = await app.open('/bio-generator?lang=es')
  await field(page, 'firstName').fill('Ana')
  await field(page, 'vertical').fill('Pilates')
  await field(page, 'businessObjective').fill('ganar fuerza')
  // The terms are not accepted yet, so the first attempt brings up a dialog instead of
  // biographies.
  await press(page, 'Generar biografías')
  await page.getByRole('alertdialog').getByRole('button').last().click()
  await field(page, 'checkTerms').check()
  await press(page, 'Generar biografías')
  await page.getByText('Conmigo vas a ganar fuerza').waitFor()
  await press(page, 'Volver al formulario')
  await expect.poll(() => field(page, 'vertical').inputValue()).toBe('Pilates')
})
