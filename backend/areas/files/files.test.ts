/*
 * Tests files from the upload to the download. A test backend and a real HTTP server share one
 * temporary folder, and the helpers send bytes in resumable pieces, store them as a record and
 * fetch them with a cookie. The name of an account serves as its token. The tests share the
 * backend with its records and clock, so whatever one stores or moves is still there for the next.
 * Some reach into the folder themselves, to age, cut or look for files.
 */
import { existsSync, mkdtempSync, rmSync, statSync, truncateSync, utimesSync } from 'node:fs'
import { open, type FileHandle } from 'node:fs/promises'
import { createServer, request, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { performance } from 'node:perf_hooks'
import sharp from 'sharp'
import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import { fileAddress, type FileCollection, type FileMeta } from '@/records'
import { DOCUMENT_LIMITS } from '@/records/forms'
import type { Context } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend, until, type TestPage } from '@backend/testing'
import { filesHandler } from '.'
import { FileFolder } from './folder'
import { Turns } from './turns'

const folder = mkdtempSync(join(tmpdir(), 'files-'))
let backend: Awaited<ReturnType<typeof startTestBackend>>
let http: Server
let root: string
/**
 * Signed-in pages by account name, filled before the first test runs.
 */
const pages: Record<string, TestPage> = {}

/** Coach leads a team with Trainer and the clients Eva (assigned to Trainer) and Tom; Rival leads another. */
function fill(context: Context): void {
  addStaff(context, 'coach')
  addStaff(context, 'trainer', { leader: 'coach' })
  addStaff(context, 'rival')
  const client = (_id: string, collaboratorId: string[]) => {
    addClientOf(context, 'coach', _id, { collaboratorId })
  }
  client('eva', ['trainer'])
  client('tom', [])
}

beforeAll(async () => {
  backend = await startTestBackend(fill, { settings: { dataDir: folder } })
  // The handler gets the same folder as the backend, so that `storeFile` finds what was uploaded
  // over HTTP.
  const handle = filesHandler(backend.service, folder)
  http = createServer((request, response) => void handle(request, response))
  // Port 0 lets the system choose a free port, so the address is known only once the server
  // listens.
  await new Promise<void>((resolve) => http.listen(0, 'localhost', resolve))
  root = `http://localhost:${(http.address() as AddressInfo).port}`
  for (const name of ['coach', 'trainer', 'rival', 'eva', 'tom']) pages[name] = await backend.open(name)
})

afterAll(async () => {
  // The backend stops before the folder is removed, since its data lies there.
  await backend.stop()
  http.close()
  rmSync(folder, { recursive: true })
})

/**
 * The given headers come last, so a test can replace the common ones.
 */
function piece(method: string, token: string, url: string, headers: object, body?: Uint8Array<ArrayBuffer>) {
  return fetch(root + url, {
    method,
    headers: { 'tus-resumable': '1.0.0', authorization: `Bearer ${token}`, ...headers },
    body,
  })
}

/** Sends the bytes in two pieces, asking in between how much has arrived. */
async function send(who: string, bytes: Uint8Array<ArrayBuffer>): Promise<string> {
  const begun = await piece('POST', who, '/upload', { 'upload-length': bytes.length })
  const url = begun.headers.get('location')!
  let offset = 0
  // These are the ends of the two pieces: 5 bytes would go as 0 to 2 and 2 to 5.
  for (const end of [Math.floor(bytes.length / 2), bytes.length]) {
    const headers = { 'upload-offset': offset, 'content-type': 'application/offset+octet-stream' }
    await piece('PATCH', who, url, headers, bytes.subarray(offset, end))
    const { headers: answer } = await piece('HEAD', who, url, {})
    // The offset that the server reports is both checked and used as the start of the next piece.
    expect((offset = Number(answer.get('upload-offset')))).toBe(end)
  }
  // The last part of the address is the upload's id, which also becomes the id of the record.
  return url.split('/').at(-1)!
}

async function store(
  who: string,
  bytes: Uint8Array<ArrayBuffer>,
  name: string,
  meta: FileMeta,
  collection: FileCollection = 'Images',
) {
  return pages[who]!.call('storeFile', collection, await send(who, bytes), name, meta)
}

/** Asks as the browser of somebody who is signed in, or of nobody. */
async function get(who: string | undefined, url: string, headers: Record<string, string> = {}) {
  // Without a name the token is the text `undefined`, which belongs to no account. A cookie must
  // be set even then, because it is read below without a check.
  const access = await fetch(`${root}/cdn/storage/access`, {
    method: 'POST',
    headers: { authorization: `Bearer ${who}` },
  })
  // Keeps the cookie's name and value and drops its attributes, which a browser doesn't send back.
  const cookie = access.headers.get('set-cookie')!.split(';')[0]!
  return fetch(root + url, { headers: { ...headers, cookie } })
}

const bytesOf = (text: string) => new Uint8Array(Buffer.from(text))
/**
 * Resolves in both cases, so a refusal that fails to come shows up as `stored` in the comparison.
 */
const reasonOf = (call: Promise<unknown>) =>
  call.then(
    () => 'stored',
    (error: { reason: string }) => error.reason,
  )

/**
 * Behind a comment with `ftypavif` from its fifth byte on, this carries the signature of an AVIF
 * picture while it is still SVG.
 */
const drawing = '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9" />'

/** A photo that is stored on its side, as phones do, with the note to turn it. */
const phonePhoto = async () =>
  new Uint8Array(
    await sharp({ create: { width: 60, height: 40, channels: 3, background: 'teal' } })
      .withExif({ IFD0: { Artist: 'secret place' } })
      .withMetadata({ orientation: 6 })
      .jpeg()
      .toBuffer(),
  )

it('turns photos upright and shows the cleaned version outside the team', async () => {
  // The photo is stored 60 wide and 40 high with a note to turn it by a quarter, so upright
  // versions measure 40 by 60.
  const { _id } = await store('coach', await phonePhoto(), 'me.jpg', { type: 'profilePhoto' })
  for (const version of ['bigSize', 'thumbnail'] as const) {
    const answer = await get(undefined, fileAddress('Images', _id, version))
    expect(answer.headers.get('content-type')).toBe('image/webp')
    expect(await sharp(Buffer.from(await answer.arrayBuffer())).metadata()).toMatchObject({
      width: 40,
      height: 60,
    })
  }
  // Looks for the text from the photo's EXIF data. Everybody may see this photo, but outside the
  // team a request for the original is answered with the big version, which has lost that text.
  const original = async (who?: string) =>
    Buffer.from(await (await get(who, fileAddress('Images', _id))).arrayBuffer()).includes('secret place')
  expect(await original('trainer')).toBe(true)
  expect([await original('eva'), await original()]).toEqual([false, false])
})

it('lets small pictures move, and makes a still one of what would take too long', async () => {
  const moving = (pages: number, side: number) => {
    // Neighbouring frames get different greys (0, 70, 140, 210, 24 and so on), so that none can be
    // merged with the one before it.
    const frames = Array.from({ length: pages }, (_, i) => Buffer.alloc(side * side * 3, (i * 70) % 256))
    // The frames lie below each other in one tall picture, which `pageHeight` divides: 3 frames of
    // 40 make a height of 120.
    const raw = { width: side, height: side * pages, channels: 3, pageHeight: side } as const
    return sharp(Buffer.concat(frames), { raw }).gif({ effort: 1 }).toBuffer()
  }
  // The second picture has too many frames, though they hold only 320 × 16 = 5120 pixels. The
  // third has few frames but 12.8 million pixels. A still picture has no `pages` in its metadata,
  // hence undefined.
  for (const [pages, side, moves] of [
    [3, 40, 3],
    [320, 4, undefined],
    [20, 800, undefined],
  ] as const) {
    const gif = new Uint8Array(await moving(pages, side))
    const { _id } = await store('coach', gif, 'a.gif', { type: 'liveSession' })
    const shown = await get('coach', fileAddress('Images', _id, 'bigSize'))
    const { pages: left } = await sharp(Buffer.from(await shown.arrayBuffer())).metadata()
    expect([pages, left]).toEqual([pages, moves])
  }
})

it('works on the pictures of all accounts in turn', async () => {
  const turns = new Turns()
  const done: string[] = []
  const work = (who: string) => turns.take(who, async () => void done.push(who))
  await Promise.all(['eva', 'eva', 'eva', 'tom', 'ann', 'tom'].map(work))
  // After the first piece come rounds with one piece for each account that still waits: eva, tom,
  // ann, then eva, tom. Tom doesn't have to wait for all three of eva's.
  expect(done).toEqual(['eva', 'eva', 'tom', 'ann', 'eva', 'tom'])
})

it('shows a file only to those who may see what it belongs to', async () => {
  const photo = await phonePhoto()
  const everybody = ['coach', 'trainer', 'eva', 'tom', 'rival', undefined]
  // Trainer isn't assigned to Tom and so doesn't see his photo. Eva doesn't see the file of a note
  // about her, although it names her as the client.
  const cases: [by: string, meta: FileMeta, seenBy: (string | undefined)[]][] = [
    ['coach', { type: 'logo' }, everybody],
    ['tom', { type: 'profilePhoto', clientId: 'tom' }, ['coach', 'tom']],
    ['eva', { type: 'bodyPhoto', clientId: 'eva' }, ['coach', 'trainer', 'eva']],
    ['trainer', { type: 'noteFileClient', clientId: 'eva' }, ['coach', 'trainer']],
    ['trainer', { type: 'liveSession' }, ['coach', 'trainer', 'eva', 'tom']],
  ]
  for (const [by, meta, seenBy] of cases) {
    const { _id } = await store(by, photo, 'a.jpg', meta)
    for (const who of everybody) {
      const { status, headers } = await get(who, fileAddress('Images', _id, 'thumbnail'))
      // The type and the name stand on both sides so that a failure tells which case it was.
      expect([meta.type, who, status]).toEqual([meta.type, who, seenBy.includes(who) ? 200 : 404])
      // The answer must not give away the name of a file that the caller may not see.
      if (status === 404) expect(headers.get('content-disposition')).toBeNull()
      if (!who) continue
      // The list of records has to follow the same rule as the download. The unknown id is left
      // out without an error, so the count is 1 or 0.
      const records = await pages[who]!.call('images.getByIds', [_id, 'gone'])
      expect([meta.type, who, records.length]).toEqual([meta.type, who, seenBy.includes(who) ? 1 : 0])
    }
  }
})

it('has whatever concerns one person asked for again, since a right may have ended', async () => {
  const photo = await phonePhoto()
  const caching = async (meta: FileMeta) => {
    const { _id } = await store('coach', photo, 'a.jpg', meta)
    return (await get('coach', fileAddress('Images', _id))).headers.get('cache-control')
  }
  expect(await caching({ type: 'bodyPhoto', clientId: 'eva' })).toBe('private, no-cache')
  // A logo's metadata names no client, conversation, group or sender, so a browser may keep it for
  // good.
  expect(await caching({ type: 'logo' })).toContain('immutable')
})

it('keeps the files of a private note as private as the note', async () => {
  const meta: FileMeta = { type: 'noteFileClient', clientId: 'eva' }
  const { _id } = await store('trainer', bytesOf('secret'), 'a.txt', meta)
  const look = async () => (await get('coach', fileAddress('Images', _id))).status
  expect(await look()).toBe(200)
  // Until a note lists the file, the leader sees it like other files about his client. This note
  // belongs to the trainer and isn't public, which closes the file to the leader as well.
  await backend.service.run(({ store, now: createdAt }) => {
    const note = { clientId: 'eva', owner: 'trainer', note: '', createdAt, updatedAt: createdAt }
    store.Notes.insert({ ...note, public: false, files: [_id] })
  })
  expect(await look()).toBe(404)
})

it('refuses what is too large, not what it claims to be, or not for the sender to give', async () => {
  const photo = await phonePhoto()
  // One byte more than 10 MiB, beginning with a real photo, so that size is the only reason to
  // refuse it.
  const large = new Uint8Array(10 * 1024 * 1024 + 1)
  large.set(photo)
  // The 30 bytes cut from the photo begin like a JPEG but can't be drawn. They reach the second
  // check in `storeFile`, as an unknown type, which a session picture may not have.
  const refusals: [
    by: string,
    bytes: Uint8Array<ArrayBuffer>,
    name: string,
    meta: FileMeta,
    reason: string,
  ][] = [
    ['coach', large, 'a.jpg', { type: 'liveSession' }, 'file-too-large'],
    ['coach', bytesOf('only text'), 'a.jpg', { type: 'liveSession' }, 'not-a-picture'],
    ['coach', photo.subarray(0, 30), 'a.jpg', { type: 'liveSession' }, 'not-a-picture'],
    // If it were drawn, an SVG file could include other people's pictures.
    ['coach', bytesOf(`<!--ftypavif   -->${drawing}`), 'a.avif', { type: 'liveSession' }, 'not-a-picture'],
    ['coach', photo, 'a.jpg', { type: 'unheardOf' as 'logo' }, 'invalid-argument'],
    ['rival', photo, 'a.jpg', { type: 'bodyPhoto', clientId: 'eva' }, 'not-allowed'],
    ['eva', photo, 'a.jpg', { type: 'noteFileClient', clientId: 'eva' }, 'not-allowed'],
    ['eva', photo, 'a.jpg', { type: 'logo' }, 'not-allowed'],
  ]
  for (const [by, bytes, name, meta, reason] of refusals) {
    expect(await reasonOf(store(by, bytes, name, meta))).toBe(reason)
  }
  // Eva sends a voice note that names the coach as its speaker.
  const spokenByAnother = store('eva', bytesOf('RIFF'), 'a.wav', { from: 'coach', to: 'eva' }, 'VoiceNotes')
  expect(await reasonOf(spokenByAnother)).toBe('not-allowed')
  // One upload of the coach serves three checks: a rival can neither ask about it nor store it,
  // and even the coach can't read it back from the upload address.
  const upload = await send('coach', photo)
  expect((await piece('HEAD', 'rival', `/upload/${upload}`, {})).status).toBe(404)
  expect((await piece('GET', 'coach', `/upload/${upload}`, {})).status).toBe(404)
  expect(await reasonOf(pages.rival!.call('storeFile', 'Images', upload, 'a.jpg', { type: 'logo' }))).toBe(
    'not-allowed',
  )
  expect((await piece('POST', 'nobody', '/upload', { 'upload-length': 5 })).status).toBe(401)
  // The announced length is enough for a refusal, before a single byte of the file is sent.
  expect((await piece('POST', 'coach', '/upload', { 'upload-length': 60 * 1024 * 1024 })).status).toBe(413)
})

it('takes nothing from a deleted account, whose login still lasts', async () => {
  // The token is still accepted but leads to an id without an account, as it would after a
  // deletion.
  const userOfToken = vi.spyOn(backend.service, 'userOfToken').mockReturnValue('deleted')
  expect((await piece('POST', 'eva', '/upload', { 'upload-length': 5 })).status).toBe(401)
  userOfToken.mockRestore()
})

it('lets a browser without a cookie have one document for some minutes, by a ticket', async () => {
  const upload = async () => (await store('coach', bytesOf('Plan'), 'plan.txt', {}, 'Documents'))._id
  const [id, other] = [await upload(), await upload()]
  const status = async (address: string) => (await get(undefined, address)).status
  const address = await pages.coach!.call('documentAddress', id)
  expect(await status(address)).toBe(200)
  // The ticket holds for one document: with the other id put in, it must fail although that
  // document exists.
  expect(await status(address.replaceAll(id, other))).toBe(404)
  // A 9 in front moves the end of the ticket far into the future, so this fails only if the time
  // is protected too.
  expect(await status(address.replace('until=', 'until=9'))).toBe(404)
  await expect(pages.rival!.call('documentAddress', id)).rejects.toMatchObject({ reason: 'not-found' })
  // After six minutes on the backend's clock the unchanged address has expired.
  await backend.moveClock({ minutes: 6 })
  expect(await status(address)).toBe(404)
})

it('takes a document’s description at its full length', async () => {
  const meta = { name: 'Plan', description: 'a'.repeat(DOCUMENT_LIMITS.description), visibleAllClients: true }
  await store('coach', bytesOf('Plan'), 'plan.txt', meta, 'Documents')
})

it('hands out pages as downloads, and sound in the parts that a player asks for', async () => {
  // The name has a space, quotes and a letter outside ASCII, which could break a header if they
  // weren't encoded.
  const page = await store('coach', bytesOf('<script>alert(1)</script>'), 'Plan "ñ".html', {}, 'Documents')
  const { headers } = await get('coach', fileAddress('Documents', page._id))
  expect(headers.get('content-disposition')).toBe("attachment; filename*=UTF-8''Plan%20%22%C3%B1%22.html")
  expect(headers.get('content-type')).toBe('application/octet-stream')
  expect(headers.get('x-content-type-options')).toBe('nosniff')

  const note = await store(
    'coach',
    bytesOf('RIFF0000WAVEsound'),
    'a.wav',
    { from: 'coach', to: 'eva' },
    'VoiceNotes',
  )
  // The note has 17 bytes, with `sound` at 12 to 16. So `12-99` is cut at the end, `-2` means the
  // last two bytes, and `17-` begins just behind the file, which gives 416.
  const cases: [range: string, status: number, text: string][] = [
    ['bytes=12-', 206, 'sound'],
    ['bytes=0-3', 206, 'RIFF'],
    ['bytes=-2', 206, 'nd'],
    ['bytes=12-99', 206, 'sound'],
    ['bytes=0-', 206, 'RIFF0000WAVEsound'],
    ['bytes=17-', 416, ''],
  ]
  for (const [range, status, text] of cases) {
    const answer = await get('eva', fileAddress('VoiceNotes', note._id), { range })
    expect([range, answer.status, await answer.text()]).toEqual([range, status, text])
  }
})

it('answers an upload when the disk has all of it', async () => {
  const upload = await send('coach', await phonePhoto())
  // Opened only to get at the prototype of file handles, on which `sync` is replaced below.
  const file = await open(folder)
  await file.close()
  const waiting: (() => void)[] = []
  const sync = vi.spyOn(Object.getPrototypeOf(file) as FileHandle, 'sync')
  // Each flush now hangs until the test resolves it, so the test decides when the disk has the
  // data.
  sync.mockImplementation(() => new Promise((resolve) => waiting.push(resolve)))
  let isAnswered = false
  const answer = pages.coach!.call('storeFile', 'Images', upload, 'a.jpg', { type: 'logo' })
  void answer.then(() => (isAnswered = true))
  // The picture, its note and its two versions; the folder, which has their names, comes last.
  for (const count of [4, 1]) {
    await until(() => waiting.length === count)
    // A whole call to the backend gives an answer that came too early the time to arrive before
    // the check.
    await reasonOf(pages.coach!.call('images.getByIds', []))
    expect(isAnswered).toBe(false)
    // Emptying the list lets the next round count only the flushes that begin after these.
    waiting.splice(0).forEach((done) => done())
  }
  await answer
  sync.mockRestore()
})

it('lets an upload go on after the connection was lost, and rests until the old piece has ended', async () => {
  const bytes = await phonePhoto()
  const half = Math.floor(bytes.length / 2)
  const begin = async () =>
    (await piece('POST', 'coach', '/upload', { 'upload-length': bytes.length })).headers.get('location')!
  const arrived = async (url: string) =>
    Number((await piece('HEAD', 'coach', url, {})).headers.get('upload-offset'))
  /** Announces all that follows, but leaves the request open after some of it. */
  const sendSome = (url: string, from: number, to: number) => {
    const headers = {
      'tus-resumable': '1.0.0',
      authorization: 'Bearer coach',
      'upload-offset': from,
      'content-type': 'application/offset+octet-stream',
      'content-length': bytes.length - from,
    }
    // The server may cut this request off, so its error is expected and ignored.
    const sent = request(root + url, { method: 'PATCH', headers }).on('error', () => {})
    sent.write(bytes.subarray(from, to))
    return sent
  }
  // Both uploads have a piece that hangs halfway. The first is only asked about, while the second
  // is also continued.
  const [asked, continued] = [await begin(), await begin()]
  for (const url of [asked, continued]) {
    sendSome(url, 0, half)
    const path = new FileFolder(folder).pathOf(url.split('/').at(-1)!)
    // Waits until the first half is on disk, so that the offsets asked for later are certain.
    await until(() => statSync(path).size === half)
  }

  // Measured from here on to show that waiting for an old piece to end doesn't keep the event loop
  // busy.
  const before = performance.eventLoopUtilization()
  // Holds back the last byte, so this piece is still open when the next question about the upload
  // comes.
  const rest = sendSome(continued, half, bytes.length - 1)
  const answer = arrived(asked)
  // By the time this is answered, the rest waits for its turn. The next question asks it to end, but it still gets the
  // time to arrive.
  await piece('HEAD', 'coach', '/upload/unknown', {})
  const next = arrived(continued)
  expect(await answer).toBe(half)
  expect(performance.eventLoopUtilization(before).utilization).toBeLessThan(0.5)
  await new Promise((resolve) => setTimeout(resolve, 100))
  // The last byte arrives 100 ms later and must still count: the offset at the end is the full
  // length.
  rest.end(bytes.subarray(-1))
  await next
  expect(await arrived(continued)).toBe(bytes.length)
})

it('says of a file that was emptied or cut that it is missing', async () => {
  // Keeps the expected complaints out of the output and records them for the comparison below.
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {})
  const { _id } = await store('coach', await phonePhoto(), 'a.jpg', { type: 'logo' })
  const files = new FileFolder(folder)
  const versions = ['original', 'bigSize', 'thumbnail'] as const
  const look = () =>
    Promise.all(versions.map(async (one) => (await get('coach', fileAddress('Images', _id, one))).status))
  expect(await look()).toEqual([200, 200, 200])
  // Covers both kinds of damage: the thumbnail is emptied, the other two keep their first 50
  // bytes.
  for (const one of versions) truncateSync(files.pathOf(_id, one), one === 'thumbnail' ? 0 : 50)
  expect(await look()).toEqual([404, 404, 404])
  // Looking again must add no complaint: three are expected, one for each version, although the
  // damaged files were asked for twice.
  await look()
  expect(complaint.mock.calls.map(([said]) => /\w+(\.\w+)? is missing/.exec(said)?.[0]).toSorted()).toEqual(
    ['', '.bigSize', '.thumbnail'].map((version) => `${_id}${version} is missing`),
  )
  complaint.mockRestore()
})

it('keeps a cover that left the gallery, and brands only with own pictures', async () => {
  const photo = await phonePhoto()
  const cover = await store('coach', photo, 'a.jpg', { type: 'liveSession' })
  // The trainer is in the same team, but the cover isn't his to take away.
  expect(await reasonOf(pages.trainer!.call('updatePreviewImage', cover._id))).toBe('not-allowed')
  await pages.coach!.subscribe('liveSessionImages')
  expect(pages.coach!.records.Images.get(cover._id)).toBeDefined()
  await pages.coach!.call('updatePreviewImage', cover._id)
  // The picture leaves the published list, yet its thumbnail is still served below.
  expect(pages.coach!.records.Images.get(cover._id)).toBeUndefined()
  expect((await get('coach', fileAddress('Images', cover._id, 'thumbnail'))).status).toBe(200)

  const logo = await store('coach', photo, 'a.jpg', { type: 'logo' })
  // The rival fails in two ways: with a logo that isn't his for his own profile, and with his
  // hands on the coach's profile.
  expect(await reasonOf(pages.rival!.call('updateLogoOrImage', 'rival', undefined, logo._id))).toBe(
    'not-allowed',
  )
  expect(await reasonOf(pages.rival!.call('updateLogoOrImage', 'coach', undefined, logo._id))).toBe(
    'not-allowed',
  )
  await pages.coach!.call('updateLogoOrImage', 'coach', undefined, logo._id)
  // The exact comparison also shows that no photo was written, since none was given.
  expect(backend.service.records.Professionals.get('coach')!.personalData.images).toEqual({
    logoId: logo._id,
  })
})

it('says so when the disk is full before the smaller versions are written', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const full = Object.assign(new Error('full'), { code: 'ENOSPC' })
  // Replaced on the prototype, because the backend has a folder object of its own that the test
  // can't reach.
  const flush = vi.spyOn(FileFolder.prototype, 'flush').mockRejectedValue(full)
  expect(await reasonOf(store('coach', await phonePhoto(), 'a.jpg', { type: 'logo' }))).toBe('disk-full')
  flush.mockRestore()
})

it('puts aside for weeks what no record names, and takes it back with its record', async () => {
  const photo = await phonePhoto()
  const { _id: kept } = await store('coach', photo, 'a.jpg', { type: 'logo' })
  // Neither upload has a record. One will be aged and count as given up, while the other stays
  // fresh, as if it were about to be stored.
  const [givenUp, underWay] = [await send('coach', photo), await send('coach', photo)]
  const files = new FileFolder(folder)
  const age = (path: string, days: number) => {
    // File times are given in seconds, so the milliseconds are divided first.
    const then = Date.now() / 1000 - days * 24 * 60 * 60
    utimesSync(path, then, then)
  }
  const there = () => [kept, givenUp, underWay].map((id) => existsSync(files.pathOf(id)))
  const isStored = (id: string) => backend.service.records.Images.get(id) !== undefined
  // The stored file is just as old as the abandoned one, so only its record can save it.
  for (const id of [kept, givenUp]) age(files.pathOf(id), 40)
  await files.tidy(isStored)
  expect(there()).toEqual([true, false, true])
  // Claims that every id has a record, as after records were restored, which brings the file back
  // from where it was put aside.
  await files.tidy(() => true)
  expect(there()).toEqual([true, true, true])

  age(files.pathOf(givenUp), 40)
  await files.tidy(isStored)
  // Ages the file once more in its new place, since the time it spends there is counted
  // separately.
  age(join(folder, 'files-put-aside', givenUp), 40)
  // While the clock is in doubt nothing may be deleted for its age, so the same file survives this
  // run and goes in the next.
  const isClockDoubted = true
  await files.tidy(isStored, isClockDoubted)
  expect(existsSync(join(folder, 'files-put-aside', givenUp))).toBe(true)
  await files.tidy(isStored)
  // Even with a record the file can't come back now, which proves that it was deleted and not just
  // moved.
  await files.tidy(() => true)
  expect(there()).toEqual([true, false, true])
})

it('takes only so much from one account in a day, finished or not', async () => {
  // Only announces 45 MiB and sends nothing, as the announced size alone has to count.
  const begin = async (who: string) =>
    (await piece('POST', who, '/upload', { 'upload-length': 45 * 1024 * 1024 })).status
  // A new day keeps what earlier tests uploaded out of the sum.
  await backend.moveClock({ days: 1 })
  // Five uploads make 225 MiB and are accepted. A sixth would make 270 MiB and is refused, while
  // Eva's own allowance is untouched.
  for (let i = 0; i < 5; i++) expect(await begin('tom')).toBe(201)
  expect([await begin('tom'), await begin('eva')]).toEqual([429, 201])
  await backend.moveClock({ days: 1 })
  expect(await begin('tom')).toBe(201)
})
