/** The built-in font has Latin letters only, and a bracket would end the text. */
const literal = (text: string) => `(${text.replace(/[^ -~¡-ÿ]/gu, '?').replace(/[\\()]/g, '\\$&')})`

/** One page with a heading and a few lines. */
export function pdfOf(heading: string, lines: string[]): Buffer {
  const body = lines.map((line) => `0 -24 Td ${literal(line)} Tj`).join(' ')
  // Each `Td` moves relative to the line before. The heading stands at 760, the first line at 760
  // - 16 - 24 = 720, the next at 696.
  const text = `BT /F 22 Tf 64 760 Td ${literal(heading)} Tj /F 12 Tf 0 -16 Td ${body} ET`
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F 5 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
  ]
  let file = '%PDF-1.4\n'
  // Readers find entries by their position, so each must be exactly 20 bytes long, with the space
  // before the line break.
  let places = '0000000000 65535 f \n'
  for (const [place, object] of objects.entries()) {
    // The length so far is where this object begins. Characters count as bytes only because
    // `literal` leaves nothing beyond Latin-1.
    places += `${String(file.length).padStart(10, '0')} 00000 n \n`
    file += `${place + 1} 0 obj\n${object}\nendobj\n`
  }
  const count = objects.length + 1
  const end = `xref\n0 ${count}\n${places}trailer\n<< /Size ${count} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
  return Buffer.from(file + end, 'latin1')
}
