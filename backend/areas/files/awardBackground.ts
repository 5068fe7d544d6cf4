import type { ServerResponse } from 'node:http'

export const awardBackgroundPath = '/cdn/storage/Images/awardBg'

const plainColour = '64748b'

/**
 * Sends a drawing of rays and confetti in the colour that the address names, pale enough to write on. Pages of any
 * origin may use it in a screenshot.
 */
export function sendAwardBackground(url: string, response: ServerResponse): void {
  const colour = /[?&]color=([\da-f]{6}|[\da-f]{3})(&|$)/i.exec(url)?.[1] ?? plainColour
  response.writeHead(200, {
    'content-type': 'image/svg+xml',
    'access-control-allow-origin': '*',
    'cache-control': 'public, max-age=86400',
  })
  response.end(drawing(`#${colour}`))
}

function drawing(colour: string): string {
  const rays = Array.from(
    { length: 12 },
    (_, i) => `<path d="M0 0 700-92V92z" transform="rotate(${i * 30})"/>`,
  )
  // The confetti lies along both edges, where no text stands.
  const confetti = Array.from({ length: 26 }, (_, i) => {
    const [x, y] = [(i % 2 ? 540 : 16) + ((i * 37) % 44), 18 + i * 28]
    return `<rect width="13" height="6" rx="2" transform="translate(${x} ${y}) rotate(${i * 47})"/>`
  })
  return `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="750" viewBox="0 0 600 750" preserveAspectRatio="none" fill="${colour}">
<rect width="600" height="750" fill="#fff"/><rect width="600" height="750" opacity=".06"/>
<g transform="translate(300 420)" opacity=".08">${rays.join('')}</g><g opacity=".55">${confetti.join('')}</g></svg>`
}
