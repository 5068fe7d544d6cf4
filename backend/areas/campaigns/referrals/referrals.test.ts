/*
 * Plays the referral campaign through the calls that the pages make, and checks both the answers
 * and the stored records. Most tests take the same path: `save` sets up a campaign, `signUp`
 * brings somebody by a link, `activate` also makes him a client, and `evasRewards` reads what the
 * ambassador eva has earned. Every test gets a new shop with the professional ann and a visitor
 * who isn't logged in. The tests share no records, but their order matters where the clock is
 * moved.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { clockIn } from '@/records/figures/dates'
import { addClient } from '@backend/areas/clients/joining/newClients'
import type { TestPage } from '@backend/testing'
import { connectTestAccount } from '@backend/testing/payments'
import { refused } from '@backend/testing/refused'
import { openShop } from '@backend/testing/shop'

let shop: Awaited<ReturnType<typeof openShop>>
let ann: TestPage
let visitor: TestPage

// Ann needs the subdomain because `notifyEmbassadors` refuses to send links without one.
beforeEach(async () => {
  shop = await openShop()
  ann = shop.ann
  visitor = await shop.backend.open()
  await shop.backend.service.run(({ store }) =>
    store.Professionals.update('ann', { 'personalData.subdomain': 'ann' }),
  )
})
afterEach(() => shop.backend.stop())

/**
 * A function, not a constant, because `shop` is replaced before each test.
 */
const records = () => shop.backend.service.records
const idOf = (login: string) => shop.clientOf(login)._id

/**
 * Sends a type and a commission that the caller has no say in. The first test checks that `manual`
 * and -5 are not what gets stored.
 */
function save(
  referalReward: number,
  { active = true, enableChat = false, enableEmail = false } = {},
  page = ann,
) {
  return page.call('referalCampaigns.configuration.save', {
    active,
    comission: { rewardActive: true, referalReward, type: 'manual', quelvoComission: -5 },
    notification: { notificationActive: true, enableChat, enableEmail },
  })
}

/** Answers the new record. */
async function signUp(name: string, { team = 'ann', mgmClient = '', mgmCampaign = '' } = {}) {
  // The address follows from the name, so signing up "leo" twice means the same person coming
  // back.
  const email = `${name}@x.test`
  // Unless told otherwise, the link is a true one: the team's own campaign, and eva as the
  // ambassador.
  const link = {
    mgmCampaign: mgmCampaign || records().ReferalCampaigns.findOne({ team })!._id,
    mgmClient: mgmClient || idOf('eva'),
  }
  await visitor.call('accounts.user.create', email, 'secret', team)
  await visitor.call(
    'createClientv2',
    { name, surname: 'Gil', birthdate: '1990-05-31' },
    team,
    email,
    '',
    link,
  )
  // Read only after the sign-up, so `status` shows whether the link was accepted: `lead` if it
  // was, undefined if not.
  return records().Clients.findOne({ 'personalData.email': email })!
}

const activate = async (name: string) => ann.call('referalCampaigns.leads.activate', (await signUp(name))._id)
const evasRewards = () => ann.call('referalCampaigns.embassadors.dashboard', idOf('eva'))

test('the backend decides type and commission, and gives each active client his own link', async () => {
  // A reward must be more than nothing and have no fractions of a cent.
  for (const wrong of [0, 12.345]) await refused(save(wrong), 'invalid-price')
  // Takes tom out of the active clients, so each round below reaches three.
  await ann.call('archiveClient', { clientId: idOf('tom') })
  await save(12.5, { enableChat: true })
  const campaign = (await ann.call('referalCampaigns.configuration.get'))!
  expect(campaign.comission).toEqual({
    rewardActive: true,
    referalReward: 12.5,
    currency: 'eur',
    type: 'automatic',
    quelvoComission: 0,
  })
  // Saving the campaign has already sent a round, without a call of `notifyReminder`.
  expect(records().Messages.count()).toBe(3)
  // The mails about chat messages go out only after a while. The campaign's own mails are switched
  // off here, so these three come from the chat.
  await shop.backend.moveClock({ minutes: 1 })
  const mailed = () => shop.backend.service.hidden.Mails.find().map(({ kind }) => kind)
  expect(mailed()).toEqual(['message', 'message', 'message'])
  const { content } = records().Messages.findOne({ 'to._id': idOf('eva') })!
  expect(content).toContain('12.50€')
  expect(content).toContain(
    `/checkout-form/ann?product=invitation&mgmCampaing=${campaign._id}&mgmclient=${idOf('eva')}`,
  )

  // A second round to the same three clients makes six messages.
  await ann.call('referalCampaigns.embassadors.notifyReminder')
  expect(records().Messages.count()).toBe(6)
  await ann.call('referalCampaigns.configuration.cancelCampaign')
  await refused(ann.call('referalCampaigns.embassadors.notifyReminder'), 'campaign-notices-off')
  expect(await visitor.call('referalCampaigns.campaign.active.byId', campaign._id)).toBe(false)
})

test('only a true link makes a lead, who needs no free place', async () => {
  await save(10)
  await save(10, {}, await shop.backend.open('rob'))
  const robs = records().ReferalCampaigns.findOne({ team: 'rob' })!._id
  // In turn: a campaign that doesn't exist, one of another professional, an ambassador who doesn't
  // exist, and rob's own campaign with eva, who is not his client. `originOf` turns down each, but
  // the sign-up itself goes through.
  const others = [
    { mgmCampaign: 'invented' },
    { mgmCampaign: robs },
    { mgmClient: 'invented' },
    { team: 'rob' },
  ]
  for (const [place, link] of others.entries())
    expect((await signUp(`other${place}`, link)).status).toBeUndefined()

  // With one place for several clients ann is full, so from here on only a lead can still sign up.
  await shop.backend.service.run(({ store }) =>
    store.Professionals.update('ann', { 'paymentsData.maxActiveClients': 1 }),
  )
  expect((await signUp('leo')).status).toBe('lead')
  // Notes that this visitor began to sign up while the campaign was still active.
  await visitor.call('saveLead', {
    ...{ _email: 'begun@x.test', _name: 'begun', _surname: 'Gil' },
    ...{ _profId: 'ann', _typeLead: 'limit_vacancies', _idLead: '' },
  })
  await ann.call('removeClient', { clientId: idOf('tom') })
  // Ends the campaign. "late" comes by a link that no longer counts and finds no place, while
  // "begun" had started before this change and is still accepted.
  await save(10, { active: false })
  await refused(signUp('late'), 'no-vacancies')
  expect((await signUp('begun')).status).toBe('lead')
  // Only leo and begun. The four false links have left no referral behind.
  expect(records().ReferredClients.count()).toBe(2)
})

test('without a payment account the reward is manual, and only its professional marks it as paid', async () => {
  // The ambassador must be a client of noa herself, so eva won't do here.
  const mgmClient = await shop.backend.service.run((context) =>
    addClient(context, context.store.Professionals.get('noa')!, {
      personalData: { name: 'Kim', surname: 'Ro', email: 'kim@x.test' },
      subscriptionData: {},
      tags: [],
    }),
  )
  const noa = await shop.backend.open('noa')
  await save(10, {}, noa)
  await noa.call('referalCampaigns.leads.activate', (await signUp('leo', { team: 'noa', mgmClient }))._id)
  const ids = records()
    .ReferredClients.find()
    .map(({ _id }) => _id)
  // The same ids are refused to ann, as the referrals belong to noa's team.
  await refused(ann.call('referalCampaigns.rewards.pay', ids), 'not-allowed')
  await noa.call('referalCampaigns.rewards.pay', ids)
  expect(await noa.call('referalCampaigns.embassadors.dashboard', mgmClient)).toMatchObject({
    general: { quelvoPayActivated: false, totalReward: 10, totalRewardUsed: 10 },
    rows: [{ rewardType: 'manual', rewardPaid: true }],
  })

  // Asks anew each time: the type changes with the payment account, although the campaign isn't
  // saved again.
  const typeNow = async () => (await noa.call('referalCampaigns.configuration.get'))?.comission.type
  expect(await typeNow()).toBe('manual')
  await shop.backend.service.run((context) => connectTestAccount(context, 'noa'))
  expect(await typeNow()).toBe('automatic')
})

test('"all" means the leads that the search shows, less the unticked; clients are never deleted as leads', async () => {
  await save(10)
  // The first, leo1, needs no name, as he is the one to be deleted.
  const [, two, three] = [
    await signUp('leo1'),
    await signUp('leo2'),
    await signUp('leo3'),
    await signUp('mia'),
  ]
  await ann.call('referalCampaigns.leads.activateMassive', [three._id], false, 'ann')
  // "LEO" finds leo1 and leo2 among the leads, as leo3 is a client by now. Without the unticked
  // leo2, only leo1 is deleted.
  await ann.call('referalCampaigns.leads.deleteMassive', [], true, 'ann', {
    search: 'LEO',
    excludedLeads: [two._id],
  })
  // In a list, those who aren't leads are passed over silently. The single command below refuses
  // instead.
  await ann.call('referalCampaigns.leads.deleteMassive', [three._id, idOf('tom')], false, 'ann')
  await refused(ann.call('referalCampaigns.leads.delete', three._id), 'no-longer-a-lead')

  const names = async (only?: 'lead') => {
    const { clientsPaginated } = await ann.call(
      'referalCampaigns.clients.list',
      0,
      20,
      { 'client.name': -1 },
      '',
      only,
    )
    return clientsPaginated.map(({ name }) => name)
  }
  expect(await names()).toEqual(['mia Gil', 'leo3 Gil', 'leo2 Gil'])
  expect(await names('lead')).toEqual(['mia Gil', 'leo2 Gil'])
  // All four sign-ups still count, also the deleted leo1.
  expect(await ann.call('referalCampaigns.campaign.indicators')).toMatchObject({
    totalLeads: 4,
    totalLeadsDeleted: 1,
  })
})

test('"all" is refused when somebody has signed up since the leads were counted', async () => {
  await save(10)
  await signUp('leo')
  await signUp('unseen')
  // The professional has seen one lead, but there are two. Only the count that fits lets the
  // command run, and it answers how many were deleted.
  await refused(
    ann.call('referalCampaigns.leads.deleteMassive', [], true, 'ann', { count: 1 }),
    'leads-changed',
  )
  expect(await ann.call('referalCampaigns.leads.deleteMassive', [], true, 'ann', { count: 2 })).toBe(2)
})

test('nobody earns a reward for himself, nor a second one for the same person', async () => {
  await save(10)
  await shop.backend.service.run(({ store }) =>
    store.Clients.update(idOf('eva'), { 'personalData.email': 'evita@x.test' }),
  )
  await activate('evita+again')
  // Leo was deleted as a mere lead, which doesn't count as having been a client, so his next
  // sign-up earns the reward. After that he is deleted as a client, and his third sign-up earns
  // none.
  await ann.call('referalCampaigns.leads.delete', (await signUp('leo'))._id)
  await activate('leo')
  const leo = records().Clients.findOne({ 'personalData.name': 'leo' })!
  await ann.call('removeClient', { clientId: leo._id })
  await activate('leo')
  expect((await evasRewards()).rows).toMatchObject([{ fullname: 'leo Gil' }])
})

test('a reward rests after a change of currency, and those in the former one stand beside the others', async () => {
  await save(10)
  await activate('leo')
  // The campaign's amount was set in euros, so nothing is offered until it is saved again. That is
  // why ben brings no second row.
  await ann.call('saveCurrencyType', { selectedCurrency: 'gbp' })
  const eva = await shop.backend.open('eva')
  expect(await eva.call('referalCampaigns.campaign.forClient', 'ann')).toMatchObject({ hasReward: false })
  await activate('ben')
  expect((await evasRewards()).rows).toHaveLength(1)
  await save(10)
  await activate('mia')
  const { general, rows } = await evasRewards()
  // Sorting by character code puts "£" before "€". The total of 10 is the reward in pounds alone.
  expect([general.totalReward, ...rows.map(({ reward }) => reward).sort()]).toEqual([10, '10.00£', '10.00€'])
  expect(general.formerRewards).toEqual([{ amount: 10, currency: 'eur' }])
})

// Those that move the clock come last: sign-ups are counted across backends, by their times.
test('an automatic reward is earned once, and given back from the next payments as far as they reach', async () => {
  await save(45)
  // Paid before the reward is earned, so nothing is refunded from this payment, only from later
  // ones.
  await shop.buy('eva', 'Silver')
  await shop.backend.moveClock({ days: 1 })
  const leo = await signUp('leo')
  await ann.call('referalCampaigns.leads.activate', leo._id)
  // Neither the lower reward nor the second activation changes anything: the referral is no longer
  // open, and the 45 stay.
  await save(5)
  await ann.call('referalCampaigns.leads.activate', leo._id)
  const { rows } = await evasRewards()
  expect(rows).toMatchObject([
    { fullname: 'leo Gil', reward: '45.00€', rewardType: 'automatic', rewardPaid: false },
  ])
  await refused(ann.call('referalCampaigns.rewards.pay', [rows[0]!.id]), 'not-allowed')

  // Brings eva's next payment, which covers 30 of the 45, so the reward stays open with 15 to go.
  await shop.backend.moveClock({ days: 31 })
  expect(await evasRewards()).toMatchObject({
    general: { totalRewardUsed: 30 },
    rows: [{ rewardPaid: false }],
  })
  // A declined payment refunds nothing. There are just two credit notes at the end, over 3000 and
  // 1500 cents, which make up the 45.
  await shop.buy('eva', 'Check', 'pm_test_declined')
  await shop.buy('eva', 'Check')
  await shop.backend.moveClock({ days: 31 })
  expect(await evasRewards()).toMatchObject({
    general: { totalRewardUsed: 45 },
    rows: [{ rewardPaid: true }],
  })
  const refunds = shop.backend.service.hidden['payments.creditNotes'].find()
  expect(refunds.map(({ amount }) => amount)).toEqual([3000, 1500])
})

test('figures count in the months of the professional’s zone, and outlive a deleted client', async () => {
  // Three o'clock on the first of the month in UTC is still the evening before in Mexico City.
  const nextMonth = clockIn('UTC', new Date()).add(1, 'month').startOf('month')
  await save(10)
  // In Mexico City it is still the month before.
  await shop.backend.moveClock(nextMonth.hour(3).toDate())
  await activate('leo')
  await shop.backend.moveClock({ days: 1 })
  const leo = records().Clients.findOne({ 'personalData.name': 'leo' })!
  await shop.buy(leo.userId!, 'Check')
  // Tom came without a link, so his payment must not show in the figures.
  await shop.buy('tom', 'Check')
  await ann.call('removeClient', { clientId: leo._id })

  // `Object.values` compares by position, so the order of the fields in the answer matters here.
  const of = async (period: 'general' | 'currentMonth' | 'lastMonth') =>
    Object.values(await ann.call('referalCampaigns.campaign.indicators', period))
  // Sign-up and activation fall into the last month and the payment of 20 into the current one.
  // The general figures hold both.
  expect([await of('general'), await of('lastMonth'), await of('currentMonth')]).toEqual([
    [1, 0, 1, 20, 0],
    [1, 0, 1, 0, 0],
    [0, 0, 0, 20, 0],
  ])
  // The name of the deleted leo comes from `RemovedClients`.
  expect((await evasRewards()).rows).toMatchObject([{ fullname: 'leo Gil' }])
})
