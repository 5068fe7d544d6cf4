import type { Handler } from '@backend/engine/connections/server'
import { back, front } from './figures'

const colours = { ground: '#f3f4f7', resting: '#c9cfda', working: '#d9604a' }

/** Serves the drawings whose addresses `musclePicture` returns. */
export const muscleDrawings: Handler = (request, response) => {
  const muscles = /^\/img\/muscles\/([a-z-]+)\.svg$/i.exec(request.url ?? '')?.[1]?.split('-')
  if (!muscles) return false
  response.writeHead(200, { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=86400' })
  response.end(drawing(muscles))
  return true
}

/** A body from the front and from behind. The outer picture has no proportions, so no frame cuts off head or feet. */
function drawing(muscles: string[]): string {
  const works = (part: string) => muscles.includes(part) || (part !== 'rest' && muscles.includes('fullBody'))
  const halves = [front, back].flatMap((parts, place) => {
    const paths = Object.entries(parts).map(([part, d]) => {
      const colour = works(part) ? colours.working : colours.resting
      return `<path d="${d}" fill="${colour}" stroke="${colour}"/>`
    })
    return [1, -1].map(
      (side) => `<g transform="translate(${50 + 100 * place} 0) scale(${side} 1)">${paths.join('')}</g>`,
    )
  })
  return `<svg xmlns="http://www.w3.org/2000/svg">
    <rect width="100%" height="100%" fill="${colours.ground}"/>
    <svg viewBox="0 -12 200 224" stroke-width="1.2" stroke-linejoin="round">${halves.join('')}</svg>
  </svg>`
}
