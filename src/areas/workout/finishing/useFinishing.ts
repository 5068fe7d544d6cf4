import { getCurrentInstance } from 'vue'
import { useRouter } from 'vue-router'
import { sharingOf } from '@/records/workout'
import { addDraft, callWhileLoading, confirmed, showDone, toast, useAction } from '@/shell/kit'
import { t } from '@/shell/language'
import { connection, qvCall } from '@/shell/live'
import { verticalText } from '@/shell/words/verticals'
import { placeAfterFinishing } from '../run/leaving'
import { useRun } from '../run/useRun'
import { postFeedback } from './feedback'

/** The two ways out of the finishing form. Both keep the run until the backend has answered. */
export function useFinishing() {
  const run = useRun()
  const router = useRouter()

  let heard = 0
  addDraft(getCurrentInstance()!, {
    async settled() {
      const isSettled = await run.settled()
      heard = connection.seenVersion
      return isSettled
    },
    // Naming the workout in `to` lets the result wait for a connection, and it is sent even if the page is closed
    // meanwhile. Starting again doesn't wait: it would delete the result later, when nobody expects it any more.
    hold: (act) =>
      act && Object.assign(act, { heard, ...(finish.busy && { to: run.task._id, title: run.task.title }) }),
  })

  const finish = useAction(async () => {
    const { task, items } = run
    const {
      comments,
      rpe,
      rate,
      day,
      images,
      share,
      time = { hours: '', minutes: '', seconds: '' },
    } = run.summary
    const general = { comments, ...(rpe && { rpe }), ...(rate && { rate }), time, dateCompleted: day }
    const byWhom = run.byProfessional ? ([true] as const) : ([] as const)
    const sent = run.handOver()
    const sharing = sharingOf(task, share)
    const answer = qvCall('setWorkoutResults', task._id, items, general, images, sharing, ...byWhom)
    answer.then(() => run.markArrived(sent), run.takeBack)
    await Promise.all([
      answer,
      // Sent after the result: the backend accepts a comment on an exercise that the coach has removed only once
      // there is one.
      run.comments.sendAll(),
    ])
    // Those that the client has written since pressing "Finish".
    await run.comments.sendAll()
    postFeedback(task, comments)
    // The run knows what is left to send, also when the client has corrected something and finished again meanwhile.
    finish.enteredLate = false
    // Something was entered since, or a photo is still being uploaded.
    if ((run.isUnderWay && !run.isSent) || finish.uploading) return toast(t('kit.draft.ENTERED_SINCE'))
    showDone(
      t('clients.clientside.swal.CONGRAT'),
      task.completed
        ? t('clients.clientside.swal.TRAINEDITEDSUCCESSFULLY')
        : t('clients.clientside.swal.TRAINSAVEDSUCCESSFULLY'),
    )
    // `replace`, so that the browser's back button doesn't lead into the finished workout.
    await router.replace(placeAfterFinishing(run))
  })

  const repeat = useAction(async () => {
    const question = {
      icon: 'info' as const,
      title: t('clients.clientside.swal.MOMENT'),
      text: verticalText('modals.workoutModal.REPEATTRAININGINFO'),
      cancel: t('clients.clientside.swal.NOCANCEL'),
      confirm: verticalText('modals.workoutModal.REPEATTRAINING'),
    }
    if (!(await confirmed(question))) return
    const before = run.stored
    await callWhileLoading('resetWorkoutResults', run.task)
    run.forget(before)
    run.finishing = false
  })

  return { finish, repeat }
}
