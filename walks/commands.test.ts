/*
 * Runs a command on a folder that carries another backend's running.json, and checks that it acts
 * on its own folder.
 */
import { copyFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, onTestFinished, test } from 'vitest'
import { Backend } from './backend'

test('a command for a copy of the data folder leaves the running original alone', async () => {
  const [original, copy] = await Promise.all([Backend.start(), Backend.start()])
  onTestFinished(async () => void (await Promise.all([original.stop(), copy.stop()])))
  await copy.kill()
  copyFileSync(join(original.folder, 'running.json'), join(copy.folder, 'running.json'))

  copy.command('account', 'invalid', 'coach@demo.test')
  // The original still signs the coach in. The copy, started again, must refuse him: the command
  // took effect there.
  await original.tokenOf('coach@demo.test')
  await copy.run()
  await expect(copy.tokenOf('coach@demo.test')).rejects.toThrow()
})
