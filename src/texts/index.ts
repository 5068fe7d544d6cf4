/** The languages that the application speaks; the first is the one for everybody else. */
export const languages = ['en', 'es', 'de'] as const

export type Language = (typeof languages)[number]
