import { h, nextTick, render, type Component } from 'vue'
import './print.scss'

/** The time in milliseconds to wait for pictures. Then the document is printed without those that are missing. */
const patience = 5000

let removeSheet: (() => void) | undefined

/**
 * Opens the browser's print dialog with only this component. The title is the name of the file if it is saved as PDF.
 */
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
  // The sheet is removed at the next press: a phone still reads the page after it has reported the print as done.
  for (const sign of ['pointerdown', 'keydown'])
    window.addEventListener(sign, remove, { signal: listening.signal })
}

function loaded(sheet: HTMLElement): Promise<unknown> {
  const pictures = [...sheet.querySelectorAll('img')].map((picture) =>
    Object.assign(picture, { loading: 'eager' }).decode(),
  )
  return Promise.allSettled([...pictures, document.fonts.ready])
}
