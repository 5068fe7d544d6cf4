/*
 * Turns report rows, whose columns have fixed keys, into CSV rows under headings in the reader's
 * language. The row type takes its keys from the table of headings, so a report can't name a
 * column that has no words here. The cells pass through unchanged.
 */
import type { Account } from '@/records'
import type { CsvRow } from '@/records/figures/csv'
import { byLanguage, wordsIn, type InEach } from '@/texts'

/**
 * Each entry is in English, Spanish and German, in that order.
 */
const headings = {
  invoice: ['Invoice', 'Factura', 'Rechnung'],
  creditNote: ['Credit note', 'Abono', 'Gutschrift'],
  date: ['Date', 'Fecha', 'Datum'],
  client: ['Client', 'Cliente', 'Kunde'],
  email: ['E-mail', 'Correo', 'E-Mail'],
  description: ['Description', 'Concepto', 'Beschreibung'],
  status: ['Status', 'Estado', 'Status'],
  currency: ['Currency', 'Moneda', 'Währung'],
  beforeTax: ['Before tax', 'Base imponible', 'Netto'],
  taxRate: ['Tax rate (%)', 'Tipo impositivo (%)', 'Steuersatz (%)'],
  tax: ['Tax', 'Impuestos', 'Steuer'],
  total: ['Total', 'Total', 'Gesamt'],
  refunded: ['Refunded', 'Reembolsado', 'Erstattet'],
  collaborator: ['Team member', 'Colaborador', 'Teammitglied'],
  plan: ['Plan', 'Plan', 'Abo'],
  payments: ['Payments', 'Pagos', 'Zahlungen'],
  pay: ['Team member’s pay', 'Retribución del colaborador', 'Vergütung'],
  tasksAgreed: ['Tasks agreed', 'Tareas acordadas', 'Vereinbarte Aufgaben'],
  tasksPlanned: ['Tasks planned', 'Tareas planificadas', 'Geplante Aufgaben'],
  dietsAgreed: ['Nutrition plans agreed', 'Planes de nutrición acordados', 'Vereinbarte Ernährungspläne'],
  dietsPlanned: ['Nutrition plans scheduled', 'Planes de nutrición programados', 'Geplante Ernährungspläne'],
} satisfies Record<string, InEach>

export type ReportRow = Partial<Record<keyof typeof headings, string | number>>

/** The rows under the headings of their reader's language. */
export function headedFor({ profile }: Account, rows: ReportRow[]): CsvRow[] {
  const heading = (column: string) =>
    wordsIn(profile.language, byLanguage(headings[column as keyof typeof headings]))
  // Columns keep the order in which the report built its row, not that of the table above. The
  // headings become keys, so two columns of one report need different words in each language, or
  // the later cell would replace the earlier one.
  return rows.map((row) =>
    Object.fromEntries(Object.entries(row).map(([column, cell]) => [heading(column), cell])),
  )
}
