import { writeFile } from 'node:fs/promises'
import sharp from 'sharp'
import { FileFolder } from './folder'

// A drawing can show other people's files. Only our own are carried out, and those come from memory.
sharp.block({ operation: ['VipsForeignLoadSvgFile'] })

/** The longest side in pixels: to fill a screen, and to stand sharply in a list. */
const sizes = { bigSize: 1920, thumbnail: 360 } as const

/** More than phones take. A small file can claim to hold a picture larger than our memory. */
const mostPixels = 120_000_000
const longestSeconds = 30

let lastOne: Promise<unknown> = Promise.resolve()

/**
 * Makes the versions of a picture that screens show, upright and without where it was taken; false when it can't be
 * shown. One picture after the other, so that log-ins and downloads don't wait for all of them.
 */
export function makeVersions(folder: FileFolder, id: string): Promise<boolean> {
  const made = lastOne.then(async () => {
    // Only the large one moves: a list of moving pictures is slow, and nobody can read it.
    const bigSize = await resized(folder.pathOf(id), sizes.bigSize, { animated: true }).catch(() => undefined)
    if (!bigSize) return false
    await writeFile(folder.pathOf(id, 'bigSize'), bigSize)
    await writeFile(folder.pathOf(id, 'thumbnail'), await resized(bigSize, sizes.thumbnail))
    return true
  })
  lastOne = made.catch(() => undefined)
  return made
}

function resized(source: string | Buffer, longestSide: number, { animated = false } = {}): Promise<Buffer> {
  return sharp(source, { animated, failOn: 'error', limitInputPixels: mostPixels })
    .timeout({ seconds: longestSeconds })
    .autoOrient()
    .resize({ width: longestSide, height: longestSide, fit: 'inside', withoutEnlargement: true })
    .webp({ quality: 82 })
    .toBuffer()
}

/** Makes a stored picture of a drawing of our own. */
export async function keepDrawing(dataDir: string, id: string, svg: string): Promise<{ size: number }> {
  const folder = new FileFolder(dataDir)
  const { size } = await sharp(Buffer.from(svg)).png().toFile(folder.pathOf(id))
  await makeVersions(folder, id)
  return { size }
}
