/*
 * Works in two steps, because drawing has to wait and the demo's records are written without
 * waiting. First the portraits and logos are drawn and handed to keepDrawing, which leaves an id
 * and a size for each. The function returned then inserts the image records and links them to
 * professionals and clients. It takes faces from the front of two shared lists, so the order of
 * its calls decides who gets which face, and a second run would find those faces gone.
 */
import type { Professional, StoredFile } from '@/records'
import { seededIds } from '@/store'
import { keepDrawing } from '@backend/areas/files'
import type { Demo } from '.'
import { logo, portrait } from './portrait'

/** More faces than there are people, so that nobody shares one. */
const facesOfEach = 22

type Drawn = Pick<StoredFile, '_id' | 'size'>

/** Draws faces and logos into the data folder. The returned function gives them to the people of the demo. */
export async function drawPictures(dataDir: string): Promise<(demo: Demo) => void> {
  const newId = seededIds('pictures')
  // The id is taken before the first await, so ids follow the order in which drawings are started,
  // not the order in which they are finished.
  const draw = async (svg: string): Promise<Drawn> => {
    const _id = newId()
    return { _id, ...(await keepDrawing(dataDir, _id, svg)) }
  }
  const faces = (gender: 'female' | 'male') =>
    Promise.all(Array.from({ length: facesOfEach }, (_, number) => draw(portrait(gender, number))))
  const [female, male, peak, barbell] = await Promise.all([
    faces('female'),
    faces('male'),
    draw(logo('#1f6f5c', 'peak')),
    draw(logo('#23395d', 'barbell')),
  ])

  return ({ store, day, teams }) => {
    // A professional without a leader is a team alone, so the owner's own id stands in for the
    // team.
    const keep = (drawn: Drawn, owner: Professional, meta: StoredFile['meta'], name: string) =>
      store.Images.insert({
        ...drawn,
        name: `${name}.png`,
        extension: 'png',
        mime: 'image/png',
        owner: owner._id,
        team: owner.subscriptionData.teamProfessional ?? owner._id,
        meta,
      })
    const profile = (person: Professional, face: Drawn, brand?: Drawn) => {
      const meta = { createdAt: day(-300), professionalId: person._id }
      store.Professionals.update(person._id, {
        'personalData.images': {
          profileId: keep(face, person, { ...meta, type: 'profilePhoto' }, 'photo'),
          ...(brand && { logoId: keep(brand, person, { ...meta, type: 'logo' }, 'logo') }),
        },
      })
    }
    // Staff choose before the clients do: the coach gets female face 0 and the nutritionist face
    // 1. The assertions hold because each list starts with 22 faces.
    profile(teams.coach, female.shift()!, peak)
    profile(teams.trainer, male.shift()!)
    profile(teams.nutritionist, female.shift()!)
    profile(teams.rival, male.shift()!, barbell)

    const leaders = { [teams.coach._id]: teams.coach, [teams.rival._id]: teams.rival }
    // Places 3, 7, 11 and so on stay without a picture and use up no face.
    for (const [place, client] of store.Clients.find().entries()) {
      // Some people have no picture, so that the demo shows initials too.
      const face =
        place % 4 === 3 ? undefined : (client.personalData.gender === 'male' ? male : female).shift()
      // Also reached when a list has run out, since shift gives undefined then.
      if (!face) continue
      const meta = { createdAt: client.createdAt, clientId: client._id, type: 'profilePhoto' as const }
      // The picture belongs to the professional who leads the client, and only its meta names the
      // client. A client of anybody but the coach or the rival would find no owner here and fail.
      const imgId = keep(face, leaders[client.subscriptionData.professionalId]!, meta, 'photo')
      store.Clients.update(client._id, { imgId })
    }
  }
}
