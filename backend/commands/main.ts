import { readSettings } from '../settings'
import { openService } from '../start'
import { runCommand } from '.'
import { backUp } from './backup'
import { askRunning } from './running'

const args = process.argv.slice(2)
try {
  const settings = readSettings(process.env)
  if (args[0] === 'backup') console.log(await backUp(settings.dataDir, args[1]))
  else console.log((await askRunning(settings.dataDir, args)) ?? (await runAlone(settings)))
} catch (error) {
  console.error(error instanceof Error ? error.message : error)
  process.exitCode = 1
}

async function runAlone(settings: ReturnType<typeof readSettings>): Promise<string> {
  const service = openService(settings)
  try {
    if (service.isNew) throw new Error(`There are no data in ${settings.dataDir} yet.`)
    return await runCommand(service, args)
  } finally {
    service.close()
  }
}
