/*
 * Fills the opening pages of a sign-up for tests that are about what comes later. A professional
 * goes through register and then tellUs, and a client through answerAsNina.
 */
import { press, type Window } from '../application'
import { fill } from './forms'

export async function register(page: Window, email: string, business = 'Café Ñú 2'): Promise<void> {
  await fill(page, { 'Business name': business, 'e-mail address': email, password: 'secret' })
  await page.getByRole('checkbox').check()
  await press(page, 'Create account')
}

/**
 * Presses no button, because the page may end in Continue or in Finish. The profession must be one
 * of the options on offer.
 */
export async function tellUs(page: Window, profession = 'Nutritionist'): Promise<void> {
  await fill(page, { 'First name': 'Ana', 'Last name': 'Gil' })
  await page.locator('[name=businessNumber]').selectOption('6-15')
  await page.locator('[name=businessLocation]').selectOption('online')
  await page.locator('[name=businessType]').selectOption(profession)
}

/** Fills in a sign-up form as Nina. The last button is left to the test, because what it does depends on the link. */
export async function answerAsNina(page: Window, email = 'nina@demo.test'): Promise<void> {
  await fill(page, { 'First name': 'Nina', 'Last name': 'Berg', 'E-mail address': email })
  await page.getByRole('checkbox').check()
  await press(page, 'Continue')
  await fill(page, { Password: 'secret' })
  await press(page, 'Continue')
  await press(page, 'A woman')
  await press(page, 'Build muscle Grow stronger and more muscular')
  await fill(page, { 'Date of birth': '31/05/1990' })
  await press(page, 'Continue')
  await fill(page, { weigh: '61' })
  await press(page, 'Continue')
  await fill(page, { tall: '168' })
}
