import sharp from 'sharp'
import { FileFolder } from './folder'

/** The longest side in pixels: to fill a screen, and to stand sharply in a list. */
const sizes = { bigSize: 1920, thumbnail: 360 } as const

/** Makes the versions of a picture that screens show: upright, moving if it moves, and without where it was taken. */
export async function makeVersions(folder: FileFolder, id: string): Promise<void> {
  for (const version of ['bigSize', 'thumbnail'] as const) {
    await sharp(folder.pathOf(id), { animated: true, failOn: 'error' })
      .autoOrient()
      .resize({ width: sizes[version], height: sizes[version], fit: 'inside', withoutEnlargement: true })
      .webp({ quality: 82 })
      .toFile(folder.pathOf(id, version))
  }
}

/** Makes a stored picture of a drawing of our own; uploaded drawings are never carried out. */
export async function keepDrawing(dataDir: string, id: string, svg: string): Promise<{ size: number }> {
  const folder = new FileFolder(dataDir)
  const { size } = await sharp(Buffer.from(svg)).png().toFile(folder.pathOf(id))
  await makeVersions(folder, id)
  return { size }
}
