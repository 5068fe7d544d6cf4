/*
 * Tests the public page through calls and subscriptions like those of a browser: what visitors get
 * to see, which pixels and CRM addresses are accepted, where the CRM key goes, and how biographies
 * are put together. Each test starts with a new backend holding two teams, ann and rob, with
 * matching records. This way a test can offer ann something of rob's and expect a refusal.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { blankLanding, FEATURE_LINES, forEachOf, type LandingInfo } from '@/records/publicPage'
import type { Addon } from '@/records/sales'
import { postToPublicHost } from '@backend/outside/crm/publicHosts'
import { addStaff, startTestBackend } from '@backend/testing'
import { refused } from '@backend/testing/refused'

// With spy the real function still runs unless a test queues an answer. The CRM test queues two,
// and the test of hosts needs the real one.
vi.mock('@backend/outside/crm/publicHosts', { spy: true })

let backend: Awaited<ReturnType<typeof startTestBackend>>

beforeEach(async () => {
  backend = await startTestBackend((context) => {
    const { store, now } = context
    addStaff(context, 'ann')
    addStaff(context, 'rob')
    store.Professionals.update('ann', { 'personalData.subdomain': 'ann' })
    // Ids are built from the team: of-ann is ann's addon and by-ann her picture.
    for (const team of ['ann', 'rob']) {
      const offer = { name: 'Check', description: '', price: '40', currency: 'eur' }
      // This message belongs to the inside of the offer and must not turn up on a public page.
      const automations = [{ type: 'iniChat', message: 'the door code' }]
      store.Addons.insert({ _id: `of-${team}`, team, ...offer, automations } as Addon)
      store.Images.insert({
        ...{ _id: `by-${team}`, name: 'a.png', extension: 'png', mime: 'image/png', size: 1 },
        ...{ owner: team, team, meta: { type: 'landingPhoto', createdAt: now } },
      })
      for (const archived of [false, true])
        store.Clients.insert({
          createdAt: now,
          personalData: {
            name: 'Eva',
            surname: 'Ruiz',
            email: `${archived ? 'former' : 'eva'}@${team}.test`,
          },
          subscriptionData: { professionalId: team, archived },
        })
    }
  })
})
afterEach(() => backend.stop())

/**
 * A page with one pricing column and one picture; '' as the picture leaves its slot empty.
 */
function pageWith(offer: string, picture: string): LandingInfo {
  const blank = blankLanding('Hello')
  // Everything in the plan but its id is forged. If the backend believed it, the page would show a
  // price of 1 instead of 40.
  const column = {
    plan: { id: offer, name: 'Forged', description: '', price: 1, currency: 'eur', frecuency: '1' },
    ...{ name: '', description: '', oldPrice: '', recommended: false },
    ...forEachOf(FEATURE_LINES, () => ({ checked: true, description: '' })),
  }
  return {
    ...blank,
    pricing: [column],
    transformations: { ...blank.transformations, transformation2: picture },
  }
}

test('a page shows only own offers and pictures, at the price that is charged, and nothing of their inside', async () => {
  const [ann, visitor] = [await backend.open('ann'), await backend.open()]
  // Each of the two calls has just one foreign part: first rob's offer, then rob's picture.
  await refused(ann.call('updateLandingPage', pageWith('of-rob', ''), 'ann'), 'not-allowed')
  await refused(ann.call('updateLandingPage', pageWith('of-ann', 'by-rob'), 'ann'), 'not-allowed')
  await ann.call('updateLandingPage', pageWith('of-ann', 'by-ann'), 'ann')

  await visitor.subscribe('profesionalExposedLanding', 'ann')
  const { landingInfo } = visitor.records.Professionals.get('ann')!
  // The price '40' is that of the stored addon, and frecuency is '-1' although the editor sent
  // '1'.
  expect(landingInfo).toMatchObject({ pricing: [{ plan: { id: 'of-ann', price: '40', frecuency: '-1' } }] })
  expect(JSON.stringify(landingInfo)).not.toContain('door code')

  const columns = () => visitor.records.Professionals.get('ann')!.landingInfo!.pricing
  await ann.call('daleteAddonProduct', 'of-ann')
  // The change reaches the visitor's subscription some time after the call, so the columns are
  // polled.
  await expect.poll(columns).toEqual([])
  // An editor that was open meanwhile still has it.
  await ann.call('updateLandingPage', pageWith('of-ann', 'by-ann'), 'ann')
  // The deleted offer causes no refusal, but its column is taken out again.
  expect(columns()).toEqual([])
})

test('a picture is public only while it stands on the page', async () => {
  const [ann, rob] = [await backend.open('ann'), await backend.open('rob')]
  // Rob belongs to another team, so he finds ann's picture only while it is public.
  const seen = async () => (await rob.call('images.getByIds', ['by-ann'])).length
  expect(await seen()).toBe(0)
  await ann.call('updateLandingPage', pageWith('of-ann', 'by-ann'), 'ann')
  expect(await seen()).toBe(1)
  // Saving the page with an empty slot is enough to withdraw the picture; the picture itself is
  // not deleted.
  await ann.call('updateLandingPage', pageWith('of-ann', ''), 'ann')
  expect(await seen()).toBe(0)
})

test('pixel ids are numbers, and go one by one', async () => {
  const ann = await backend.open('ann')
  // This text would close a quoted string and run as script if it were put into a page.
  await refused(ann.call('insertPixelFb', "1');alert(1)//"), 'invalid-pixel')
  // The spaces around the id are gone in the stored value below.
  await ann.call('insertPixelAds', ' AW-123456789 ')
  await ann.call('insertPixelFb', '123456789012345')
  await ann.call('deletePixelFb')
  const { personalData } = backend.service.records.Professionals.get('ann')!
  // Deleting one pixel leaves the other alone, and the deleted one is stored as '' rather than
  // removed.
  expect(personalData).toMatchObject({ adsPixel: 'AW-123456789', fbPixel: '' })
})

test('the key of the CRM is kept encrypted, and goes to the CRM alone', async () => {
  const first = await backend.open('ann')
  // Refused in turn for lacking https, for a port above 65535 and for a user name before the host.
  for (const address of ['http://crm.test', 'https://crm.test:99999', 'https://me@crm.test'])
    await refused(first.call('insertActiveCampaign', address, 'the-key'), 'invalid-crm-address')
  await first.call('insertActiveCampaign', 'https://crm.test', 'the-key')
  // After the restart the key can only come from the store, so the sync below also shows that it
  // can still be unsealed.
  await backend.restart()
  const { records, hidden } = backend.service
  // The records, the sealed keys and the kept answers are searched as one text for the plain key.
  const kept = [records.Professionals.find(), hidden.CrmKeys.find(), hidden.KeptAnswers.find()]
  expect(JSON.stringify(kept)).not.toContain('the-key')

  const ann = await backend.open('ann')
  // The first sync is answered with 200 and the second with 403, which ann sees as 'crm-refused'.
  vi.mocked(postToPublicHost).mockResolvedValueOnce(200).mockResolvedValueOnce(403)
  expect(await ann.call('syncActiveCampaign')).toBe(1)
  // Only Eva is sent: the archived client and those of rob stay out. The path is added to the
  // stored address.
  expect(postToPublicHost).toHaveBeenCalledWith(
    new URL('https://crm.test/api/3/import/bulk_import'),
    { 'api-token': 'the-key' },
    { contacts: [{ email: 'eva@ann.test', first_name: 'Eva', last_name: 'Ruiz' }] },
  )
  await refused(ann.call('syncActiveCampaign'), 'crm-refused')

  await ann.call('deleteActiveCampaign')
  expect(hidden.CrmKeys.count()).toBe(0)
})

// Loopback, link-local, private and benchmarking addresses; 0x7f.1 is another spelling of
// 127.0.0.1.
test.each(['localhost', '127.0.0.1', '169.254.169.254', '10.1.2.3', '0x7f.1', '198.18.0.1'])(
  'a CRM at %s is not called',
  async (host) => {
    await expect(postToPublicHost(new URL(`https://${host}`), {}, {})).rejects.toThrow('not a public host')
  },
)

test('biographies are made of the answers that were given, and fit a profile', async () => {
  const visitor = await backend.open()
  // Empty strings are questions left open. Only a first name and a vertical are there to build on,
  // which is enough for one text.
  const few = {
    ...{
      firstName: 'Ann',
      lastName: '',
      email: 'ann@x.test',
      phone: '600',
      vertical: 'Yoga',
      businessName: '',
    },
    ...{ ageYourBusiness: '', businessTarget: '', businessObjective: '', where: '', ig: '' },
  }
  expect(await visitor.call('generateBiographies', few)).toEqual(['Ann | Yoga\n👇 Start today'])

  const more = { businessTarget: 'runners', businessObjective: 'stay supple', ageYourBusiness: '1' }
  // A place of 150 characters would fill a whole profile text by itself, so it puts the limit to
  // the test.
  const all = await visitor.call('generateBiographies', {
    ...few,
    ...more,
    where: 'x'.repeat(150),
    ig: '@ann',
  })
  expect(all).toHaveLength(4)
  // An age of '1' must give the singular, '1 year of'.
  for (const part of ['I help runners stay supple', '1 year of', ': @ann']) expect(all.join()).toContain(part)
  expect(Math.max(...all.map(({ length }) => length))).toBeLessThanOrEqual(150)
})
