import { onScopeDispose, ref } from 'vue'

/** The number of visible components that need the corner with the support chat's button. */
export const launcherHiders = ref(0)

/** Hides the support chat's button while the component is shown. Dialogs and drawers hide it by themselves. */
export function useHiddenLauncher(): void {
  launcherHiders.value++
  onScopeDispose(() => launcherHiders.value--)
}
