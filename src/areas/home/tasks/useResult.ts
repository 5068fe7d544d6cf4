import { ref } from 'vue'
import { useRouter } from 'vue-router'
import { repeatInChat } from '@/areas/workout'
import type { TaskOf, TimeSpent } from '@/records/planning'
import { callWhileLoading, tellDone, useAction } from '@/shell/kit'
import { t } from '@/shell/language'

export interface ResultForm {
  distance: string
  calories: string
  time: TimeSpent
  comments: string
  rpe?: string
  /** Whether the group that the task comes from may see it. */
  share?: boolean
}

interface Words {
  /** What stands before the comment in the chat. */
  opening: () => string
  done: () => string
}

/** The form of a task's result, filled with what is stored, and what saves it. */
export function useResult(task: TaskOf<'cardio' | 'videoSession' | 'liveSession'>, words: Words) {
  const router = useRouter()
  const { target, comments = '', rpe } = task.resultCardio ?? {}
  const form = ref<ResultForm>({
    distance: String(target?.distance ?? ''),
    calories: String(target?.calories ?? ''),
    time: target?.time ?? { hours: '', minutes: '', seconds: '' },
    comments,
    rpe: rpe ? String(rpe) : undefined,
    share: task.type !== 'cardio' ? false : firstShare(task),
  })

  const save = useAction(async () => {
    const { comments, rpe, share, ...target } = form.value
    await callWhileLoading('setResults', task._id, { target, comments, rpe }, share)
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

/** He is asked only where the group allows sharing. */
function firstShare({ communityOriginName, clientPublications, shareWithGroup }: TaskOf<'cardio'>) {
  if (!communityOriginName) return undefined
  return clientPublications ? (shareWithGroup ?? undefined) : false
}
