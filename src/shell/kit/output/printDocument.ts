import { h, nextTick, render, type Component } from 'vue'
import './print.scss'

/** In milliseconds. A picture that doesn't come must not keep the rest from being printed. */
const patience = 5000

let removeSheet: (() => void) | undefined

/** Opens the browser's print dialog with this component alone. The title is what a saved PDF is called. */
export async function printDocument<Props extends object>(
  component: abstract new (...args: never[]) => { $props: Props },
  props: NoInfer<Props>,
  title: string,
): Promise<void> {
  removeSheet?.()
  const sheet = Object.assign(document.createElement('div'), { className: 'print-sheet', inert: true })
  const listening = new AbortController()
  const remove = (removeSheet = () => {
    listening.abort()
    render(null, sheet)
    sheet.remove()
  })
  document.body.append(sheet)
  try {
    render(h(component as Component, props), sheet)
    await nextTick()
  } catch (error) {
    remove()
    throw error
  }
  await Promise.race([loaded(sheet), new Promise((resolve) => setTimeout(resolve, patience))])
  if (!sheet.isConnected) return

  const pageTitle = document.title
  document.title = title
  window.print()
  document.title = pageTitle
  // A phone reads the page while its dialog is open, long after it has reported the print as done.
  for (const sign of ['pointerdown', 'keydown'])
    window.addEventListener(sign, remove, { signal: listening.signal })
}

function loaded(sheet: HTMLElement): Promise<unknown> {
  const pictures = [...sheet.querySelectorAll('img')].map((picture) =>
    Object.assign(picture, { loading: 'eager' }).decode(),
  )
  return Promise.allSettled([...pictures, document.fonts.ready])
}
