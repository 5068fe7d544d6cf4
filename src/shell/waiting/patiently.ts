import { online } from './online'

/**
 * Loads what nobody has pressed for, such as a part of a page: asks again after a lost request, ever later, and when the
 * line is back. Whoever has pressed something is told instead.
 */
export async function patiently<Loaded>(load: () => Promise<Loaded>, pauseMs = 500): Promise<Loaded> {
  try {
    return await load()
  } catch (error) {
    console.warn(error)
    await new Promise((resolve) => setTimeout(resolve, pauseMs))
    await online()
    return patiently(load, 2 * pauseMs)
  }
}
