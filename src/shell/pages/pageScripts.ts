import { log } from '@/shell/log'

/**
 * Attributes that make a control do something without any code of its own:
 * - `data-toggle-state="name"` toggles that class on the body, or on the element that `data-target` selects.
 *   The state is remembered on the device, except with `data-no-persist`.
 * - `data-toggle-fullscreen` switches to full screen and back.
 * - `data-trigger-resize="300"` sends a `resize` event after that many milliseconds, so that the layout is updated.
 */
export function startPageScripts(): void {
  StateToggler.restoreState(document.body)
  document.addEventListener('click', act, { capture: true })
}

const storageKey = 'jq-toggleState'

function storedStates(): string[] {
  try {
    const stored: unknown = JSON.parse(localStorage.getItem(storageKey) ?? '[]')
    return Array.isArray(stored) ? stored.filter((name) => /^\S+$/.test(name)) : []
  } catch {
    return []
  }
}

const keep = (states: string[]) => localStorage.setItem(storageKey, JSON.stringify(states))

const StateToggler = {
  addState: (className: string) => keep([...new Set([...storedStates(), className])]),
  removeState: (className: string) => keep(storedStates().filter((name) => name !== className)),
  restoreState: (element: Element) => element.classList.add(...storedStates()),
}

const resized = () => window.dispatchEvent(new Event('resize'))

function act(event: MouseEvent): void {
  const { target } = event
  const marked = (mark: string) => target instanceof Element && target.closest<HTMLElement>(`[data-${mark}]`)
  const [toggle, resizer] = [marked('toggle-state'), marked('trigger-resize')]
  if (toggle) {
    event.stopPropagation()
    toggleState(toggle.dataset)
  }
  if (marked('toggle-fullscreen')) {
    event.preventDefault()
    toggleFullScreen().catch(() => log('Fullscreen not enabled'))
  }
  if (resizer) setTimeout(resized, Number(resizer.dataset.triggerResize) || 300)
}

function toggleState({ toggleState: className = '', target = 'body', noPersist }: DOMStringMap): void {
  const isOn = document.querySelector(target)?.classList.toggle(className)
  if (noPersist === undefined) StateToggler[isOn ? 'addState' : 'removeState'](className)
  resized()
}

async function toggleFullScreen(): Promise<void> {
  await (document.fullscreenElement
    ? document.exitFullscreen()
    : document.documentElement.requestFullscreen())
}
