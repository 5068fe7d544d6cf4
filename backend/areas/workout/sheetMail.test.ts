import { expect, test } from 'vitest'
import { noScriptFrame } from '@/records/outside'
import { sheetMail } from './sheetMail'

test('a sheet may be long, but not deep', () => {
  expect(sheetMail('<p>Row<br></p>'.repeat(1000)).text).toContain('Row')
  expect(() => sheetMail('<b>'.repeat(166_000))).toThrow('too-large')
  expect(() => sheetMail('<b></i>'.repeat(70_000))).toThrow('too-large')
})

test('only our own tag manager may stand before a mailed sheet', () => {
  const account = { key: 'GTM-1', url: 'https://tags.test' }
  const own = noScriptFrame(account)
  const mailed = (frame: string) => sheetMail(`${frame}<p>Legs</p>`, account)
  expect(own).toContain('https://tags.test/ns.html?id=GTM-1')
  expect(mailed(own)).toEqual({ html: `${own}<p>Legs</p>`, text: 'Legs' })
  expect(mailed(own.replace('tags.test', 'else.test')).html).toBe('<p>Legs</p>')
})
