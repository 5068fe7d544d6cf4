import { webAddressOf } from '@/records'
import { libraryIdOf, modeOf, type WorkoutContent, type WorkoutItem } from '@/records/training'
import type { Exercise } from '@/records/training/exercise'
import { wordsIn } from '@/texts'
import { mailsIn } from '@backend/engine'

const mail = mailsIn({
  en: {
    workout: {
      SUBJECT: '__professional__ sends you “__title__”',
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

const joined = (parts: (string | false | undefined)[], between: string) => parts.filter(Boolean).join(between)

const restText = (words: Words, seconds?: string) => Number(seconds) > 0 && `${words.rest}: ${seconds} s`

const exerciseText = (name: string, details: (string | false | undefined)[], video?: string | false) =>
  joined([`• ${name}`, ...details, video && webAddressOf(video)], '\n  ')

/** The link that an exercise has by now, or else the one that its workout has kept. */
type VideoOf = (exerciseId: string, kept?: string | false) => string | false | undefined

function itemText(item: WorkoutItem, words: Words, isStandard: boolean, videoOf: VideoOf): string | false {
  switch (item.type) {
    case 'block':
      return joined([item.titleBlock.toUpperCase(), item.descriptionBlock], '\n')
    case 'rest':
      return restText(words, item.rest)
    case 'simple': {
      const sets = joined([`${words.sets}: ${item.sets}`, item.target], ' × ')
      const plan = isStandard ? [sets, restText(words, item.rest)] : []
      const video = videoOf(item.exerciseId, item.url_provisional)
      return !item.removed && exerciseText(item.name_provisional, [...plan, item.notes], video)
    }
    case 'superset': {
      const members = item.supersetExercises
        .filter(({ removed }) => !removed)
        .map((member) =>
          exerciseText(
            member.supersetName_provisional,
            [member.supersetTarget, restText(words, member.supersetRest), member.supersetNotes],
            videoOf(member.supersetExerciseId, member.supersetUrl_provisional),
          ),
        )
      return joined([`${words.superset}: ${item.rounds}`, ...members], '\n')
    }
  }
}

export function workoutMail(
  language: string,
  workout: WorkoutContent,
  people: { name: string; professional: string },
  library: readonly Exercise[],
) {
  const words = wordsIn(language, vocabulary)
  const videoOf: VideoOf = (id, kept) => library.find(({ _id }) => _id === libraryIdOf(id))?.url ?? kept
  const items = workout.exercises.map((item) =>
    itemText(item, words, modeOf(workout) === 'standard', videoOf),
  )
  return mail(language, 'workout', {
    ...people,
    title: workout.name,
    plan: joined([workout.description, ...items], '\n\n'),
  })
}
