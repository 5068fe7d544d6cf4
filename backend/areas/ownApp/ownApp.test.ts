/*
 * Runs the app methods as a signed-in professional and the account commands directly against the
 * service, then checks the stored record, the answers and the mails. Each test gets a new backend
 * with two professionals, ann and rob, and four files, so nothing carries over between tests. The
 * order of the steps inside a test matters, because each one builds on the state that the last has
 * left.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import type { ImageKind } from '@/records'
import { appStatusOf, sentBrandOf, welcomeOf, type AppChanges } from '@/records/ownApp'
import { runCommand } from '@backend/commands'
import { addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let ann: TestPage

beforeEach(async () => {
  backend = await startTestBackend((context) => {
    // The owner is also the team, and the kind goes into `meta.type`. The refusals below depend on
    // owner, kind and MIME type.
    const file = (_id: string, owner: string, type: ImageKind, mime = 'image/png') =>
      context.store.Images.insert({
        ...{ _id, name: 'a', extension: '', mime, size: 1 },
        ...{ owner, team: owner, meta: { type, createdAt: context.now } },
      })
    addStaff(context, 'ann')
    addStaff(context, 'rob')
    context.store.Professionals.update('ann', { 'personalData.subdomain': 'ann' })
    file('icon', 'ann', 'customAppIcon')
    file('foreign', 'rob', 'customAppIcon')
    file('video', 'ann', 'customAppVideo', 'video/mp4')
    // Right owner and right kind, but the MIME type stays `image/png`, so only the check for
    // `video/` can refuse it.
    file('still', 'ann', 'customAppVideo')
  })
  ann = await backend.open('ann')
})
afterEach(() => backend.stop())

const email = { title: 'Welcome, [client_name]', content: 'Glad to have you.' }
/**
 * A function, so that each check reads the record after the latest call.
 */
const stored = () => backend.service.records.Professionals.get('ann')!
const send = (info: AppChanges) => ann.call('setProfessionalCustomAppAddon', { info, type: 'all' })
const command = (name: string, ...more: string[]) =>
  runCommand(backend.service, ['account', name, 'ann@x.test', ...more])

test('what is sent waits until it is activated, and anew when something of the look is sent again', async () => {
  await expect(command('activate')).rejects.toThrow('sent nothing')
  // One call fills two places: the icon goes to the brand that waits for a build, the video and
  // mail to the welcome, which applies at once.
  await send({ customAppIcon: 'icon', customAppVideo: 'video', email })
  expect(appStatusOf(stored())).toBe('waiting')
  expect(await ann.call('getVideoCustomAppAddon')).toContain('/video/')
  await command('activate')
  expect(appStatusOf(stored())).toBe('active')
  await ann.call('closeAlertCustomAppAddon')
  // A mail alone leaves the brand with nothing to hand in, and `activeAt` is set, so the closed
  // alert stays closed. Handing in here would clear both and bring back `waiting`.
  await send({ email })
  expect(appStatusOf(stored())).toBeUndefined()

  // The colour belongs to the look, so it clears `activeAt` and the status starts again at
  // `waiting`. The video goes in the same call, while the mail from before stays.
  await send({ splashBackgroundColor: '#808080', customAppVideo: 'delete' })
  expect(appStatusOf(stored())).toBe('waiting')
  expect(welcomeOf(stored())).toEqual({ email, updatedAt: expect.any(Date) })
  // The icon from the first call is still there, because a later hand-in writes only the fields
  // that it was given.
  expect((await ann.call('getImagesCustomAppAddon')).iconPreview).toContain('/icon/')
})

// In order: a file of another professional, an icon given as splash screen, a picture given as
// video, a colour that is none, and a title of only a space.
test.each([
  [{ customAppIcon: 'foreign' }, 'not-allowed'],
  [{ customAppSplash: 'icon' }, 'not-allowed'],
  [{ customAppVideo: 'still' }, 'not-a-video'],
  [{ splashBackgroundColor: 'url(x)' }, 'invalid-argument'],
  [{ email: { title: ' ', content: 'Hi' } }, 'invalid-argument'],
])('%j is refused', (info, reason) => refused(send(info), reason))

test('a published app takes only the welcome, and shows its icon to its own people', async () => {
  await send({ customAppIcon: 'icon' })
  await command('publish', 'https://store.test/details?id=com.ann')
  // Once published, the colour is dropped without an error and only the mail is kept.
  await send({ splashBackgroundColor: '#000000', email })
  expect(sentBrandOf(stored()).splashBackgroundColor).toBeUndefined()
  expect(appStatusOf(stored())).toBe('active')

  expect(await ann.call('getAppIcon', 'com.ann')).toMatchObject({ nameApp: 'ann Smith' })
  expect(await ann.call('getAppIcon', 'com.other')).toBeFalsy()
  // Rob's own professional has no link to the stores, so the package id that works for ann finds
  // nothing for him.
  expect(await (await backend.open('rob')).call('getAppIcon', 'com.ann')).toBeFalsy()
})

test('a draft is kept until an e-mail is sent', async () => {
  const draft = () => stored().preferences.customization?.draftSetting?.email
  await ann.call('saveDraftEmailCustomAppAddon', email)
  // Without a mail or video the welcome isn't touched, and so neither is the draft.
  await send({ customAppIcon: 'icon' })
  expect(draft()).toEqual(email)
  await send({ email })
  expect(draft()).toBeUndefined()
})

test('invited clients get the e-mail that was sent, never the draft; collaborators get neither', async () => {
  await send({ email })
  // Saved after sending, since sending a mail would clear the draft and leave nothing to tell
  // apart.
  await ann.call('saveDraftEmailCustomAppAddon', { title: 'Draft', content: 'Not yet' })
  for (const type of ['client', 'collaborator'] as const)
    await ann.call('addGuest', { _guest: { email: `${type}@x.test`, name: 'Eva', surname: 'Ruiz', type } })
  // Relies on the mails being found in the order of the invitations: client first, then
  // collaborator.
  const [client, collaborator] = backend.service.hidden.Mails.find()
  expect(client).toMatchObject({
    subject: 'Welcome, Eva',
    text: expect.stringContaining('Glad to have you.'),
  })
  expect(client!.text).toContain('/checkout-form/ann')
  expect(collaborator!.subject).toContain('Join ann Smith’s team')
})
