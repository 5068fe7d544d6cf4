/*
 * Connects the exercise form to the library's shared editor, supplying the server calls, the words
 * and the tracking that are particular to exercises. The form is turned into fields when the
 * editor asks for them, with a thumbnail added for saving. Deletion takes two steps that share a
 * flag: `confirmDelete` finds out whether workouts use the exercise, and `deleted` acts on it
 * afterwards.
 */
import { watchDebounced } from '@vueuse/core'
import type { Ref } from 'vue'
import { useRoute } from 'vue-router'
import { useLibraryEditor } from '@/areas/library'
import { escaped } from '@/records'
import { inLanguage, isQueueEntry } from '@/records/library'
import { tagDifference, type Exercise, type ExerciseFields } from '@/records/training/exercise'
import { confirmedDeletion } from '@/shell/kit'
import { getAppliedLanguage, t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { analyticsTrack } from '@/shell/tracking'
import { getThumbnailUrl } from '@/shell/videoThumbnails'
import { verticalText } from '@/shell/words/verticals'
import { TRACKING_EVENTS } from '../tracking'
import { fieldsOf, type ExerciseForm } from './form'

/**
 * Where the editor was opened from, by route name. Other routes count as "Library".
 */
const sources: Record<string, string> = {
  libraryWorkouts: 'Workouts creator',
  libraryProgramsView: 'Program creator',
}

/** Saves, validates and deletes an exercise, and reports these actions for tracking. */
export function useExerciseEditor(
  stored: Readonly<Ref<Exercise | undefined>>,
  form: ExerciseForm,
  done: () => void,
) {
  // Read once, so whether this editor creates or edits is settled at set-up. `stored` itself is
  // read again where the current record matters.
  const exercise = stored.value
  const events = TRACKING_EVENTS.library.exercises
  const language = getAppliedLanguage()
  const exercise_id = exercise?._id ?? ''
  const source = sources[String(useRoute().name)] ?? 'Library'
  // Set by `confirmDelete` and read by `deleted`, which therefore has to come after it.
  let leavesWorkouts = false

  const described = ({ images, url, description, tags }: ExerciseFields) => ({
    exercise_id,
    graphical_content_type: images ? 'uploaded image' : url ? 'video link' : 'none',
    instructions_description: inLanguage(description, language),
    list_of_tags: inLanguage(tags, language),
  })
  // Needs a stored exercise, so only the calls that update one use it. Going from tags a, b to b,
  // c gives c, a: first the added, then the dropped.
  const changedTags = () => tagDifference(inLanguage(stored.value!.tags, language), form.tags)

  // Some thumbnails have to be looked up first. This begins as soon as the link is typed, so that the thumbnail can
  // be saved with the exercise.
  watchDebounced(
    () => form.link.trim(),
    (link) => link && getThumbnailUrl(link),
    { debounce: 300 },
  )

  function fields(): ExerciseFields {
    const entered = fieldsOf(form, language)
    const { url } = entered
    // An unchanged link keeps the thumbnail already stored; a new link, or one stored without a
    // thumbnail, has it looked up. If none is found, the field is left out altogether.
    const thumbnailUrl =
      url && ((url === stored.value?.url && stored.value.thumbnailUrl) || getThumbnailUrl(url))
    return thumbnailUrl ? { ...entered, thumbnailUrl } : entered
  }

  async function confirmDelete(final: string, title: string): Promise<boolean> {
    // Workouts may share a name, and the set lists each name once.
    const names = [...new Set(await qvCall('checklWorkoutsByExerciseId', exercise_id))]
    const isInWorkouts = names.length > 0
    // An entry of the review queue still gets the list of workouts in its question, but they
    // aren't updated after its deletion.
    leavesWorkouts = isInWorkouts && !isQueueEntry(stored.value)
    analyticsTrack(events.PRO_library_physical_activity_exercises_exercise_delete_confirmation_view, {
      exercise_id,
    })
    // The names go into HTML, so they are escaped.
    const list = names.map((name) => `<li><strong>${escaped(name)}</strong></li>`).join('')
    const usage = {
      text: `<p>${verticalText('modals.viewexercise.REMEMBER')}:</p><ul>${list}</ul>${final}`,
      textClass: 'text-start',
    }
    return confirmedDeletion({ title, ...(isInWorkouts ? usage : { text: final }) })
  }

  function deleted(): void {
    analyticsTrack(events.PRO_library_physical_activity_exercises_exercise_delete_complete, { exercise_id })
    // Not awaited: the exercise is already deleted, so a failure here is only logged and doesn't
    // hold up the editor.
    if (leavesWorkouts) qvCall('updateExercisesInWorkouts', exercise_id).catch(console.error)
  }

  function saving(): void {
    const event = exercise
      ? events.PRO_library_physical_activity_exercises_exercise_detail_save
      : events.PRO_library_physical_activity_exercises_create_exercise_save
    analyticsTrack(event, { ...described(fields()), exercise_name: form.name.trim() })
  }

  if (!exercise)
    analyticsTrack(events.PRO_library_physical_activity_exercises_create_exercise_view, { source })
  else
    analyticsTrack(events.PRO_library_physical_activity_exercises_exercise_detail_view, {
      ...described(exercise),
      source,
    })

  return useLibraryEditor({
    item: () => stored.value,
    // Only saving needs the thumbnail. For other purposes the fields come straight from the form,
    // without a lookup.
    fields: (purpose) => (purpose === 'save' ? fields() : fieldsOf(form, language)),
    calls: {
      add: (given) => qvCall('addExercisePrivate', given),
      addToValidate: (given) => qvCall('addExerciseToValidate', given),
      // The three update calls also send the changed tags, worked out at the moment of the call
      // against the stored exercise.
      update: (given, id) => qvCall('updateExercise', given, id, changedTags()),
      returnValidation: (given, id) => qvCall('updateExerciseReturnValidation', given, id, changedTags()),
      updateToValidate: (given, id) => qvCall('updateExerciseToValidate', given, id, changedTags()),
      validate: (id) => qvCall('validateExercise', id),
      remove: (id) => qvCall('removeExercise', id),
    },
    words: {
      createdTitle: t('modals.viewexercise.NEWEXERCISE'),
      created: t('modals.viewexercise.CREATEXERCISE'),
      updated: t('modals.viewexercise.UPDATEXERCISE'),
      sentToReview: t('modals.viewexercise.VALEXERCISE'),
      validateQuestion: t('library.nutrition.valcontent.VALEXERCISE'),
      validateYes: t('library.nutrition.valcontent.VALIDATEYES'),
      validated: t('modals.viewexercise.VALIDATEOK'),
      deleteWarning: t('library.activity.exercises.NOTRETURN'),
      deleted: t('library.activity.exercises.DELETEOK'),
    },
    confirmDelete,
    saving,
    deleted,
    done,
  })
}
