/*
 * Fills the demo with cardio activities and videos by calling the same methods that a signed-in
 * professional would call, each on a day in the past. The entries are plain lists, and an entry's
 * position decides its date and, for videos, also its link and its maker. Reordering a list
 * therefore changes more than the order.
 */
import { perLanguage } from '@/records/library'
import type { VideoSession } from '@/records/training/videoSessions'
import type { Demo } from '@backend/demo'

export function fillCardio({ as, day, teams: { coach, trainer, rival } }: Demo): void {
  const activities = [
    [coach, 'Trail por la sierra', '/img/livesession3.jpg'],
    [coach, 'Series de 400 m en pista', '/img/livesession7.jpg'],
    [trainer, 'Salida en bici del domingo', '/img/livesession5.jpg'],
    [coach, 'Paseo con carrito', ''],
    [rival, 'Sled pushes', ''],
  ] as const
  // Each further entry is 23 days older: the first is made on day(-12), the fifth on day(-104).
  activities.forEach(([maker, name, image], i) =>
    as(maker, day(-12 - 23 * i)).call('addNewCardio', { name: perLanguage('es', name), image }),
  )
}

/**
 * The still is a path below /img/, without a leading slash.
 */
type Video = [name: string, description: string, tags: string[], VideoSession['visibility'], still: string]

// prettier-ignore
const videos: Video[] = [
  ['Movilidad de cadera en 15 minutos', 'Para los días de descanso. Solo necesitas una esterilla.', ['movilidad', 'en casa'], -1, 'livesession2.jpg'],
  ['Técnica de peso muerto', 'Colocación, respiración y los tres errores más habituales.', ['técnica', 'fuerza'], -1, 'livesession1.jpg'],
  ['Kettlebell para empezar', 'Swing, goblet y peso muerto, paso a paso.', ['técnica', 'en casa'], ['online', 'fuerza'], 'livesession4.jpg'],
  ['HIIT de 20 minutos sin material', 'Cuatro rondas de 40 segundos de trabajo y 20 de pausa.', ['hiit', 'en casa'], ['reto 90 días'], 'cardio/hiit.svg'],
  ['Calentamiento antes de correr', 'Ocho minutos antes de cada salida.', ['running', 'movilidad'], -1, 'cardio/running.svg'],
  ['Organiza tus comidas de la semana', 'Una tarde de cocina, cinco días resueltos.', ['hábitos'], ['vip'], 'livesession6.jpg'],
]

/** The links lead to no real videos, so each gets a still image of the application's own. */
export function fillVideoSessions({ as, day, store, teams: { coach, trainer } }: Demo): void {
  videos.forEach(([name, description, tags, visibility, still], i) => {
    const url = `https://www.youtube.com/watch?v=demo-video${i}`
    // Videos 1 and 4 go to the trainer, the others to the coach. The dates run from day(-9) back
    // to day(-94).
    const maker = as(i % 3 === 1 ? trainer : coach, day(-9 - 17 * i))
    const id = maker.call('addVideoSessionPrivate', { name, url, description, tags, visibility })
    // The still is written straight to the store, as the call above doesn't pass one. It needs the
    // id which that call returns, so it has to come second.
    store.VideoSessions.update(id, { thumbnailUrl: `/img/${still}` })
  })
}
