import { ref, watch } from 'vue'
import { supportProfileOf, type Properties, type ServiceAccount } from '@/records/outside'
import { layers } from '@/shell/kit/dialogs/layer'
import { caller, isProfessional } from '@/shell/live'
import { router } from '@/shell/pages/router'
import { widget } from './help'
import { launcherHiders } from './launcher'
import { loadScript } from './loadScript'
import { commandOf, followProfile, professionalToReport } from './services'

/** Loads the support chat. It is told who is signed in, and to hide its button when that is in the way. */
export async function startSupportChat({ key: app_id, url }: ServiceAccount): Promise<void> {
  const command = commandOf('Intercom')
  const isOpen = ref(false)
  const isInTheWay = () => !isOpen.value && (layers.length > 0 || launcherHiders.value > 0)
  let profile: Properties = {}

  /** Updates the global `intercomSettings`, which the chat reads when it starts, and returns it. */
  function settings(): Properties {
    const intercomSettings = { ...profile, app_id, hide_default_launcher: isInTheWay() }
    return Object.assign(window, { intercomSettings }).intercomSettings
  }

  settings()
  if (!(await loadScript(`${url}/widget/${encodeURIComponent(app_id)}`))) return
  widget.value = command

  command('onShow', () => (isOpen.value = true))
  command('onHide', () => (isOpen.value = false))
  // The chat may be opened from a dialog, which would cover it.
  watch(isOpen, letThrough)
  watch(isInTheWay, () => command('update', settings()), { immediate: true })
  watch(
    () => router.currentRoute.value.matched[0],
    () => {
      command('reattach_activator')
      command('update', settings())
    },
  )
  watch(
    () => (isProfessional() ? caller().professional?._id : undefined),
    (_id, before) => {
      if (!before) return
      // The next user of this device must not see the previous user's conversations.
      profile = {}
      command('shutdown')
      command('boot', settings())
    },
  )
  followProfile(supportProfileOf, async ({ _id }) => {
    const professional = await professionalToReport()
    if (professional?._id !== _id) return
    profile = supportProfileOf(professional)
    command('update', settings())
  })
}

/** Makes open dialogs non-modal while the chat is open, because they would otherwise cover and block it. */
function letThrough(isWanted: boolean): void {
  for (const layer of layers) {
    layer.close()
    if (isWanted) layer.show()
    else layer.showModal()
  }
}
