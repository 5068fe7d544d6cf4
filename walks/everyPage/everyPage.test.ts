import { cpSync, mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, beforeAll, describe, test } from 'vitest'
import { sections, type Group, type Page } from '@/shell/pages/routes'
import { readSettings } from '@backend/settings'
import { openService } from '@backend/start'
import { Application } from '../application'
import { addressOf } from './addresses'
import { startTour, type Tour } from './tour'

/** Who opens the pages of each group; `new` has an empty account. */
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
  // The style kit is no part of a build.
  .filter((page) => page.name !== 'styleKit' && (areas?.includes(areaOf(page) ?? 'shell') ?? true))

const addresses = demoAddresses()
const visits = pages.flatMap((page) => {
  const address = addresses.get(page)!
  // Records of the demo's team are not the newcomer's, and what is still to come looks the same to all.
  const all = people[page.group].filter((who) => who !== 'new' || address === page.path)
  return (areaOf(page) ? all : all.slice(0, 1)).map((who) => ({ page, name: page.name, address, who }))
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

// Each person goes from page to page in one window, which takes a fraction of the time of loading each anew.
describe.concurrent.for([...new Set(visits.map(({ who }) => who))])('%s', (who) => {
  let tour: Tour | undefined

  test.for(visits.filter((visit) => visit.who === who))(
    'finds $name sound',
    { concurrent: false },
    async ({ page, address }, { expect, onTestFailed }) => {
      if (areaOf(page)) expect(address, 'needs a row in addresses.ts').not.toMatch(/\/:|=(&|$)/)
      // What a page has broken is not held against the next.
      onTestFailed(async () => {
        await tour?.end()
        tour = undefined
      })
      tour ??= await startTour(await app.blankWindow(who === 'visitor' ? undefined : `${who}@demo.test`), app.url)
      expect(await tour.visit(address)).toEqual([])
    },
  )
})
