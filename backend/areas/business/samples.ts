import { wordsIn, type Language } from '@/texts'

/** Sample figures, which are shown behind a cover in a block that has no real ones yet. */

export const population = (isOwn: boolean) => ({ dataPopulation: isOwn ? 'real' : 'fake' })

const week = [60, 95, 40, 120, 80, 150, 105]

/** A sample amount in whole units for one day of a chart. */
export const sampleAmount = (place: number) => week[place % week.length]!

export const sampleReceipts = { payed: 480, pending: 160 }

const offerNames: Record<Language, [string, string, string]> = {
  en: ['Monthly plan', 'Online coaching', 'First assessment'],
  es: ['Plan mensual', 'Asesoría online', 'Valoración inicial'],
  de: ['Monatsplan', 'Online-Coaching', 'Erstanalyse'],
}

export function sampleOffers(language: string) {
  const [monthly, online, assessment] = wordsIn(language, offerNames)
  return [
    { _id: 'monthly', name: monthly, cant: 12, income: 720, type: 'plan' as const },
    { _id: 'online', name: online, cant: 7, income: 315, type: 'plan' as const },
    { _id: 'assessment', name: assessment, cant: 4, income: 140, type: 'addon' as const },
  ]
}
