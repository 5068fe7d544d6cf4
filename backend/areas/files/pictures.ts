import { writeFile } from 'node:fs/promises'
import sharp from 'sharp'
import { FileFolder } from './folder'
import { Turns } from './turns'

// A drawing can show other people's files. Only our own are carried out, and those come from memory.
sharp.block({ operation: ['VipsForeignLoadSvgFile'] })

/** The longest side in pixels: to fill a screen, and to stand sharply in a list. */
const sizes = { bigSize: 1920, thumbnail: 360 } as const

/** More than phones take. A small file can claim to hold a picture larger than our memory. */
const mostPixels = 120_000_000
const longestSeconds = 10

/** Of a moving picture, altogether: some ten seconds of it, and about one to work on. What has more stands still. */
const mostMoving = { pages: 300, pixels: 12_000_000 }

/** One picture after the other, so that log-ins and downloads don't wait for all of them. */
const turns = new Turns()

/**
 * Makes the versions of a picture that screens show, upright and without where it was taken. Answers how many bytes they
 * have, or nothing when it can't be shown.
 */
export function makeVersions(
  folder: FileFolder,
  id: string,
  owner = '',
  network = '',
): Promise<number | undefined> {
  const work = async () => {
    const source = folder.pathOf(id)
    // Only the large one moves: a list of moving pictures is slow, and nobody can read it.
    const bigSize = await mayMove(source)
      .then((animated) => resized(source, sizes.bigSize, animated))
      .catch(() => undefined)
    if (!bigSize) return undefined
    const thumbnail = await resized(bigSize, sizes.thumbnail)
    await writeFile(folder.pathOf(id, 'bigSize'), bigSize)
    await writeFile(folder.pathOf(id, 'thumbnail'), thumbnail)
    return bigSize.length + thumbnail.length
  }
  return turns.take(owner, work, network)
}

async function mayMove(source: string): Promise<boolean> {
  const { width, height, pages = 1 } = await sharp(source, { limitInputPixels: mostPixels }).metadata()
  return pages > 1 && pages <= mostMoving.pages && width * height * pages <= mostMoving.pixels
}

function resized(source: string | Buffer, longestSide: number, animated = false): Promise<Buffer> {
  return sharp(source, { animated, failOn: 'error', limitInputPixels: mostPixels })
    .timeout({ seconds: longestSeconds })
    .autoOrient()
    .resize({ width: longestSide, height: longestSide, fit: 'inside', withoutEnlargement: true })
    .webp({ quality: 82, effort: animated ? 1 : 4 })
    .toBuffer()
}

/** Makes a stored picture of a drawing of our own. */
export async function keepDrawing(dataDir: string, id: string, svg: string): Promise<{ size: number }> {
  const folder = new FileFolder(dataDir)
  const { size } = await sharp(Buffer.from(svg)).png().toFile(folder.pathOf(id))
  await makeVersions(folder, id)
  await folder.flush(id)
  return { size }
}
