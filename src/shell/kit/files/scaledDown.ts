/** In pixels: a little more than the largest version that screens show. */
const longestSide = 2048

/**
 * A picture with fewer pixels, since a phone's photo takes minutes on a bad connection. Returns the file itself if it is
 * small already or can't be scaled down.
 */
export async function scaledDown(file: File, mime: string): Promise<File> {
  // Other formats may move, and a PNG may be transparent, so it stays one.
  if (mime !== 'image/jpeg' && mime !== 'image/png') return file
  const picture = new Image()
  picture.src = URL.createObjectURL(file)
  try {
    await picture.decode()
    const { naturalWidth: width, naturalHeight: height } = picture
    const scale = longestSide / Math.max(width, height)
    if (scale >= 1) return file
    const canvas = document.createElement('canvas')
    canvas.width = Math.round(width * scale)
    canvas.height = Math.round(height * scale)
    const pen = canvas.getContext('2d')!
    if (!givesTruePixels(pen)) return file
    pen.imageSmoothingQuality = 'high'
    pen.drawImage(picture, 0, 0, canvas.width, canvas.height)
    const scaled = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, mime, 0.85))
    if (!scaled || scaled.size >= file.size) return file
    return new File([scaled], file.name, { type: mime, lastModified: file.lastModified })
  } catch {
    return file
  } finally {
    URL.revokeObjectURL(picture.src)
  }
}

/** Some browsers give back made-up pixels, so that nobody is recognised by how theirs draws. */
function givesTruePixels(pen: CanvasRenderingContext2D): boolean {
  pen.fillStyle = '#102030'
  pen.fillRect(0, 0, 1, 1)
  const [red, green, blue] = pen.getImageData(0, 0, 1, 1).data
  pen.clearRect(0, 0, 1, 1)
  return red === 0x10 && green === 0x20 && blue === 0x30
}
