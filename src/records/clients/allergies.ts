/** A client's allergies are these codes, compared exactly, and free texts for anything else. */
export const allergens = [
  { code: 'Gluten', icon: 'gluten', derived: false },
  { code: 'Dairy', icon: 'dairy', derived: true },
  { code: 'Eggs', icon: 'egg', derived: true },
  { code: 'Shellfish', icon: 'shellfish', derived: true },
  { code: 'Mollusk', icon: 'mollusk', derived: true },
  { code: 'Fish', icon: 'fish', derived: true },
  { code: 'Peanuts', icon: 'peanut', derived: false },
  { code: 'Nuts', icon: 'nut', derived: true },
  { code: 'Soy', icon: 'soy', derived: true },
  { code: 'Sesame', icon: 'sesame', derived: false },
  { code: 'Mustard', icon: 'mustard', derived: true },
  { code: 'Lupine', icon: 'lupine', derived: false },
  { code: 'Celery', icon: 'celery', derived: false },
  { code: 'Corn', icon: 'corn', derived: true },
  { code: 'Sulphite', icon: 'sulphite', derived: false },
  { code: 'Honey', icon: 'honey', derived: true },
]

/**
 * The list is not `as const`, so `code` is a plain string here and the compiler won't notice a
 * misspelt code.
 */
export type Allergen = (typeof allergens)[number]

/**
 * Gives `undefined` for a free text, which is how the two kinds of entry are told apart. Case
 * counts: "Gluten" is found, "gluten" is not.
 */
export const allergenOf = (entry: string) => allergens.find(({ code }) => code === entry)
