export type CsvRow = Record<string, string | number | boolean | Date | null | undefined>

/** What a spreadsheet would run. A negative amount is none of it. */
const formula = /^(?!-\d+([.,]\d+)?$)[=+\-@\t\r]/

/** What would end the cell, or be lost at its ends. */
const needsQuotes = /[",\r\n]|^\s|\s$/

/** A line for each row, below a header of all the rows' keys. */
export function csvText(rows: readonly CsvRow[]): string {
  const columns = [...new Set(rows.flatMap(Object.keys))]
  return columns.length ? [csvLine(columns), ...rows.map((row) => rowLine(row, columns))].join('\r\n') : ''
}

export const rowLine = (row: CsvRow, columns: string[]) => csvLine(columns.map((column) => row[column]))

export const csvLine = (values: CsvRow[string][]) => values.map(cell).join(',')

function cell(value: CsvRow[string]): string {
  if (value instanceof Date) return value.toISOString()
  if (typeof value !== 'string') return String(value ?? '')
  const text = formula.test(value) ? `'${value}` : value
  // Replacing them would leave a text in thousands of pieces, which takes ten times as long.
  return text !== value || needsQuotes.test(text) ? `"${text.split('"').join('""')}"` : text
}
