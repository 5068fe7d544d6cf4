import { onScopeDispose, ref } from 'vue'

/** How many of the components on screen need the corner in which the support chat's launcher floats. */
export const launcherHiders = ref(0)

/** For a page; dialogs and drawers hide the launcher by themselves. */
export function useHiddenLauncher(): void {
  launcherHiders.value++
  onScopeDispose(() => launcherHiders.value--)
}
