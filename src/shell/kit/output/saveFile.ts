import type { CsvRow } from '@/records/figures/csv'

export function saveFile(name: string, content: Blob): void {
  const href = URL.createObjectURL(content)
  Object.assign(document.createElement('a'), { href, download: name }).click()
  // Some browsers fetch it only after they have asked where to save it.
  setTimeout(() => URL.revokeObjectURL(href), 60_000)
}

/** Takes rows, or the text that the backend has made of them. */
export async function saveCsv(name: string, content: readonly CsvRow[] | string): Promise<void> {
  const text =
    typeof content === 'string' ? content : (await import('@/records/figures/csv')).csvText(content)
  // Without this mark at the start spreadsheets misread every accent.
  saveFile(name, new Blob([text.replace(/^\uFEFF?/, '\uFEFF')], { type: 'text/csv;charset=utf-8' }))
}

/** A part of the page as a JPEG, sharp enough to be posted. */
export async function savePicture(name: string, element: HTMLElement): Promise<void> {
  const { domToBlob } = await import('modern-screenshot')
  saveFile(
    name,
    await domToBlob(element, { type: 'image/jpeg', quality: 1, scale: 3, backgroundColor: '#fff' }),
  )
}
