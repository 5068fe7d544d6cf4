/*
 * Gives the demo client Eva a history of notes written by three members of the team. The table
 * holds what differs between notes, and its order alone sets their dates: `fillNotes` works each
 * one out from the row's place. Eva must already be among the clients when it runs, since her
 * record is looked up by email.
 */
import { notesTypes, type NoteType } from '@/records'
import type { Demo } from '@backend/demo'

/**
 * The author is a key of `authors` in `fillNotes`. A row without the last element becomes a public
 * note.
 */
type Row = [name: string, type: NoteType, author: 'c' | 't' | 'n', text: string, visibility?: 'private']

const { FREE_NOTE: free, HISTORY: history, MONITORING: monitoring } = notesTypes

/** About Eva, the oldest first: one every week. */
const rows: Row[] = [
  ['Primera entrevista', history, 'c', 'Trabaja sentada, ocho horas al día. Jugó al balonmano hasta los 22.'],
  ['Lesión de rodilla (2019)', history, 'c', 'Menisco izquierdo, operado. Sin dolor desde hace dos años.'],
  ['Objetivo: media maratón', free, 'c', 'Quiere correr la de otoño sin mirar el reloj.'],
  ['Prueba de esfuerzo', history, 't', 'Sin hallazgos. Pulso máximo 184, umbral en 162.'],
  ['Semana 1', monitoring, 't', 'Tres entrenamientos de tres. Agujetas en los gemelos.'],
  ['Desayunos', free, 'n', 'Sale de casa sin desayunar. Probamos con yogur, fruta y nueces.'],
  ['Semana 2', monitoring, 't', 'Faltó el jueves por trabajo; lo recuperó el sábado.'],
  ['Prefiere entrenar por la mañana', free, 'c', 'Antes de las ocho. Por la tarde llega sin fuerzas.'],
  ['Zapatillas nuevas', free, 't', 'Media talla más. Las primeras dos semanas, solo rodajes cortos.'],
  ['Semana 4', monitoring, 't', 'Rodaje largo de 10 km, cómoda todo el tiempo.'],
  ['Intolerancia a la lactosa', history, 'n', 'Confirmada por su médica. El queso curado le sienta bien.'],
  [
    'Descuento por renovar',
    free,
    'c',
    'Si renueva antes de junio, un mes gratis. Aún no se lo he dicho.',
    'private',
  ],
  ['Semana 6', monitoring, 't', 'Duerme poco: cinco o seis horas. Bajamos la carga.'],
  ['Viaje de trabajo', free, 'c', 'Diez días fuera. Rutina de hotel con gomas, 25 minutos.'],
  ['Revisión', monitoring, 'c', 'Cuatro kilos menos desde el inicio y mucha más energía. Seguimos igual.'],
  ['Molestias en la rodilla', monitoring, 't', 'Leves, al bajar escaleras. Una semana sin saltos y vemos.'],
  ['Llamar a su fisio', free, 't', 'Antes de volver a las cuestas. Tengo su permiso.', 'private'],
  [
    'Rodilla: todo bien',
    monitoring,
    't',
    'Sin molestias desde el lunes. Volvemos a las cuestas, poco a poco.',
  ],
  ['Cenas', free, 'n', 'Cena tarde y mucho. Pasamos parte de la cena a la merienda.'],
  ['Semana 13', monitoring, 't', 'Rodaje largo de 14 km. Ritmo estable, 5:50.'],
  ['Cumpleaños de su hija', free, 'c', 'El 14. Ese fin de semana no programamos nada.'],
  ['Analítica', history, 'n', 'Ferritina baja. Más legumbres y carne roja una vez por semana.'],
  ['Semana 15', monitoring, 't', 'Dos entrenamientos de cuatro. Semana difícil en el trabajo.'],
  ['Le cuesta pedir ayuda', free, 'c', 'Mejor preguntarle directamente cómo está.', 'private'],
  ['Semana 17', monitoring, 't', 'Vuelve la energía. 16 km, la última media hora más rápida que el resto.'],
  ['Plan para la carrera', free, 't', 'Salir a 5:55, beber en cada puesto, un gel en el 8 y otro en el 14.'],
]

export function fillNotes({ store, newId, day, teams: { coach, trainer, nutritionist } }: Demo): void {
  // Ties the letters in the rows to the ids of the team members, so a new letter needs an entry
  // here as well as in `Row`.
  const authors = { c: coach._id, t: trainer._id, n: nutritionist._id }
  // The `!` only quiets the type check: without Eva's record, reading `_id` below throws before a
  // note is inserted.
  const client = store.Clients.findOne({ 'personalData.email': 'eva@demo.test' })!
  rows.forEach(([name, type, author, note, visibility], place) => {
    // Counts back from the end of the list. With 26 rows the first gets 7 * (0 - 26) + 2 = -180
    // days and the last 7 * (25 - 26) + 2 = -5. A row added at the end therefore moves the earlier
    // ones back a week, while the newest note stays five days old.
    const date = day(7 * (place - rows.length) + 2)
    store.Notes.insert({
      _id: newId(),
      clientId: client._id,
      owner: authors[author],
      name,
      type,
      date: date.toISOString().slice(0, 10),
      note,
      public: visibility !== 'private',
      files: [],
      createdAt: date,
      updatedAt: date,
    })
  })
}
