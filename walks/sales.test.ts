/*
 * Walks through the payment screens in browser windows, from making plans, products and coupons to
 * the invitation shown where there is no payment account. One application is started before the
 * tests and shared by them, and the windows are opened in it by e-mail address and path. Steps go
 * through visible roles, labels and texts, and results are read from table rows, messages,
 * addresses and tracked events. Where two windows are open, what one of them saves or deletes is
 * looked for in the other.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { told } from './alerts'
import { Application, foundBackend, press, tracked, type Window } from './application'
import { command } from './forms/steps'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * A name given as a string also matches a part of a longer name. Playwright refuses to act when
 * several boxes fit, so the last one is taken.
 */
const field = (page: Window, name: string) => page.getByRole('textbox', { name }).last()
const rowText = (page: Window, name: string) => page.getByRole('row', { name }).innerText()

test('a plan is made, survives a failed save, gives its link and is deleted', async () => {
  const coach = await app.openAs('coach@demo.test', '/pagos/planes')
  await press(coach, 'New plan')
  await field(coach, 'Name').fill('Gold')
  await field(coach, 'Price').fill('49,99')
  await field(coach, 'Months between').fill('1')
  await field(coach, 'First payment').fill('20')
  await coach.getByLabel('free trial').check()
  await field(coach, 'Free days').fill('7')
  await press(coach, 'Add automations')
  await coach.getByRole('checkbox', { name: 'Add tags' }).check()
  await press(coach, 'Save')
  // Adding tags is ticked while no tag is chosen, so this Save must be refused.
  await coach.getByText('Choose at least one').waitFor()
  await coach.getByPlaceholder('Choose tags').fill('vip')
  await coach.getByRole('option', { name: 'vip' }).click()
  await coach.keyboard.press('Escape')
  await press(coach, 'Save')
  await coach.getByRole('button', { name: 'Edit automations' }).waitFor()

  await app.withoutBackend(async () => {
    await press(coach, 'Save')
    await press(coach, 'Continue')
    await coach.getByRole('heading', { name: 'There was no connection' }).waitFor()
    await coach.keyboard.press('Escape')
  })
  await foundBackend(coach)
  // Nothing is filled in again after the failure, so this save succeeds only if the form has kept
  // what was typed.
  await press(coach, 'Save')
  await press(coach, 'Continue')
  await told(coach, 'ready to be sold')
  // After a reload the row comes from what was stored, not from what the window still held.
  await coach.reload()
  await expect
    .poll(() => rowText(coach, 'Gold'))
    .toMatch(/49.99€ \(20€ first payment\) - 7-day.*Not visible\s+Yes\s+1 month\s+No/s)

  await command(coach, 'Gold', 'Show link')
  await coach.getByText(/\/checkout-form\/estudionorte\?product=\w+&lang=en$/).waitFor()
  await press(coach, 'Done')

  const trainer = await app.openAs('trainer@demo.test', '/pagos/planes')
  await command(trainer, 'Gold', 'Edit')
  await expect.poll(() => field(trainer, 'Price').isDisabled()).toBe(true)
  await press(trainer, 'Save')
  await told(trainer, 'has been saved')

  // The trainer's window is not reloaded: the row has to leave it because of what happens in the
  // coach's.
  await command(coach, 'Gold', 'Delete')
  await press(coach, 'Yes, delete')
  await trainer.getByRole('row', { name: 'Gold' }).waitFor({ state: 'detached' })
})

test('a product keeps its voucher through an edit; made from the dashboard, it leads back there', async () => {
  const coach = await app.openAs('coach@demo.test', '/pagos/productos')
  await command(coach, 'Bono 10', 'Edit')
  await press(coach, 'Add automations')
  await coach.getByRole('checkbox', { name: 'Archive' }).check()
  await field(coach, 'When').fill('90')
  await coach.getByRole('checkbox', { name: 'Assign nutrition plans' }).check()
  await coach.getByPlaceholder('Choose plans or groups').fill('Corre')
  await coach.getByRole('option', { name: 'Group - Corredores' }).click()
  await coach.keyboard.press('Escape')
  await press(coach, 'Back')
  // Without exact, the option “Group - Corredores” would match as well.
  await coach.getByText('Corredores', { exact: true }).waitFor()
  await coach.getByText('90 days after the purchase').first().waitFor()
  await press(coach, 'Save')
  await told(coach, 'has been saved')
  await expect.poll(() => rowText(coach, 'Bono 10')).toMatch(/180€\s+Visible to clients\s+Yes\s+Yes/)

  await coach.goto(`${app.url}/pagos/productos?newAddonFromDashboard=true`)
  await field(coach, 'Name').fill('Masaje')
  await field(coach, 'Price').fill('19.90')
  await press(coach, 'Save')
  await coach.waitForURL(/backQuickaccess=true/)
  await coach.goto(`${app.url}/pagos/productos`)
  await expect.poll(() => rowText(coach, 'Masaje')).toContain('19.90€')
})

test('a quick way back on a slow line leaves a product’s automations as they are', async () => {
  const coach = await app.openAs('coach@demo.test')
  // The route catches sockets opened after this call, so it has to stand before the page is loaded
  // again. Messages from the server are held for 500 ms, while those of the page go on at once.
  await coach.routeWebSocket(/./, (line) =>
    line.connectToServer().onMessage((message) => setTimeout(() => line.send(message), 500)),
  )
  await coach.goto(`${app.url}/pagos/productos`)
  await command(coach, 'Reto 90', 'Edit')
  await press(coach, 'Edit automations')
  // Back comes right after the opening, without a wait, so that it falls before the delayed
  // messages.
  await press(coach, 'Back')
  await coach.getByRole('dialog', { name: 'Automations' }).waitFor({ state: 'detached' })
  // The names of tags arrive later than the automations that give them.
  await coach.getByText('reto 90 días', { exact: true }).waitFor()
})

test('a coupon is found in capitals, and its code is taken', async () => {
  const coach = await app.openAs('coach@demo.test', '/pagos/cupones')
  // Called twice with the same code: the first call makes the coupon, the second has to be
  // refused.
  async function create() {
    await press(coach, 'New coupon')
    await field(coach, 'Code').fill('verano20')
    await coach.getByLabel('A fixed amount').check()
    await field(coach, 'Amount').fill('12.5')
    await press(coach, 'Confirm')
  }
  await create()
  await told(coach, 'ready to be used')
  await expect.poll(() => rowText(coach, 'VERANO20')).toContain('12.5€ off once')
  await create()
  await press(coach, 'OK')
  await expect.poll(() => field(coach, 'Code').getAttribute('aria-invalid')).toBe('true')
  await press(coach, 'Close')
  await press(coach, 'New coupon')
  // The refused form was closed, and a new one must still offer the code as it was typed.
  await expect.poll(() => field(coach, 'Code').inputValue()).toBe('verano20')
})

test('without an account the payments invite to create one', async () => {
  const newcomer = await app.openAs('new@demo.test', '/pagos')
  await newcomer.getByRole('button', { name: 'Create my payment account' }).waitFor()
  // A count of 0 is also true of a page that is still loading, so the button is waited for first.
  await expect.poll(() => newcomer.getByRole('link', { name: 'Coupons' }).count()).toBe(0)
  expect(await tracked(newcomer)).toContainEqual({
    event: 'PRO_PAYMENTS_GENERAL_S',
    properties: { stripe_conection: false },
  })
})
