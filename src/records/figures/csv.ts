import Papa from 'papaparse'

export type CsvRow = Record<string, string | number | boolean | Date | null | undefined>

/** What a spreadsheet would run. A negative amount is none of it. */
const formula = /^(?!-\d+([.,]\d+)?$)[=+\-@\t\r]/

/** A header of all the rows' keys, and a line for each row. */
export function csvText(rows: readonly CsvRow[]): string {
  const columns = [...new Set(rows.flatMap(Object.keys))]
  return columns.length ? Papa.unparse([...rows], { columns, escapeFormulae: formula }) : ''
}
