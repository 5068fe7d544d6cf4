import { readSettings } from '../settings'
import { openService } from '../start'
import { runCommand } from '.'
import { askRunning } from './running'

const settings = readSettings(process.env)
const args = process.argv.slice(2)
try {
  console.log((await askRunning(settings.dataDir, args)) ?? (await runAlone()))
} catch (error) {
  console.error(error instanceof Error ? error.message : error)
  process.exitCode = 1
}

async function runAlone(): Promise<string> {
  const service = openService(settings)
  try {
    if (service.isNew) throw new Error(`There are no data in ${settings.dataDir} yet.`)
    return await runCommand(service, args)
  } finally {
    service.close()
  }
}
