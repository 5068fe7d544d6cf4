export type CsvRow = Record<string, string | number | boolean | Date | null | undefined>

/**
 * Where a text would begin what a spreadsheet runs. A negative amount is none of it. In countries that write decimals
 * with a comma, spreadsheets also begin a cell at each semicolon, and read quotes in the middle of a line as text.
 */
const startOfFormula = /(?:^|[;\t\r\n]"*)(?=[=+\-@])(?!-\d+([.,]\d+)?(?:$|[;\t\r\n]))/g

/** What could end the cell, or be lost at its ends. */
const needsQuotes = /[",;\t\r\n]|^\s|\s$/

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
  const text = value.replace(startOfFormula, "$&'")
  // Replacing them would leave a text in thousands of pieces, which takes ten times as long.
  return text !== value || needsQuotes.test(text) ? `"${text.split('"').join('""')}"` : text
}
