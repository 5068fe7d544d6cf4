import { FolderInUse } from '../engine/failure'
import { readSettings, type Settings } from '../settings'
import { openService } from '../start'
import { runCommand } from '.'
import { backUp } from './backup'
import { askRunning } from './running'

const args = process.argv.slice(2)
try {
  const settings = readSettings(process.env)
  if (args[0] === 'backup') console.log(await backUp(settings.dataDir, args[1]))
  else console.log(await runOn(settings))
} catch (error) {
  console.error(error instanceof Error ? error.message : error)
  process.exitCode = 1
}

/**
 * Only the lock tells whether a backend is running on this folder. The file that names one stays after a stop, and a
 * copy of the folder has it too: there it leads to the backend of the original.
 */
async function runOn(settings: Settings): Promise<string> {
  try {
    return await runAlone(settings)
  } catch (error) {
    const answer = error instanceof FolderInUse && (await askRunning(settings.dataDir, args))
    if (answer) return answer
    throw error
  }
}

async function runAlone(settings: Settings): Promise<string> {
  const service = openService(settings)
  try {
    if (service.isNew) throw new Error(`There are no data in ${settings.dataDir} yet.`)
    return await runCommand(service, args)
  } finally {
    service.close()
  }
}
