import type { Doc } from '@/store'

const left = 'Abandonó/dejó el registro en: Completar'

/** The same in every language, including the blanks at the end: people's spreadsheets search for these words. */
const stepTexts = {
  email: `${left} email`,
  gender: `${left} género`,
  goal: `${left} objetivo `,
  birthday: `${left} fecha de nacimiento`,
  weight: `${left} peso`,
  height: `${left} altura`,
  'PAR-Q': `${left} PAR-Q `,
  underpayment: `${left} datos de tarjeta`,
  limit_vacancies: 'Limite de plazas',
}

export type LeadType = keyof typeof stepTexts

export const LEAD_TYPES = Object.keys(stepTexts) as LeadType[]

/** Somebody who began to sign up with a professional, and did not finish. */
export interface Lead extends Doc {
  professionalId: string
  name: string
  surname: string
  email: string
  /** The plan or product that the person came for. */
  product?: { _id: string; name: string }
  /** The step at which the person stopped. */
  type: LeadType
  /** When the person reached that step, and the first one. */
  createdAt?: Date
  begunAt?: Date
}

export function leadStepText(type: string): string {
  return stepTexts[LEAD_TYPES.find((known) => known === type) ?? 'limit_vacancies']
}

export function leadExportRecord({ name, surname, email, product, createdAt, type }: Lead) {
  return {
    Nombre: name,
    Apellidos: surname,
    Email: email,
    Producto: product?.name ?? '',
    Fecha: createdAt?.toISOString().slice(0, 10).split('-').toReversed().join('/') ?? '--',
    Tipo: leadStepText(type),
  }
}
