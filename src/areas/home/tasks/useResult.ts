import { toRef } from 'vue'
import { useRouter } from 'vue-router'
import { repeatInChat } from '@/areas/workout'
import type { TaskOf, TaskWithResult, TimeSpent } from '@/records/planning'
import { callWhileLoading, defineDrafts, tellDone, useAction, useDraft } from '@/shell/kit'
import { t } from '@/shell/language'

export interface ResultForm {
  distance: string
  calories: string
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

/** Typed where the signal is poor, on a phone that may close the page meanwhile. */
const unsavedResults = defineDrafts<ResultForm, string>('taskResults')

/** The form of a task's result, filled with what is stored or was left unsaved, and what saves it. */
export function useResult(taskNow: () => TaskWithResult, words: Words) {
  const router = useRouter()
  const draft = useDraft(() => formOf(taskNow()), unsavedResults, taskNow()._id)
  const form = toRef(draft, 'value')

  const save = useAction(async () => {
    const task = taskNow()
    const { comments, rpe, rate, share, ...target } = form.value
    await callWhileLoading('setResults', task._id, { target, comments, rpe, rate }, share)
    draft.saved()
    repeatInChat(task, words.opening(), comments)
    tellDone(t('clients.clientside.swal.CONGRAT'), words.done())
    // Who has shown his result to the group finds it there.
    const groupId = share && task.calEventCommunityGroup
    await router.push(
      groupId ? { name: 'clientGroupView', params: { groupId } } : { name: 'dashboardClient' },
    )
  })

  return { form, save }
}

function formOf(task: TaskWithResult): ResultForm {
  const { target, comments = '', rpe, rate } = task.resultCardio ?? {}
  return {
    distance: String(target?.distance ?? ''),
    calories: String(target?.calories ?? ''),
    time: target?.time ?? { hours: '', minutes: '', seconds: '' },
    comments,
    rpe: rpe ? String(rpe) : undefined,
    rate: rate || undefined,
    share: task.type !== 'cardio' ? false : firstShare(task),
  }
}

/** He is asked only where the group allows sharing. */
function firstShare({ communityOriginName, clientPublications, shareWithGroup }: TaskOf<'cardio'>) {
  if (!communityOriginName) return undefined
  return clientPublications ? (shareWithGroup ?? undefined) : false
}
