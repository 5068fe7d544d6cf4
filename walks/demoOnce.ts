import { Backend } from './backend'

/** Runs once before all end-to-end tests: makes the demo data, of which each backend then gets a copy. */
export default async function demoOnce() {
  process.env.WALK_DEMO_DAY = new Date().toDateString()
  const backend = await Backend.start()
  await backend.kill()
  process.env.WALK_DEMO = backend.folder
  return () => backend.stop()
}
