/*
 * Draws the pictures first, which needs waiting for files, and returns a plain function that later
 * enters them for Eva in the demo's store. Drawings and sittings are matched by position, so both
 * must keep the same order. Eva has to be in the store, under her fixed email, before that
 * function runs.
 */
import { photoSides } from '@/records/evolution'
import { seededIds } from '@/store'
import { keepDrawing } from '@backend/areas/files'
import { calendarDay } from '@backend/areas/planning/demo/results'
import type { Demo } from '@backend/demo'
import { silhouette } from './silhouette'

const colours = { wall: '#e9e4dc', floor: '#cdb99f', skin: '#eec0a0', hair: '#d2a24c', clothes: '#2f5d62' }

/** How many days ago Eva took photos, and how full she was then. */
const sittings = [
  { daysAgo: 192, fullness: 1 },
  { daysAgo: 136, fullness: 0.6 },
  { daysAgo: 80, fullness: 0.3 },
  { daysAgo: 24, fullness: 0.1 },
]

/** Draws Eva's progress into the data folder; the answer lets her hand the photos in. */
export async function drawBodyPhotos(dataDir: string): Promise<(demo: Demo) => void> {
  const newId = seededIds('body photos')
  const draw = (fullness: number) =>
    photoSides.map(async (side) => {
      // Taken before the first await, so ids go out in the order of sittings and sides, however
      // long each drawing takes.
      const _id = newId()
      return {
        _id,
        name: `${side}.png`,
        ...(await keepDrawing(dataDir, _id, silhouette(side, fullness, colours))),
      }
    })
  const drawn = await Promise.all(sittings.map(({ fullness }) => Promise.all(draw(fullness))))

  return ({ store, day, as }) => {
    const eva = store.Clients.findOne({ 'personalData.email': 'eva@demo.test' })!
    const { professionalId, compliance } = eva.subscriptionData
    sittings.forEach(({ daysAgo }, place) => {
      const createdAt = day(-daysAgo)
      const meta = { createdAt, professionalId, clientId: eva._id, type: 'bodyPhoto' as const }
      // Relies on photoSides being in the order front, side, back.
      const [front, side, back] = drawn[place]!.map((file) =>
        store.Images.insert({
          ...file,
          extension: 'png',
          mime: 'image/png',
          owner: eva._id,
          team: professionalId,
          meta,
        }),
      )
      as(eva, createdAt).call(
        'newPhotosForClient',
        eva._id,
        front,
        side,
        back,
        undefined,
        calendarDay(createdAt),
      )
    })
    // Puts back the value read before the calls, so handing in photos leaves her compliance as it
    // was.
    store.Clients.update(eva._id, { 'subscriptionData.compliance': compliance })
  }
}
