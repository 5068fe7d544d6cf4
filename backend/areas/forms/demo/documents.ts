/*
 * Gives the demo its documents in two steps, since writing files takes time and creating records
 * doesn't. First a PDF is made from each row and written into the data folder. The returned
 * function then goes through the same rows and, as the row's author and on the row's day, creates
 * the file's record and adds the document that refers to it. Both steps share the list of ids and
 * bytes.
 */
import { writeFile } from 'node:fs/promises'
import { teamOf } from '@/records'
import type { Audience } from '@/records/forms'
import { seededIds } from '@/store'
import { FileFolder } from '@backend/areas/files/folder'
import type { Demo } from '@backend/demo'
import { pdfOf } from '@backend/engine/pdf'

type Row = [
  by: 'coach' | 'trainer' | 'rival',
  daysAgo: number,
  name: string,
  description: string,
  Audience,
  lines: string[],
]

// prettier-ignore
const rows: Row[] = [
  ['coach', 190, 'Guía de bienvenida', 'Cómo trabajamos y qué esperar del primer mes.', true,
    ['Tu plan aparece cada semana en el calendario.', 'Apunta tus pesos al terminar cada sesión.', 'Si algo te duele, escríbenos antes de entrenar.']],
  ['coach', 120, 'Técnica de los básicos', 'Sentadilla, peso muerto y press, paso a paso.', ['fuerza'],
    ['Sentadilla: pies firmes, rodillas en línea con los pies.', 'Peso muerto: barra pegada, espalda larga.', 'Press: escápulas juntas, baja con control.']],
  ['coach', 60, 'Tu primera 10K', 'Ritmos, descanso y el día de la carrera.', ['running'],
    ['Corre despacio tres de cada cuatro días.', 'La última semana, la mitad de kilómetros.', 'No estrenes nada el día de la carrera.']],
  ['coach', 25, 'Consentimiento de imagen', 'Para quien quiera salir en nuestras redes.', false,
    ['Autorizo el uso de mis fotos de entrenamiento.', 'Puedo retirar este permiso cuando quiera.', 'Fecha y firma:']],
  ['rival', 40, 'Normas de competición', 'Lo que mira el juez en cada levantamiento.', true,
    ['Espera siempre la orden del juez.']],
  ['trainer', 5, 'Calentamiento antes de correr', 'Ocho minutos, sin material.', ['running'],
    ['Tres minutos caminando rápido.', 'Balanceos de pierna y zancadas.', 'Tres progresivos de sesenta metros.']],
]

/**
 * Writes the files into the data folder. The returned function creates their records. It has to run after the coach
 * has begun to review what her team adds.
 */
export async function writeDocuments(dataDir: string): Promise<(demo: Demo) => void> {
  const newId = seededIds('documents')
  const folder = new FileFolder(dataDir)
  // The list keeps the order of the rows, so a row's place finds its file again below.
  const files = rows.map(([, , name, , , lines]) => ({ _id: newId(), bytes: pdfOf(name, lines) }))
  await Promise.all(files.map(({ _id, bytes }) => writeFile(folder.pathOf(_id), bytes)))

  return ({ as, day, store, teams }) => {
    for (const [place, [by, daysAgo, name, description, visibleAllClients]] of rows.entries()) {
      // The author acts on a day in the past: 190 days ago for the first row. The file's
      // `createdAt` is taken from the same moment.
      const author = as(teams[by], day(-daysAgo))
      const { _id, bytes } = files[place]!
      // The record has to exist before the call below, which accepts a `docId` only if the caller
      // owns that file.
      const docId = store.Documents.insert({
        _id,
        name: `${name}.pdf`,
        size: bytes.length,
        extension: 'pdf',
        mime: 'application/pdf',
        owner: teams[by]._id,
        team: teamOf(author)!,
        meta: { createdAt: author.now },
      })
      // The trainer's document goes to the coach for review instead of straight into the library.
      const way = by === 'trainer' ? 'addDocumentToValidate' : 'addDocument'
      author.call(way, { name, description, visibleAllClients, docId })
    }
  }
}
