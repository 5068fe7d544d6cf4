import { writeFile } from 'node:fs/promises'
import sharp from 'sharp'
import { FileFolder } from './folder'
import { Turns } from './turns'

// SVG files can include other files of this machine, so they are never read from disk. Only the application's own
// drawings are converted, and those come from memory.
sharp.block({ operation: ['VipsForeignLoadSvgFile'] })

/** The longest side in pixels: for a whole screen, and for a list. */
const sizes = { bigSize: 1920, thumbnail: 360 } as const

/** More than a phone's camera takes. A small file can claim to hold a picture that is larger than the memory. */
const mostPixels = 120_000_000
const longestSeconds = 10

/**
 * The limits of an animated picture, for all frames together: about ten seconds, which take about one second to
 * convert. A larger one becomes a still picture.
 */
const mostMoving = { pages: 300, pixels: 12_000_000 }

/** Pictures are converted one after the other, so that log-ins and downloads don't have to wait for all of them. */
const turns = new Turns()

/**
 * Makes the smaller versions of a picture that screens show: turned upright, and without the place where it was
 * taken. Returns their size in bytes, or undefined if the picture can't be read.
 */
export function makeVersions(
  folder: FileFolder,
  id: string,
  owner = '',
  network = '',
): Promise<number | undefined> {
  const work = async () => {
    const source = folder.pathOf(id)
    // Only the large version is animated: a list of moving pictures would be slow and hard to read.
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

/** Stores a drawing of the application's own as a picture. */
export async function keepDrawing(dataDir: string, id: string, svg: string): Promise<{ size: number }> {
  const folder = new FileFolder(dataDir)
  const { size } = await sharp(Buffer.from(svg)).png().toFile(folder.pathOf(id))
  await makeVersions(folder, id)
  await folder.flush(id)
  return { size }
}
