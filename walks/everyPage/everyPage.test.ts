import { cpSync, mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, beforeAll, test } from 'vitest'
import { sections, type Group, type Page } from '@/shell/pages/routes'
import { readSettings } from '@backend/settings'
import { openService } from '@backend/start'
import { Application } from '../application'
import { addressOf } from './addresses'
import { startTour, type Tour } from './tour'

/** The accounts that open the pages of each group. `new` is a professional whose account is still empty. */
const people: Record<Group, string[]> = {
  exposed: ['visitor', 'coach', 'eva'],
  signedIn: ['coach', 'trainer', 'new', 'eva'],
  staff: ['coach', 'trainer', 'new'],
  professional: ['coach', 'new'],
  client: ['eva'],
}

/** A page belongs to the area in whose folder its screen lies. */
const areaOf = ({ screen }: Page) => /\/areas\/(\w+)\//.exec(String(screen))?.[1]

const areas = process.env.WALK_AREAS ? process.env.WALK_AREAS.split(',') : undefined
const pages = Object.values<Page[]>(sections)
  .flat()
  .filter((page) => areas?.includes(areaOf(page) ?? 'shell') ?? true)

const addresses = demoAddresses()
const visits = pages.flatMap((page) => {
  const address = addresses.get(page)!
  // The new professional can't open addresses with the id of a record, since those belong to the demo's team.
  const all = people[page.group].filter((who) => who !== 'new' || address === page.path)
  return all.map((who) => ({ name: page.name, address, who }))
})

function demoAddresses(): Map<Page, string> {
  const folder = mkdtempSync(join(tmpdir(), 'walk-'))
  cpSync(process.env.WALK_DEMO!, folder, { recursive: true })
  const service = openService(readSettings({ DATA_DIR: folder }))
  try {
    return new Map(pages.map((page) => [page, addressOf(page, service.records)]))
  } finally {
    service.close()
    rmSync(folder, { recursive: true })
  }
}

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/** Open windows that no test uses now. Going on in one takes a fraction of the time of loading a page anew. */
const resting: { who: string; tour: Tour }[] = []

async function tourOf(who: string): Promise<Tour> {
  const at = resting.findIndex((one) => one.who === who)
  if (at >= 0) return resting.splice(at, 1)[0]!.tour
  // The tests are sorted by account, so the window of the account before isn't needed any more.
  await resting.pop()?.tour.end()
  const window = await app.blankWindow(who === 'visitor' ? undefined : `${who}@demo.test`)
  // These tests need no network, but a client's video tasks load a still image from the video's host.
  if (who === 'eva')
    await window.route('https://img.youtube.com/**', (route) =>
      route.fulfill({ path: 'public/img/no_video.jpg' }),
    )
  return startTour(window, app.url)
}

test.concurrent.for(visits.toSorted((a, b) => a.who.localeCompare(b.who)))(
  '$who finds $name sound',
  async ({ address, who }, { expect }) => {
    expect(address, 'needs a row in addresses.ts').not.toMatch(/\/:|=(&|$)/)
    const tour = await tourOf(who)
    const faults = await tour.visit(address)
    // After a fault, the next page gets a new window, so that it isn't blamed for what this one has broken.
    if (faults.length > 0) await tour.end()
    else resting.push({ who, tour })
    expect(faults).toEqual([])
  },
)
