import { ref } from 'vue'
import { agendaKinds, seriesMarkOf, type AgendaKind, type KindAndItem } from '@/records/agenda'
import { callWhileLoading, confirmedDeletion, quelvoSwal, showDone, toastFailure } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCallAndLog } from '@/shell/live'
import { textOfLostPlaces } from '../lostPlaces'

const words = {
  liveSession: {
    title: 'modals.viewevent.JUSTTHIS',
    text: 'modals.viewevent.PERIODIC',
    one: 'modals.viewevent.DELETESESSION',
    done: 'library.activity.videosessions.DELETEOK',
  },
  calEventProf: {
    title: 'modals.viewevent.JUSTTHISMEETING',
    text: 'modals.viewevent.PERIODICMEETING',
    one: 'modals.viewevent.DELETEMEETING',
    done: 'library.activity.videosessions.DELETEOKMEETING',
  },
  reminder: {
    title: 'modals.viewevent.JUSTTHISREMINDER',
    text: 'modals.viewevent.PERIODICREMINDER',
    one: 'modals.viewevent.DELETEREMINDER',
    done: 'library.activity.videosessions.DELETEOKREMINDER',
  },
  privateEvent: {
    title: 'modals.viewevent.JUSTTHISPRIVATE',
    text: 'modals.viewevent.PERIODICPRIVATE',
    one: 'modals.viewevent.DELETEPRIVATE',
    done: 'library.activity.videosessions.DELETEOKPRIVATE',
  },
}

/** Names the bookings that are cancelled if the item is deleted, perhaps `withLater` ones of its series. */
async function lostPlaces({ kind, item }: KindAndItem, withLater: boolean): Promise<string> {
  if (kind !== 'liveSession') return ''
  return textOfLostPlaces(await callWhileLoading('bookingsLost', [item._id], withLater), withLater)
}

/**
 * Asks whether to delete the later items of the series too. If the question is closed without an answer, nothing is
 * deleted.
 */
async function wantsLater(kind: AgendaKind, places: string): Promise<boolean> {
  const { title, text, one } = words[kind]
  const answer = await quelvoSwal({
    icon: 'warning',
    title: t(title),
    text: `${t(text)} ${places}`,
    buttons: {
      one: { text: t(one), value: 'one', type: 'secondary', closeModal: true },
      later: {
        text: t('modals.viewevent.DELETE_LATER'),
        value: 'later',
        type: 'critical',
        closeModal: true,
      },
    },
  })
  return answer === 'later'
}

export function useDeleting() {
  /**
   * True from before the call, since the item vanishes before the call's answer is handled. Without it, the viewer
   * would report that the item is gone.
   */
  const isDeleting = ref(false)

  async function remove(shown: KindAndItem): Promise<void> {
    const { kind, item } = shown
    try {
      const text = `${t('modals.newevent.NOTRETURN')} ${await lostPlaces(shown, false)}`
      if (!(await confirmedDeletion({ text }))) return
      const mark = seriesMarkOf(kind, item)
      const series: [string?] = mark && (await wantsLater(kind, await lostPlaces(shown, true))) ? [mark] : []
      isDeleting.value = true
      await callWhileLoading(agendaKinds[kind].remove, item._id, ...series)
    } catch (error) {
      isDeleting.value = false
      return toastFailure(error)
    }
    showDone(t('clients.tags.DELETEFINAL'), t(words[kind].done))
    if (kind === 'liveSession') qvCallAndLog('deleteMeetingEmails', item._id)
  }

  return { remove, isDeleting }
}
