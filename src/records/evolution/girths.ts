/**
 * Holds the fixed list of body girths and derives from it the type of their ids, a test for an id
 * and a way to build a record with one value per girth. Since all of these follow the list, a
 * girth added there reaches them without further changes. The generic `Id` keeps each id as a
 * literal type, without which `GirthId` would be just `string`.
 */
function girth<Id extends string>(id: Id, name: string, nameKey: string, descriptionKey: string) {
  return {
    id,
    name,
    translationName: `clients.clientside.evolution.${nameKey}`,
    translationDescription: `clients.clientside.evolution.${descriptionKey}`,
  }
}

/** The girths that a check can hold, from the neck down. */
export const ANTHROPOMETRIC_MEASURES = [
  girth('neck', 'Cuello', 'NECK', 'NECKDESC'),
  girth('shoulders', 'Hombros', 'SHOULDERS', 'SHOULDERSDESC'),
  girth('chest', 'Pecho', 'CHEST', 'CHESTDESC'),
  girth('leftBiceps', 'Biceps izquierdo', 'LEFTBICEPS', 'BICEPSDESC'),
  girth('rightBiceps', 'Biceps derecho', 'RIGHTBICEPS', 'BICEPSDESC'),
  girth('leftForearm', 'Antebrazo izquierdo', 'FOREARMLEFT', 'FOREARMDESC'),
  girth('rightForearm', 'Antebrazo derecho', 'FOREARMRIGHT', 'FOREARMDESC'),
  girth('waist', 'Cintura', 'WAIST', 'WAISTDESC'),
  girth('hips', 'Cadera', 'HIPS', 'HIPSDESC'),
  girth('leftThigh', 'Muslo izquierdo', 'LEFTHIGH', 'HIGHDESC'),
  girth('rightThigh', 'Muslo derecho', 'RIGHTHIGH', 'HIGHDESC'),
  girth('leftCalf', 'Gemelo izquierdo', 'LEFTCALF', 'CALFDESC'),
  girth('rightCalf', 'Gemelo derecho', 'RIGHTCALF', 'CALFDESC'),
]

export type Girth = (typeof ANTHROPOMETRIC_MEASURES)[number]
export type GirthId = Girth['id']

/**
 * `valueIn` uses this to choose where to look: girths lie on the check itself, other ids under its
 * `metrics`.
 */
export function isAnthropometric(id: string): id is GirthId {
  return ANTHROPOMETRIC_MEASURES.some((girth) => girth.id === id)
}

/** Something for each of the girths, under its id. */
export function forEachGirth<Value>(make: (id: GirthId) => Value): Record<GirthId, Value> {
  // `Object.fromEntries` loses the exact keys; the cast holds because the list has every
  // `GirthId`.
  return Object.fromEntries(ANTHROPOMETRIC_MEASURES.map(({ id }) => [id, make(id)])) as Record<GirthId, Value>
}
