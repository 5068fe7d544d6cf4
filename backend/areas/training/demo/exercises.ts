/*
 * Fills the demo with exercises of three teams' professionals, through the method that the
 * application itself uses. Because of this, the tags are also lowercased and merged into the
 * maker's own list: 'en casa' occurs in two of the coach's exercises but only once in that list.
 */
import type { Professional } from '@/records'
import { perLanguage } from '@/records/library'
import type { Demo } from '@backend/demo'

export function fillExercises({ as, day, teams: { coach, trainer, rival } }: Demo): void {
  // Takes the age as a positive number and negates it, so 310 becomes day(-310). The texts are
  // given as Spanish, and false stands for no video link and no photos.
  const add = (by: Professional, daysAgo: number, name: string, how: string, tags: string[]) =>
    as(by, day(-daysAgo)).call('addExercisePrivate', {
      name: perLanguage('es', name),
      description: perLanguage('es', how),
      tags: perLanguage('es', tags),
      url: false,
      images: false,
    })

  add(
    coach,
    310,
    'Respiración diafragmática',
    'Boca arriba, con una mano en las costillas. Inspira en cuatro tiempos y suelta el aire en seis.',
    ['abdominales', 'postparto', 'en casa'],
  )
  add(
    coach,
    240,
    'Bisagra de cadera con pica',
    'La pica toca cabeza, espalda alta y sacro. Lleva la cadera atrás sin perder ninguno de los tres apoyos.',
    ['isquiotibiales', 'lumbares', 'espalda sana'],
  )
  add(
    coach,
    95,
    'Sentadilla a la silla',
    'Roza la silla sin sentarte del todo y levántate sin ayudarte con las manos.',
    ['cuádriceps', 'glúteos', 'en casa'],
  )
  add(
    trainer,
    60,
    'Saltos de tobillo',
    'Rebotes cortos y rápidos con las rodillas casi rectas. Pasa el menor tiempo posible en el suelo.',
    ['gemelos', 'técnica de carrera'],
  )
  add(
    rival,
    80,
    'Peso muerto con pausa',
    'Detén la barra dos segundos justo debajo de las rodillas antes de terminar el tirón.',
    ['isquiotibiales', 'barra', 'competición'],
  )
}
