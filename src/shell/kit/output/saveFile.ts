import type { CsvRow } from '@/records/figures/csv'

export function saveFile(name: string, content: Blob): void {
  const href = URL.createObjectURL(content)
  Object.assign(document.createElement('a'), { href, download: name }).click()
  // Some browsers read the content only after they have asked where to save it.
  setTimeout(() => URL.revokeObjectURL(href), 60_000)
}

/** Whether decimals are written with a comma where the device is from. Spreadsheets there expect the same of a file. */
export const hasDecimalComma = () => (1.5).toLocaleString(navigator.language).includes(',')

/** Saves a CSV file from rows, or from a finished text from the backend. */
export async function saveCsv(name: string, content: readonly CsvRow[] | string): Promise<void> {
  const text =
    typeof content === 'string'
      ? content
      : (await import('@/records/figures/csv')).csvText(content, hasDecimalComma())
  // Without this mark at the start, spreadsheet programs show accents wrongly.
  saveFile(name, new Blob([text.replace(/^\uFEFF?/, '\uFEFF')], { type: 'text/csv;charset=utf-8' }))
}

/** Saves a part of the page as a JPEG, with a resolution that is high enough for social networks. */
export async function savePicture(name: string, element: HTMLElement): Promise<void> {
  const { domToBlob } = await import('modern-screenshot')
  saveFile(
    name,
    await domToBlob(element, { type: 'image/jpeg', quality: 1, scale: 3, backgroundColor: '#fff' }),
  )
}
