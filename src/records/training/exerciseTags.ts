/*
 * Keeps a fixed vocabulary of exercise tags in three languages and derives from it the tag list,
 * the category order, single tag names and the address of a muscle drawing. Three tables map keys
 * to names; one list pairs each table with its heading, and a merged table serves lookups by key.
 * Muscle drawings go the other way, from written tag texts back to keys.
 */
import { byLanguage, type InEach, type Language } from '@/texts'
import { inAllLanguages, type PerLanguage } from '../library'

/**
 * The keys and their order go into the addresses that `musclePicture` builds, so renaming a key or
 * moving a row changes which drawing is asked for. `satisfies` checks the names of each row but
 * keeps the literal keys, which `Muscle` is made of.
 */
const muscles = {
  chest: ['chest', 'pecho', 'brust'],
  back: ['back', 'espalda', 'rücken'],
  traps: ['traps', 'trapecio', 'trapez'],
  lowerBack: ['lower back', 'lumbares', 'unterer rücken'],
  shoulders: ['shoulders', 'hombros', 'schultern'],
  biceps: ['biceps', 'bíceps', 'bizeps'],
  triceps: ['triceps', 'tríceps', 'trizeps'],
  forearms: ['forearms', 'antebrazos', 'unterarme'],
  abs: ['abs', 'abdominales', 'bauch'],
  obliques: ['obliques', 'oblicuos', 'seitlicher bauch'],
  hipFlexors: ['hip flexors', 'flexores de cadera', 'hüftbeuger'],
  glutes: ['glutes', 'glúteos', 'gesäß'],
  quads: ['quads', 'cuádriceps', 'quadrizeps'],
  hamstrings: ['hamstrings', 'isquiotibiales', 'beinbeuger'],
  adductors: ['adductors', 'aductores', 'adduktoren'],
  calves: ['calves', 'gemelos', 'waden'],
  fullBody: ['full body', 'cuerpo completo', 'ganzkörper'],
} satisfies Record<string, InEach>

const equipment = {
  bodyweight: ['bodyweight', 'peso corporal', 'körpergewicht'],
  barbell: ['barbell', 'barra', 'langhantel'],
  dumbbells: ['dumbbells', 'mancuernas', 'kurzhanteln'],
  kettlebell: ['kettlebell', 'kettlebell', 'kettlebell'],
  machine: ['machine', 'máquina', 'maschine'],
  cable: ['cable', 'polea', 'kabelzug'],
  band: ['resistance band', 'banda elástica', 'widerstandsband'],
  bench: ['bench', 'banco', 'bank'],
  bar: ['pull-up bar', 'barra de dominadas', 'klimmzugstange'],
  box: ['box', 'cajón', 'box'],
  medicineBall: ['medicine ball', 'balón medicinal', 'medizinball'],
  ball: ['stability ball', 'fitball', 'gymnastikball'],
  suspension: ['suspension trainer', 'suspensión', 'schlingentrainer'],
  rope: ['rope', 'cuerda', 'seil'],
  roller: ['foam roller', 'rodillo', 'faszienrolle'],
} satisfies Record<string, InEach>

const kinds = {
  strength: ['strength', 'fuerza', 'kraft'],
  core: ['core', 'core', 'rumpf'],
  power: ['power', 'potencia', 'schnellkraft'],
  cardio: ['cardio', 'cardio', 'ausdauer'],
  balance: ['balance', 'equilibrio', 'gleichgewicht'],
  mobility: ['mobility', 'movilidad', 'mobilität'],
  stretching: ['stretching', 'estiramiento', 'dehnung'],
} satisfies Record<string, InEach>

/**
 * The order here numbers the categories: Muscles 0, Equipment 1, Kind of exercise 2. The first
 * name of a heading is the key to that number, so rewording it changes the key as well.
 */
const categories: [InEach, Record<string, InEach>][] = [
  [['Muscles', 'Músculos', 'Muskeln'], muscles],
  [['Equipment', 'Material', 'Geräte'], equipment],
  [['Kind of exercise', 'Tipo de ejercicio', 'Art der Übung'], kinds],
]

/**
 * Keys must differ across the three tables, as a later spread replaces an earlier entry with the
 * same key.
 */
const allTags = { ...muscles, ...equipment, ...kinds }

export type Muscle = keyof typeof muscles
export type TagKey = keyof typeof allTags

export interface PlatformExerciseTag {
  name: PerLanguage
  category: PerLanguage
}

/** The place of each category, by its default name. */
export const CATEGORY_EXERCISES_ORDER: Record<string, number> = Object.fromEntries(
  categories.map(([[name]], place) => [name, place]),
)

export const tagName = (key: TagKey, language: Language) => byLanguage(allTags[key])[language]

export function platformTags(): PlatformExerciseTag[] {
  return categories.flatMap(([category, tags]) =>
    Object.values(tags).map((name) => ({ name: inAllLanguages(name), category: inAllLanguages(category) })),
  )
}

/** The muscles that these tags name, in whichever language they were written. */
function musclesAmong(tags: readonly string[]): Muscle[] {
  // Whole tags are compared, so 'lower back' doesn't count as 'back'. Filtering the table instead
  // of the tags yields each muscle once, in table order, even if it is tagged in two languages.
  return (Object.keys(muscles) as Muscle[]).filter((key) => muscles[key].some((name) => tags.includes(name)))
}

/** The address of a drawing of those muscles; none where the tags name no muscle. */
export function musclePicture(tags: readonly string[]): string | undefined {
  const named = musclesAmong(tags)
  // For example, 'waden', 'chest' and 'calves' together give /img/muscles/chest-calves.svg.
  return named.length > 0 ? `/img/muscles/${named.join('-')}.svg` : undefined
}
