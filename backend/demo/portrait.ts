/** Draws friendly faces from a few shapes, so that the demo needs no photos of real people. */

/** Skin and hair that go together. */
const looks = [
  ['#f6d3b8', '#5b3a24'],
  ['#eab892', '#2f2420'],
  ['#a8703f', '#2a201d'],
  ['#f6d3b8', '#d1a052'],
  ['#d49a6f', '#4a2f22'],
  ['#eab892', '#a9a6a2'],
  ['#7a4a2b', '#1f1a18'],
  ['#f6d3b8', '#b9512f'],
  ['#eab892', '#8a5a34'],
] as const
/**
 * Picked with step 4, so face 0 wears entry 2, face 1 entry 6 and face 2 entry 3. Both this list
 * and the walls have seven entries and so repeat together: a given shirt is always seen before the
 * same wall.
 */
const shirts = ['#2f7f6f', '#e0795a', '#3d5a98', '#e9b44c', '#8a5a9e', '#4a4a58', '#d65f7a']
/**
 * Picked with step 3, which gives entries 1, 4 and 0 for the first three faces.
 */
const walls = ['#dcefe9', '#fde6d8', '#dfe6f6', '#fbeecb', '#ebe1f2', '#e3ecd9', '#f8dde3']

/**
 * The styles are keyed by this type, so another member would need hair styles of its own before
 * the code compiles.
 */
type Gender = 'female' | 'male'

/** Hair styles: the part behind the head, and the part in front of it. */
const styles: Record<Gender, [behind: string, above: string][]> = {
  female: [
    [
      '<path d="M98 190c-6-90 30-130 102-130s108 40 102 130l8 110H90z"/>',
      '<path d="M116 184c4-76 38-100 84-100s80 24 84 100c-32-12-56-38-68-66-18 34-54 56-100 66z"/>',
    ],
    [
      '<circle cx="200" cy="62" r="38"/>',
      '<path d="M120 186c-6-78 30-112 80-112s86 34 80 112c-10-44-40-62-80-62s-70 18-80 62z"/>',
    ],
    [
      '<path d="M104 236c-14-120 16-176 96-176s110 56 96 176c-6 18-34 18-40 0H144c-6 18-34 18-40 0z"/>',
      '<path d="M122 180c0-62 34-94 78-94s78 32 78 94c-14-34-30-48-52-52-34 14-70 16-104 52z"/>',
    ],
    [
      '<path d="M278 120c50 10 52 80 26 132-4-44-14-70-44-90z"/>',
      '<path d="M120 182c-4-76 32-108 80-108s84 32 80 108c-14-42-34-60-62-64-30 20-62 30-98 64z"/>',
    ],
  ],
  male: [
    [
      '',
      '<path d="M122 172c-10-70 26-104 80-104s86 36 76 104c-6-26-14-38-30-46-32 8-64 8-96 0-16 8-24 20-30 46z"/>',
    ],
    [
      '',
      '<path d="M122 170c-14-50 4-92 52-98 40-18 110 2 104 98-8-20-12-32-24-44-40 4-80-2-104-14-16 14-24 32-28 58z"/>',
    ],
    [
      '',
      '<path d="M122 176c-4-64 28-94 78-94s82 30 78 94c-8-26-20-40-36-46-28-6-56-6-84 0-16 6-28 20-36 46z"/>' +
        '<path d="M122 196c2 66 34 96 78 96s76-30 78-96c-10 30-22 36-40 38-20-10-56-10-76 0-18-2-30-8-40-38z"/>',
    ],
    [
      '',
      '<g><circle cx="136" cy="120" r="26"/><circle cx="166" cy="94" r="30"/><circle cx="204" cy="84" r="32"/>' +
        '<circle cx="242" cy="98" r="30"/><circle cx="266" cy="124" r="24"/></g>',
    ],
  ],
}

/** The same number always gives the same face. */
export function portrait(gender: Gender, number: number): string {
  // Steps through a list and wraps round at its end, starting at half the step, rounded down. For
  // the nine looks with step 5, number 3 gives (15 + 2) % 9 = 8, the last one. A step must share
  // no divisor with the length of its list, or some entries never come up: with ten looks, step 5
  // would reach only entries 2 and 7. The number has to be whole and not negative, otherwise the
  // index misses the list.
  const pick = <T>(list: readonly T[], step: number) => list[(number * step + (step >> 1)) % list.length]!
  // Step 1 goes through the four styles in turn. Together with the nine looks, a pair of style and
  // look returns only after 36 numbers, so the 22 faces drawn for each gender all differ.
  const [behind, above] = pick(styles[gender], 1)
  // Skin and hair come from one entry, so that they stay matched. Number 0 gives entry 2 and
  // number 1 gives entry 7.
  const [skin, hair] = pick(looks, 5)
  return `<svg xmlns="http://www.w3.org/2000/svg" width="640" height="640" viewBox="0 0 400 400">
    <rect width="400" height="400" fill="${pick(walls, 3)}"/>
    <g fill="${hair}">${behind}</g>
    <path d="M60 400c6-74 60-104 140-104s134 30 140 104z" fill="${pick(shirts, 4)}"/>
    <path d="M168 250h64v50c0 20-14 32-32 32s-32-12-32-32z" fill="${skin}"/>
    <path d="M168 276c18 16 46 16 64 0v14c-18 12-46 12-64 0z" opacity=".12"/>
    <ellipse cx="122" cy="194" rx="14" ry="20" fill="${skin}"/>
    <ellipse cx="278" cy="194" rx="14" ry="20" fill="${skin}"/>
    <path d="M122 176c0-60 34-90 78-90s78 30 78 90c0 66-32 106-78 106s-78-40-78-106z" fill="${skin}"/>
    <g fill="${hair}" stroke="${hair}" stroke-width="7" stroke-linejoin="round">${above}</g>
    <g fill="#2b2b33"><circle cx="170" cy="186" r="7"/><circle cx="230" cy="186" r="7"/></g>
    <g fill="none" stroke-linecap="round" stroke-width="6">
      <path d="M156 166c8-6 20-6 28 0M216 166c8-6 20-6 28 0" stroke="${hair}"/>
      <path d="M174 236c14 16 38 16 52 0" stroke="#9c4a44"/>
    </g>
    <g fill="#e2725b" opacity=".25"><circle cx="150" cy="216" r="13"/><circle cx="250" cy="216" r="13"/></g>
  </svg>`
}

/** A badge that reads on any background: a peak with the north star for one studio, a barbell for the other. */
export function logo(colour: string, sign: keyof typeof signs): string {
  // The sign is laid over the badge in the same 400 by 400 coordinates, and its shapes take their
  // white from the group around them.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="640" height="640" viewBox="0 0 400 400">
    <rect x="20" y="20" width="360" height="360" rx="96" fill="${colour}"/>
    <g fill="#fff">${signs[sign]}</g>
  </svg>`
}

/**
 * Logo may stand above this constant because it reads it only when called, after the module has
 * loaded. The keys are also the signs that logo accepts, so a new entry here is enough to allow
 * another one.
 */
const signs = {
  peak:
    '<path d="M76 296l88-136 36 52 22-30 102 114z"/>' +
    '<path d="M250 76l11 35 35 11-35 11-11 35-11-35-35-11 35-11z"/>',
  barbell:
    '<rect x="66" y="186" width="268" height="28" rx="14"/>' +
    '<rect x="98" y="122" width="36" height="156" rx="16"/><rect x="266" y="122" width="36" height="156" rx="16"/>' +
    '<rect x="146" y="150" width="26" height="100" rx="13"/><rect x="228" y="150" width="26" height="100" rx="13"/>',
}
