/*
 * Tests referrals from registering with a code to the lists and rewards that follow. The backend
 * is set up once and shared, with three registrations and one payment, so the expected counts
 * depend on all of the setup. The last test takes rob's code away and restarts, and therefore
 * stands at the end.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { runCommand } from '@backend/commands'
import { addAccount, addStaff, startTestBackend } from '@backend/testing'
import { refused } from '@backend/testing/refused'

let backend: Awaited<ReturnType<typeof startTestBackend>>

/** Ann's code has brought Bea and Cem; Dan has mistyped it. */
beforeAll(async () => {
  backend = await startTestBackend((context) => {
    for (const name of ['ann', 'rob']) {
      addStaff(context, name)
      // The codes are the names in capitals, ANN and ROB, so that the tests can write them out.
      context.store.Professionals.update(name, { 'personalData.referralCode': name.toUpperCase() })
    }
    for (const name of ['bea', 'cem', 'dan']) addAccount(context, name, 'professional')
  })
  // ' ann ' still counts for ann, since codes are trimmed and put in capitals; 'ANM' belongs to
  // nobody and is ignored.
  for (const [name, promoCode] of Object.entries({ bea: 'ANN', cem: ' ann ', dan: 'ANM' })) {
    const record = {
      personalData: { business: `Studio ${name}`, subdomain: name },
      tracking: { registerType: 'A' as const },
      registerInfo: {},
      promoCode,
    }
    await (await backend.open(name)).call('createProfessional', record, '', 'professional', 'en')
    // Six days pass after each registration. This gives bea and cem different dates to sort by,
    // and bea's trial is over when the tests run.
    await backend.moveClock({ days: 6 })
  }
  // Makes cem the only one who pays, at the price that ann sees below.
  await runCommand(backend.service, ['account', 'paying', 'cem@x.test', '29.90'])
})
afterAll(() => backend.stop())

test('a professional sees who has come with his own code, and with no other', async () => {
  const [ann, rob] = [await backend.open('ann'), await backend.open('rob')]
  // Sorted by date, bea comes first; skipping one leaves cem, while the total stays 2.
  const asked = { code: 'ANN', limit: 1, toSkip: 1, sort: { 'subscriptionData.beginDemo': 1 as const } }
  expect(await ann.call('getPtsReferrals', asked)).toMatchObject({
    total: 2,
    professionals: [{ personalData: { name: 'Studio cem' } }],
  })
  // One active professional out of two earns one reward, which is 70.
  expect(await ann.call('getPtsReferralsKpis', asked)).toEqual({
    kpis: { registered: 2, active: 1, earned: 70 },
    empty: false,
  })
  await refused(rob.call('getPtsReferrals', asked), 'not-allowed')
  await refused(rob.call('getPtsReferralsKpis', asked), 'not-allowed')
})

test('the public list tells names and prices to the owner of its code alone', async () => {
  const visitor = await backend.open()
  const both = { createdAt: expect.any(Date), hasClients: false }
  // toEqual treats undefined like a missing key, so bea's lacking activation date and both hidden
  // prices need no mention.
  expect(await visitor.call('referralProfessionals', 'ANN')).toEqual([
    { ...both, personalName: 'SB', subscriptionStatus: 'endDemo' },
    {
      ...both,
      personalName: 'SC',
      subscriptionStatus: 'active',
      subscriptionActivationDate: expect.any(Date),
    },
  ])
  expect(await visitor.call('referralProfessionals', 'ANN', 1, 15)).toHaveLength(1)
  const [ann, rob] = [await backend.open('ann'), await backend.open('rob')]
  const paying = (page: typeof ann) => page.call('referralProfessionals', 'ANN', 1, 15)
  expect(await paying(ann)).toMatchObject([{ personalName: 'Studio cem', subscriptionPrice: 29.9 }])
  // Rob is logged in but does not own this code, so he gets the same as a visitor.
  expect(await paying(rob)).toEqual(await paying(visitor))
  expect(await visitor.call('referralProfessionals', '')).toEqual([])
  expect(await visitor.call('professional.getPublicInfoByReferralCode', 'ANN')).toEqual({ name: 'ann Smith' })
})

test('a leader who registered before there were codes has one after the next start', async () => {
  // Puts rob back to the state of a leader without a code, which missingReferralCodes looks for at
  // the start.
  await backend.service.run(({ store }) =>
    store.Professionals.update('rob', { 'personalData.referralCode': undefined }),
  )
  await backend.restart()
  expect(backend.service.records.Professionals.get('rob')!.personalData.referralCode).toMatch(/^\w{8}$/)
})
