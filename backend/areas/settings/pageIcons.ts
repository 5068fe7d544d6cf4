/*
 * Answers requests for a team's favicon with a square PNG. The subdomain in the address leads to a
 * professional, whose logo thumbnail is scaled down, and without a usable logo a drawn sign in his
 * colours takes its place. Finished icons are kept in memory as promises, one for each record
 * object and one for unknown subdomains.
 */
import sharp from 'sharp'
import type { Professional, Readers } from '@/records'
import { brandStyle, QUELVO_COLOURS } from '@/records/settings/brandStyle'
import { FileFolder } from '@backend/areas/files/folder'
import type { Handler } from '@backend/engine/connections/server'

const size = 96

/** Serves "/favicon_<subdomain>.png": the professional's logo, or the service's own sign in his colours. */
export function pageIcons({ Professionals }: Pick<Readers, 'Professionals'>, dataDir: string): Handler {
  const folder = new FileFolder(dataDir)
  /**
   * Icons by the record from which they were drawn. Each change creates a new record object, so an outdated icon is
   * never found here.
   */
  const drawn = new WeakMap<Professional, Promise<Buffer>>()
  // One icon serves all subdomains without a professional, so made-up names cost a single drawing.
  let ownIcon: Promise<Buffer> | undefined

  function iconOf(professional: Professional | undefined): Promise<Buffer> {
    if (!professional) return (ownIcon ??= picture(mark(QUELVO_COLOURS)))
    // The promise is stored before the drawing is done, so requests that arrive meanwhile wait for
    // the same drawing.
    if (!drawn.has(professional)) drawn.set(professional, draw(professional))
    return drawn.get(professional)!
  }

  function draw({ personalData }: Professional): Promise<Buffer> {
    const logoId = personalData.images?.logoId
    const drawMark = () => picture(mark(brandStyle(personalData) ?? QUELVO_COLOURS))
    // Only word characters are let into the path, so an id with a slash or a dot gets the drawn
    // sign. So does a thumbnail that can't be read.
    return logoId && /^\w+$/.test(logoId)
      ? picture(folder.pathOf(logoId, 'thumbnail')).catch(drawMark)
      : drawMark()
  }

  return async (request, response) => {
    // "/favicon_studio.png?v=2" yields "studio". Any other address returns false with the response
    // untouched.
    const subdomain = /^\/favicon_([^/?]{1,100})\.png(\?|$)/.exec(request.url ?? '')?.[1]
    if (!subdomain) return false
    const icon = await iconOf(
      Professionals.findOne({
        'personalData.subdomain': subdomain,
        'subscriptionData.teamProfessional': null,
      }),
    )
    response.writeHead(200, { 'content-type': 'image/png', 'cache-control': 'public, max-age=600' }).end(icon)
    return true
  }
}

function picture(source: string | Buffer): Promise<Buffer> {
  // A wide logo is fitted whole into the square, and the rest stays transparent.
  return sharp(source).resize(size, size, { fit: 'contain', background: '#0000' }).png().toBuffer()
}

function mark({ colorBackground, colorText }: typeof QUELVO_COLOURS): Buffer {
  return Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 56 56" width="${size}" height="${size}">
    <rect width="56" height="56" rx="17" fill="${colorBackground}"/>
    <path d="M38.6 32.7A13 13 0 1 0 34.4 37.9M28 28l6.5 7.5L43 41" fill="none" stroke="${colorText}" stroke-width="6"
      stroke-linecap="round" stroke-linejoin="round"/>
  </svg>`)
}
