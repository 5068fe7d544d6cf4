import { toRef } from 'vue'
import { useRouter } from 'vue-router'
import { repeatInChat } from '@/areas/workout'
import {
  itemOf,
  type Amount,
  type AnyTask,
  type TaskOf,
  type TaskWithResult,
  type TimeSpent,
} from '@/records/planning'
import { callWhileLoading, defineDrafts, showDone, toast, useAction, useDraft } from '@/shell/kit'
import { t } from '@/shell/language'
import { replicas } from '@/shell/live'
import { today } from '@/shell/words/dates'
import { copyOf } from '@/store'
import { distanceShown, distanceToStore } from './distance'
import { ownActivity } from './ownActivity'

export interface ResultForm {
  /** In the client's unit. */
  distance?: number
  calories?: number
  time: TimeSpent
  comments: string
  rpe?: string
  rate?: number
  /** Whether the group that the task comes from may see it. */
  share?: boolean
}

interface Words {
  /** What stands before the comment in the chat. */
  opening: () => string
  done: () => string
}

/**
 * Results that are typed but not saved: the signal may be poor, and the phone may close the page. Each is kept with
 * the task as it was then, since the coach may replace the task's activity meanwhile.
 */
const unsavedResults = defineDrafts<ResultForm, AnyTask>('taskResults')

const asBegun = (task: AnyTask) => unsavedResults.latest(({ _id }) => _id === task._id)?.destination

/**
 * The task with the activity for which the client has begun to enter a result, even if the coach has replaced it
 * since.
 */
export function taskBegun(task: AnyTask): AnyTask {
  const begun = asBegun(task)
  return begun && itemOf(begun) !== itemOf(task) ? begun : task
}

/** The form of a task's result, filled with what is stored or was left unsaved, and what saves it. */
export function useResult(taskNow: () => TaskWithResult, words: Words) {
  const router = useRouter()
  const draft = useDraft(() => formOf(taskNow()), {
    drafts: unsavedResults,
    destination: asBegun(taskNow()) ?? taskNow(),
  })
  const form = toRef(draft, 'value')

  const save = useAction(async () => {
    const task = taskNow()
    const sent = copyOf(form.value)
    const { comments, rpe, rate, share, time, distance, calories = '' } = sent
    const target = { time, distance: String(distanceToStore(distance) ?? ''), calories: String(calories) }
    const asked = replicas.CalEvents.get(task._id)
    const isSwapped = asked && itemOf(asked) !== itemOf(task)
    if (isSwapped) {
      const done = { ...target, details: comments, effort: rpe }
      await callWhileLoading('addEventToClient', ownActivity(task.title, today(), done))
    } else await callWhileLoading('setResults', task._id, { target, comments, rpe, rate }, share)
    repeatInChat(task, words.opening(), comments, task.resultCardio?.comments)
    // The draft knows whether anything is left to send, unless the activity was replaced.
    if (!isSwapped) save.enteredLate = false
    // A replaced activity was added as one of the client's own. Sending it again would add a second one.
    if (isSwapped) draft.saved()
    else if (!draft.saved(sent)) return toast(t('kit.draft.ENTERED_SINCE'))
    showDone(t('clients.clientside.swal.CONGRAT'), isSwapped ? t('home.activity.SAVED') : words.done())
    // A client who has shared the result with the group is led to the group.
    const groupId = share && task.calEventCommunityGroup
    await router.push(
      groupId ? { name: 'clientGroupView', params: { groupId } } : { name: 'dashboardClient' },
    )
  })

  return { draft, form, save }
}

const numberIn = (amount: Amount = '') => Number(String(amount).replace(',', '.')) || undefined

function formOf(task: TaskWithResult): ResultForm {
  const { target, comments = '', rpe, rate } = task.resultCardio ?? {}
  return {
    distance: distanceShown(numberIn(target?.distance)),
    calories: numberIn(target?.calories),
    time: target?.time ?? { hours: '', minutes: '', seconds: '' },
    comments,
    rpe: rpe ? String(rpe) : undefined,
    rate: rate || undefined,
    share: task.type !== 'cardio' ? false : firstShare(task),
  }
}

/** The client is asked only where the group allows sharing. */
function firstShare({ communityOriginName, clientPublications, shareWithGroup }: TaskOf<'cardio'>) {
  if (!communityOriginName) return undefined
  return clientPublications ? (shareWithGroup ?? undefined) : false
}
