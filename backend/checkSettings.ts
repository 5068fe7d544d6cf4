import { readSettings } from './settings'

// Runs beside the build, which takes a minute, so that a wrong setting is reported at once.
try {
  readSettings(process.env)
} catch (error) {
  console.error((error as Error).message)
  process.exitCode = 1
}
