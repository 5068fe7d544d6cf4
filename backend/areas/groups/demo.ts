/*
 * Founds the four demo groups by making the call as their leaders, each on a past day. Other demo
 * steps find these groups by their exact names, so a name changed here has to be changed there
 * too.
 */
import type { Demo } from '@backend/demo'

export function fillGroups({ store, as, day, teams: { coach, trainer, nutritionist, rival } }: Demo): void {
  // A name without a matching tag of the coach's team is left out silently, so the tags have to be
  // stored first.
  const tagged = (...names: string[]) =>
    store.Tags.find({ team: coach._id, name: { $in: names } }).map(({ _id }) => _id)

  as(coach, day(-200)).call('addCommunityGroup', {
    name: 'Tablón de Estudio Norte',
    description: 'Horarios, festivos y novedades del estudio.',
    collaboratorId: [trainer._id, nutritionist._id],
    tags: 'all',
    contentOwner: 'cols',
    clientPublications: 'false',
  })
  as(coach, day(-120)).call('addCommunityGroup', {
    name: 'Club de fuerza',
    description: 'El entreno de la semana, dudas de técnica y vuestras marcas.',
    collaboratorId: [trainer._id],
    tags: tagged('fuerza', 'reto 90 días'),
    logic: 'or',
    contentOwner: 'all',
    clientPublications: 'true',
  })
  as(coach, day(-60)).call('addCommunityGroup', {
    name: 'Corredores del Norte',
    description: 'Salidas de los sábados y preparación de carreras.',
    tags: tagged('running'),
    contentOwner: 'clients',
    clientPublications: 'true',
  })
  as(rival, day(-45)).call('addCommunityGroup', {
    name: 'Harbour Lifters',
    description: 'Meet prep, form checks and new records.',
    tags: 'all',
    contentOwner: 'all',
    clientPublications: 'true',
  })
}
