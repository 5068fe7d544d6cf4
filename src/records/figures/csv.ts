export type CsvRow = Record<string, string | number | boolean | Date | null | undefined>

/**
 * Where a text would begin what a spreadsheet runs. A negative amount is none of it. The file may be opened in a
 * country that separates cells by the other character: then a cell also begins at each of those, and quotes in the
 * middle of a line are read as text.
 */
const startOfFormula = /(?:^|[,;\t\r\n]"*)(?=[=+\-@])(?!-\d+([.,]\d+)?(?:$|[,;\t\r\n]))/g

/** What could end the cell, or be lost at its ends. */
const needsQuotes = /[",;\t\r\n]|^\s|\s$/

/**
 * A line for each row, below a header of all the rows' keys. With `decimalComma`, semicolons separate the cells, as
 * spreadsheets expect it where decimals are written with a comma.
 */
export function csvText(rows: readonly CsvRow[], decimalComma = false): string {
  const columns = [...new Set(rows.flatMap(Object.keys))]
  const lines = rows.map((row) => rowLine(row, columns, decimalComma))
  return columns.length ? [csvLine(columns, decimalComma), ...lines].join('\r\n') : ''
}

export const rowLine = (row: CsvRow, columns: string[], decimalComma: boolean) =>
  csvLine(
    columns.map((column) => row[column]),
    decimalComma,
  )

export const csvLine = (values: CsvRow[string][], decimalComma: boolean) =>
  values.map((value) => cell(value, decimalComma)).join(decimalComma ? ';' : ',')

function cell(value: CsvRow[string], decimalComma: boolean): string {
  if (value instanceof Date) return value.toISOString()
  if (typeof value === 'number' && decimalComma) return String(value).replace('.', ',')
  if (typeof value !== 'string') return String(value ?? '')
  const text = value.replace(startOfFormula, "$&'")
  // Replacing them would leave a text in thousands of pieces, which takes ten times as long.
  return text !== value || needsQuotes.test(text) ? `"${text.split('"').join('""')}"` : text
}
