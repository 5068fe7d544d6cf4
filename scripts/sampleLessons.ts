// Makes the videos and covers of the academy's sample courses anew: `CHROMIUM=… npx tsx scripts/sampleLessons.ts`.
// This needs ffmpeg, but only here: the results are kept in the repository.
import { execFileSync } from 'node:child_process'
import { mkdirSync, readFileSync } from 'node:fs'
import {
  CalendarClock,
  ChartPie,
  Coins,
  HeartHandshake,
  Laptop,
  Magnet,
  Megaphone,
  Target,
} from '@lucide/vue'
import { chromium } from 'playwright-core'
import sharp from 'sharp'
import { h } from 'vue'
import { renderToString } from 'vue/server-renderer'
import { escaped } from '@/records'
import { coverPath, lessonFile, slideSeconds } from '@backend/areas/academy/samples'
import { syllabus } from '@backend/areas/academy/syllabus'

/**
 * A course finds its look by its position in the syllabus, so the order matters here, and a course
 * without an entry would stop the script at `looks[course]!`.
 */
const looks = [
  [Target, '#b4323f'],
  [Coins, '#9a5b13'],
  [Magnet, '#34479c'],
  [HeartHandshake, '#1f6f5c'],
  [Laptop, '#17657d'],
  [Megaphone, '#7a3b94'],
  [CalendarClock, '#44546e'],
  [ChartPie, '#55701f'],
] as const

/**
 * The page is set from a string and has no folder of its own to load from, so the font travels
 * inside the style sheet.
 */
const font = readFileSync(
  'node_modules/@fontsource-variable/figtree/files/figtree-latin-wght-normal.woff2',
  'base64',
)
const style = `
  @font-face { font-family: F; font-weight: 300 900; src: url(data:font/woff2;base64,${font}) }
  body { display: grid; align-content: center; gap: 24px; height: 100vh; margin: 0; padding: 0 110px; overflow: hidden; font: 600 30px F; color: #fff }
  h1 { margin: 0; font-size: 64px; line-height: 1.2 }
  i { position: fixed; width: 900px; height: 900px; right: -380px; bottom: -520px; background: #ffffff14; border-radius: 50% }
  i + i { inset: -620px auto auto -420px }
  svg:last-child { margin: auto }`

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM })
const page = await browser.newPage({ viewport: { width: 1280, height: 720 } })

/**
 * All slides share one browser page, so each call has to be awaited before the next one replaces
 * the content.
 */
async function slide(colour: string, content: string): Promise<Buffer> {
  await page.setContent(`<style>${style}</style><body style="background: ${colour}"><i></i><i></i>${content}`)
  // Without this wait, the picture could be taken before the embedded font is applied.
  await page.evaluate(() => document.fonts.ready)
  return page.screenshot()
}

/** Makes a video that shows each picture for a second. */
function film(pictures: Buffer[], file: string): void {
  // One picture comes in per second and two frames go out, so each picture fills two frames.
  const settings =
    '-c:v libx264 -tune stillimage -crf 30 -r 2 -pix_fmt yuv420p -movflags +faststart -bitexact'
  // This splits at every space, so no setting may contain one. The file is added afterwards and
  // may.
  const args = `-y -loglevel error -f image2pipe -framerate 1 -i - ${settings}`.split(' ')
  execFileSync('ffmpeg', [...args, file], { input: Buffer.concat(pictures) })
}

/**
 * Repeats a picture once for each second, as `film` gives every picture one second. Seconds must
 * be whole: 2.5 would give two pictures.
 */
const held = (picture: Buffer, seconds: number) => Array.from({ length: seconds }, () => picture)

mkdirSync('public/img/academy', { recursive: true })
for (const [course, { title, lessons }] of syllabus.entries()) {
  const [icon, colour] = looks[course]!
  const drawn = (size: number) => renderToString(h(icon, { size, strokeWidth: 1.25 }))
  // The cover has no heading, so its drawing is the last child and gets centred. The picture
  // shrinks from 1280×720 to 800×450.
  await sharp(await slide(colour, await drawn(340)))
    .resize(800)
    .toFile(`public${coverPath(course)}`)

  for (const [lesson, { name, ideas }] of lessons.entries()) {
    const opening = await slide(
      colour,
      `${await drawn(130)}<h1>${escaped(name)}</h1>${escaped(title)}<b></b>`,
    )
    // A lesson with three ideas lasts `slideSeconds.title` plus three times `slideSeconds.idea`.
    const pictures = held(opening, slideSeconds.title)
    for (const [place, idea] of ideas.entries()) {
      const content = `${escaped(name)} · ${place + 1} de ${ideas.length}<h1>${escaped(idea)}</h1>`
      pictures.push(...held(await slide(colour, content), slideSeconds.idea))
    }
    film(pictures, `backend/areas/academy/lessons/${lessonFile(course, lesson)}`)
  }
}
await browser.close()
