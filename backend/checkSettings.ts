import { is } from './engine/shapes'
import { environmentOf, json } from './environment'
import { readSettings } from './settings'

// Runs beside the build, which takes a minute, so that a wrong setting is reported at once.
try {
  readSettings(process.env)
  // Only the pages use these two. With a wrong one, the home page of professionals doesn't open.
  const read = environmentOf(process.env)
  read('VITE_STEP_TUTORIALS', json(is.object({}), '{"agendaCard":"https://…"}'))
  read('VITE_STEP_TOURS', json(is.object({}), '{"addColsCard":{"es":"408539"}}'))
} catch (error) {
  console.error((error as Error).message)
  process.exitCode = 1
}
