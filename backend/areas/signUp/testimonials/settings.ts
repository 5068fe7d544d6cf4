import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { byLanguage } from '@/texts'
import { is, type Taken } from '@backend/engine/shapes'
import { readSettingsFile } from '@backend/environment'

const testimonials = is.list(
  is.object({ quote: is.filled(400), name: is.filled(100), handle: is.filled(100), photo: is.filled(2000) }),
  3,
)
const inLanguages = is.partial(byLanguage([testimonials]))

export type Testimonials = Taken<typeof inLanguages>

/**
 * Reads `testimonials.json` from the data folder: what professionals say about the service, for visitors who consider
 * registering.
 */
export function readTestimonials(dataDir: string): Testimonials | undefined {
  const path = join(dataDir, 'testimonials.json')
  return existsSync(path) ? readSettingsFile(inLanguages, path) : undefined
}
