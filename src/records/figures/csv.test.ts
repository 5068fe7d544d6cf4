/*
 * Checks how single cells are escaped, with commas and with semicolons between them, and how the
 * header is gathered from all rows.
 */
import { expect, test } from 'vitest'
import { csvText } from './csv'

// An apostrophe goes before whatever could start a formula, also after a separator or line break
// inside the text; plain negative amounts keep their form.
test.each([
  ['=SUM(A1)\nmore', `"'=SUM(A1)\nmore"`],
  ['@cmd', `"'@cmd"`],
  ['+34 600', `"'+34 600"`],
  ['-1+1', `"'-1+1"`],
  ['-12.50', '-12.50'],
  [`Eva;=cmd|'/C calc'!A0;`, `"Eva;'=cmd|'/C calc'!A0;"`],
  ['Eva\n"@cmd', `"Eva\n""'@cmd"`],
  ['1;-2,5;-3', '"1;-2,5;-3"'],
  [-3, '-3'],
  ['Gómez, "Ana"', '"Gómez, ""Ana"""'],
])('%j is written as %j', (value, written) => {
  expect(csvText([{ value }])).toBe(`value\r\n${written}`)
})

// Only real numbers get a decimal comma; the text "12.4" stays as typed.
test.each([
  [-1234.5, '-1234,5'],
  ['12.4', '12.4'],
  ['Gómez, Ana', '"Gómez, Ana"'],
  [`Eva,=cmd|'/C calc'!A0`, `"Eva,'=cmd|'/C calc'!A0"`],
  ['1;"+1', `"1;""'+1"`],
  ['2,-5,-1,5', '"2,-5,-1,5"'],
])('where decimals are written with a comma, %j is written as %j between semicolons', (value, written) => {
  expect(csvText([{ value, next: 'x' }], true)).toBe(`value;next\r\n${written};x`)
})

test('a column that the first row lacks is not lost', () => {
  expect(csvText([{ name: 'Eva' }, { name: 'Luis', city: 'Vigo' }])).toBe('name,city\r\nEva,\r\nLuis,Vigo')
})
