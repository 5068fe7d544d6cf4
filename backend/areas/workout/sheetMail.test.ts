/*
 * Checks the limits of `sheetMail` and which frame it keeps in front of a sheet.
 */
import { expect, test } from 'vitest'
import { noScriptFrame } from '@/records/outside'
import { sheetMail } from './sheetMail'

test('a sheet may be long, but not deep, and holds nobody up', async () => {
  // The interval fires only while this thread is free, so several ticks show that the cleaning
  // doesn't block it.
  let ticks = 0
  const ticking = setInterval(() => ticks++)
  expect((await sheetMail('<p>Row<br></p>'.repeat(30_000))).text).toContain('Row')
  clearInterval(ticking)
  expect(ticks).toBeGreaterThan(1)
  await expect(sheetMail('<b>'.repeat(166_000))).rejects.toThrow('too-large')
  // `</i>` doesn't match the innermost open `<b>` and closes nothing, so the depth still grows
  // with each repetition.
  await expect(sheetMail('<b></i>'.repeat(70_000))).rejects.toThrow('too-large')
})

test('only our own tag manager may stand before a mailed sheet', async () => {
  const account = { key: 'GTM-1', url: 'https://tags.test' }
  const own = noScriptFrame(account)
  const mailed = (frame: string) => sheetMail(`${frame}<p>Legs</p>`, account)
  expect(own).toContain('https://tags.test/ns.html?id=GTM-1')
  expect(await mailed(own)).toEqual({ html: `${own}<p>Legs</p>`, text: 'Legs' })
  expect((await mailed(own.replace('tags.test', 'else.test'))).html).toBe('<p>Legs</p>')
})
