import Papa from 'papaparse'

export type CsvRow = Record<string, string | number | boolean | Date | null | undefined>

/** What a spreadsheet would run. A negative amount is none of it. */
const formula = /^(?!-\d+([.,]\d+)?$)[=+\-@\t\r]/

export const columnsOf = (rows: readonly CsvRow[]) => [...new Set(rows.flatMap(Object.keys))]

/** A line for each row, below a header of all the rows' keys. */
export function csvText(rows: readonly CsvRow[], columns = columnsOf(rows), header = true): string {
  return columns.length ? Papa.unparse([...rows], { columns, header, escapeFormulae: formula }) : ''
}
