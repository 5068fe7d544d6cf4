import { readSettings } from './settings'

// Beside the build, which takes a minute: a wrong setting is told at once.
try {
  readSettings(process.env)
} catch (error) {
  console.error((error as Error).message)
  process.exitCode = 1
}
