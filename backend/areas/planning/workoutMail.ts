/*
 * Puts a workout into the words of a mail to a client, in English, Spanish or German.
 * `workoutMail` turns each item of the workout into a paragraph by way of `itemText` and sets
 * these into the frame of `mail`. The helpers return false, undefined or an empty string for what
 * there is nothing to say about, and `joined` leaves it out, so no blank lines or dangling
 * separators remain.
 */
import { webAddressOf } from '@/records'
import { inLanguage } from '@/records/library'
import { libraryIdOf, modeOf, type WorkoutContent, type WorkoutItem } from '@/records/training'
import { isNameOf, type Exercise } from '@/records/training/exercise'
import { wordsIn } from '@/texts'
import { mailsIn } from '@backend/engine'

/**
 * The placeholders are the keys that `workoutMail` passes, so each language has to use the same
 * ones. A language added here needs its words in `vocabulary` too.
 */
const mail = mailsIn({
  en: {
    workout: {
      SUBJECT: '__professional__ has sent you “__title__”',
      TEXT: 'Hello __name__,\n\nHere is “__title__”.\n\n__plan__\n\nEnjoy it!\n__professional__',
    },
  },
  es: {
    workout: {
      SUBJECT: '__professional__ te envía «__title__»',
      TEXT: 'Hola, __name__:\n\nAquí tienes «__title__».\n\n__plan__\n\n¡A por ello!\n__professional__',
    },
  },
  de: {
    workout: {
      SUBJECT: '__professional__ schickt dir „__title__“',
      TEXT: 'Hallo __name__,\n\nhier ist „__title__“.\n\n__plan__\n\nViel Spaß!\n__professional__',
    },
  },
})

const vocabulary = {
  en: { rest: 'Rest', sets: 'Sets', superset: 'Superset, rounds' },
  es: { rest: 'Descanso', sets: 'Series', superset: 'Superserie, rondas' },
  de: { rest: 'Pause', sets: 'Sätze', superset: 'Supersatz, Runden' },
}

type Words = (typeof vocabulary)['en']

/**
 * Drops empty strings as well as false and undefined: 'Sets: 3' with an empty target stays 'Sets:
 * 3', without the ' × '.
 */
const joined = (parts: (string | false | undefined)[], between: string) => parts.filter(Boolean).join(between)

/**
 * '60' gives 'Rest: 60 s'. A missing, empty, zero or non-numeric value fails the comparison and
 * gives false.
 */
const restText = (words: Words, seconds?: string) => Number(seconds) > 0 && `${words.rest}: ${seconds} s`

/**
 * The separator carries the indent, so every detail stands on a line of its own below the bullet.
 */
const exerciseText = (name: string, details: (string | false | undefined)[], video?: string | false) =>
  joined([`• ${name}`, ...details, video && webAddressOf(video)], '\n  ')

/** An exercise's name and video as the library has them now, or else as the workout has kept them. */
interface Library {
  nameOf(exerciseId: string, kept: string): string
  videoOf(exerciseId: string, kept?: string | false): string | false | undefined
}

/**
 * A result of false or an empty string means that the item gets no paragraph.
 */
function itemText(item: WorkoutItem, words: Words, isStandard: boolean, library: Library): string | false {
  switch (item.type) {
    case 'block':
      return joined([item.titleBlock.toUpperCase(), item.descriptionBlock], '\n')
    case 'rest':
      return restText(words, item.rest)
    case 'simple': {
      const sets = joined([`${words.sets}: ${item.sets}`, item.target], ' × ')
      // Outside the standard mode, sets, target and rest are left out, and only the name, notes
      // and video remain.
      const plan = isStandard ? [sets, restText(words, item.rest)] : []
      const name = library.nameOf(item.exerciseId, item.name_provisional)
      const video = library.videoOf(item.exerciseId, item.url_provisional)
      // A removed exercise stays in the workout's list but must not reach the client.
      return !item.removed && exerciseText(name, [...plan, item.notes], video)
    }
    case 'superset': {
      const members = item.supersetExercises
        .filter(({ removed }) => !removed)
        .map((member) =>
          exerciseText(
            library.nameOf(member.supersetExerciseId, member.supersetName_provisional),
            [member.supersetTarget, restText(words, member.supersetRest), member.supersetNotes],
            library.videoOf(member.supersetExerciseId, member.supersetUrl_provisional),
          ),
        )
      return joined([`${words.superset}: ${item.rounds}`, ...members], '\n')
    }
  }
}

/**
 * `exercises` are the library entries that the caller has looked up. One that is not among them
 * appears with the name and video kept in the workout.
 */
export function workoutMail(
  language: string,
  workout: WorkoutContent,
  people: { name: string; professional: string },
  exercises: readonly Exercise[],
) {
  const words = wordsIn(language, vocabulary)
  // The id in a workout is not always the library's own, so `libraryIdOf` converts it before the
  // comparison.
  const known = (id: string) => exercises.find(({ _id }) => _id === libraryIdOf(id))
  const library: Library = {
    nameOf(id, kept) {
      const name = known(id)?.name
      // The translated name is taken only if the kept one is a name of this exercise. A name that
      // was worded differently in the workout is left as it is.
      return name && isNameOf(name, kept) ? inLanguage(name, language) : kept
    },
    // With `??` the kept video is used only if the library has none at all; an empty `url` there
    // counts as an answer and gives no link.
    videoOf: (id, kept) => known(id)?.url ?? kept,
  }
  const items = workout.exercises.map((item) =>
    itemText(item, words, modeOf(workout) === 'standard', library),
  )
  return mail(language, 'workout', {
    ...people,
    title: workout.name,
    plan: joined([workout.description, ...items], '\n\n'),
  })
}
