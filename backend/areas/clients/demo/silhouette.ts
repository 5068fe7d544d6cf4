/*
 * Draws a simple person as SVG text, seen from the front, the back or the side. `silhouette` picks
 * the view, whose function returns finished path data for trunk, legs, arms and head, and then
 * stacks these in one picture. The views list only rough corner points, which `outline` turns into
 * smooth closed curves. Fullness moves some of those points outwards, so the same figure can be
 * drawn thinner or heavier.
 */
import type { PhotoSide } from '@/records/evolution'

export interface Colours {
  wall: string
  floor: string
  skin: string
  hair: string
  clothes: string
}

/** A standing figure, 600 by 800. `fullness` goes from 0 to 1. */
export function silhouette(side: PhotoSide, fullness: number, colours: Colours): string {
  const { wall, floor, skin, hair, clothes } = colours
  // Both views are called with the same two arguments; the side view takes only the first.
  const { trunk, legs, arms, head } = (side === 'side' ? fromTheSide : fromTheFront)(
    fullness,
    side === 'back',
  )
  // The paths have no fill of their own and take that of the group around them.
  const limbs = (paths: string[]) => paths.map((d) => `<path d="${d}"/>`).join('')
  // Later shapes cover earlier ones, so the order matters: the arms come after the clothes and the
  // hair after the face. The clothes are two plain bands across the whole width, which the mask
  // cuts to the shape of trunk and legs, so they follow the fullness without points of their own.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="800">
<rect width="600" height="800" fill="${wall}"/><rect y="700" width="600" height="100" fill="${floor}"/>
<ellipse cx="300" cy="748" rx="120" ry="14" opacity=".1"/>
<mask id="body"><g fill="#fff">${limbs([trunk, ...legs])}</g></mask>
<g fill="${skin}">${limbs([trunk, ...legs])}<rect x="283" y="130" width="34" height="60"/></g>
<g mask="url(#body)" fill="${clothes}"><rect y="222" width="600" height="68"/><rect y="362" width="600" height="135"/></g>
<g fill="${skin}" stroke="#000" stroke-opacity=".08" stroke-width="2">${limbs(arms)}</g>
<ellipse cx="300" cy="104" rx="37" ry="46" fill="${skin}"/><path d="${head}" fill="${hair}"/></svg>`
}

type Point = [x: number, y: number]

/** A closed, rounded outline along the points; x counts from the middle of the picture. */
function outline(points: Point[]): string {
  // The middle between a point and the next one; the remainder leads from the last point back to
  // the first.
  const between = ([x, y]: Point, place: number) => {
    const [nextX, nextY] = points[(place + 1) % points.length]!
    return `${300 + (x + nextX) / 2} ${(y + nextY) / 2}`
  }
  // Each point only pulls its curve, which ends halfway to the next point, so neighbouring curves
  // join without a corner. The front trunk starts at M300 166, and its first point, 14 and 166,
  // gives Q314 166 327 172.
  const curves = points.map((point, place) => `Q${300 + point[0]} ${point[1]} ${between(point, place)}`)
  return `M${between(points.at(-1)!, -1)}${curves.join('')}z`
}

const mirrored = (points: Point[]) => points.map(([x, y]): Point => [-x, y])

// prettier-ignore
function fromTheFront(full: number, isBack: boolean) {
  // The right half from the neck down. The trunk adds its mirror image in reverse order, so the
  // line climbs the other side instead of crossing the body. At fullness 0.5 the waist point lies
  // 44 + 11 = 55 from the middle.
  const half: Point[] = [[14, 166], [40, 178], [82, 188], [66 + 5 * full, 250], [44 + 22 * full, 325], [72 + 14 * full, 390], [76 + 12 * full, 440], [20, 440]]
  const leg: Point[] = [[0, 390], [74 + 14 * full, 380], [80 + 12 * full, 460], [58 + 5 * full, 565], [66 + 3 * full, 625], [44, 715], [62, 750], [16, 750], [22, 710], [14, 625], [20, 565], [2, 470]]
  const arm: Point[] = [[56, 184], [92, 188], [104 + 5 * full, 260], [114 + 4 * full, 330], [128, 410], [142, 455], [116, 464], [108, 410], [84, 335], [70, 255]]
  return {
    trunk: outline([...half, ...mirrored(half).reverse()]),
    legs: [leg, mirrored(leg)].map(outline),
    arms: [arm, mirrored(arm)].map(outline),
    head: outline(isBack
      ? [[0, 44], [44, 62], [42, 130], [12, 148], [14, 205], [-14, 205], [-12, 148], [-42, 130], [-44, 62]]
      : [[0, 44], [42, 60], [42, 122], [30, 84], [0, 72], [-30, 84], [-42, 122], [-42, 60]]),
  }
}

// prettier-ignore
function fromTheSide(full: number) {
  // The figure looks towards positive x. Fullness moves the belly most, by up to 32, and the back
  // by up to 12.
  return {
    trunk: outline([[14, 165], [32, 200], [64 + 5 * full, 250], [36 + 12 * full, 290], [36 + 32 * full, 350], [38 + 10 * full, 430], [-40, 450], [-70 - 12 * full, 400], [-26 - 10 * full, 330], [-50, 230], [-24, 165]]),
    legs: [outline([[40 + 10 * full, 390], [44 + 8 * full, 470], [24, 570], [16, 640], [6, 718], [66, 740], [60, 752], [-32, 752], [-22, 705], [-44, 625], [-22, 560], [-48 - 8 * full, 460], [-50, 390]])],
    arms: [outline([[-30, 188], [14, 188], [12 + 3 * full, 270], [8, 330], [20, 410], [28, 462], [0, 464], [-2, 410], [-26, 335], [-32 - 3 * full, 260]])],
    head: outline([[0, 44], [44, 66], [30, 84], [2, 88], [-12, 136], [-40, 124], [-48, 190], [-72, 150], [-50, 66]]),
  }
}
