import { readSettings } from '../settings'
import { openService } from '../start'
import { runAccountCommand } from './accounts'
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
    return await service.run((context) => runAccountCommand(context, args))
  } finally {
    service.close()
  }
}
