/*
 * Fills the demo with questionnaires at different stages. The coach and the rival write theirs,
 * then the coach sends some to Eva, who answers through the same method as a real client. The
 * order matters: a questionnaire must exist before it is sent, and a copy must be in the client's
 * record before it can be answered.
 */
import type { Client } from '@/records'
import { formsOf, type Question } from '@/records/forms'
import type { Demo } from '@backend/demo'
import { sendForm } from '../sending'

/** Each questionnaire's questions, with Eva's answers. */
const questionnaires: Record<string, Record<string, string>> = {
  'Historial de salud': {
    '¿Has tenido alguna lesión u operación? ¿Cuándo?':
      'Un esguince de tobillo hace dos años. Ya no me molesta.',
    '¿Tomas alguna medicación?': 'No, solo vitamina D en invierno.',
    '¿Cuántas horas duermes normalmente?': 'Unas siete, algo menos entre semana.',
    '¿Cómo es un día normal de trabajo para ti?': 'Oficina de 9 a 18, casi siempre sentada. Voy en bici.',
  },
  'Revisión semanal': {
    '¿Cómo ha estado tu energía, del 1 al 10?': 'Un 8. El jueves llegué algo cansada.',
    '¿Qué te ha costado más?': 'Las últimas series de sentadilla.',
    '¿Has notado alguna molestia?': 'Ninguna.',
  },
  'Hábitos de alimentación': {
    '¿Cuántas comidas haces al día?': 'Cuatro, contando la merienda.',
    '¿Cuántas veces comes fuera a la semana?': 'Dos o tres.',
    '¿Hay algo que no quieras comer?': 'Hígado y coliflor.',
  },
}

const initialForm: Question[] = [
  { question: '¿Qué quieres conseguir en los próximos seis meses?', answer: 'Hacer mi primera dominada.' },
  { question: '¿Cuántos días a la semana puedes entrenar?', answer: 'Tres, a veces cuatro.' },
]

export function fillQuestionnaires({ as, day, store, teams: { coach, rival } }: Demo): void {
  const clientOf = (name: string) =>
    store.Clients.findOne({ 'personalData.name': name, 'subscriptionData.professionalId': coach._id })!
  const [eva, jose] = [clientOf('Eva'), clientOf('José')]

  for (const [place, [name, asked]] of Object.entries(questionnaires).entries()) {
    const questions = Object.keys(asked).map((question) => ({ question }))
    // The places 0, 1 and 2 give the days -200, -170 and -140, all before the first sending on day
    // -80.
    as(coach, day(30 * place - 200)).call('addFormQuestions', { name, questions })
  }
  const marks = [{ question: '¿Cuáles son tus mejores marcas?' }]
  as(rival, day(-60)).call('addFormQuestions', { name: 'Marcas', questions: marks })

  function send(client: Client, name: string, sentOn: number, isAnswered = true): void {
    // The task's title is in the sender's language, and the people of the demo write Spanish.
    const sender = { ...as(coach, day(sentOn, 9)), language: 'es' }
    // The client is read again for every sending, because earlier ones have changed her record
    // since `eva` was looked up.
    sendForm(sender, store.Clients.get(client._id)!, store.Forms.findOne({ name })!, coach._id)
    if (!isAnswered) return
    // The copy that was just sent is taken to be the last in the list. Its ids go back with the
    // answers, so that `sendCompletedForm` finds it.
    const copy = formsOf(store.Clients.get(client._id)).at(-1)!
    const questions = copy.questions.map(({ question }) => ({
      question,
      answer: questionnaires[name]![question],
    }))
    as(client, day(sentOn + 1, 20)).call('sendCompletedForm', client._id, { ...copy, questions })
  }
  send(eva, 'Historial de salud', -80)
  send(eva, 'Hábitos de alimentación', -45)
  send(eva, 'Revisión semanal', -9)
  // The second weekly check stays unanswered, so the demo also shows an open questionnaire.
  send(eva, 'Revisión semanal', -2, false)

  // Both clients get the questions without answers. This has to come before the call below, which
  // refuses if there is no initial form. José's stays open.
  for (const { _id } of [eva, jose]) {
    store.Clients.update(_id, {
      'personalData.initialForm': initialForm.map(({ question }) => ({ question })),
      'personalData.initialFormCompleted': false,
    })
  }
  as(eva, day(-85)).call('sendCompletedInitialForm', eva._id, initialForm)
}
