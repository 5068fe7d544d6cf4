/*
 * Holds the German texts of the form that asks professionals about their work, and of the profile
 * texts they get back.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The object is checked against the type of the English texts at compile time, and the type import
 * keeps the English module out of the running code. ACCEPT ends in the article that TERMS needs,
 * so the two have to be changed together.
 */
export default {
  biography: {
    TEXT: 'Erzähl uns, was du machst, und du bekommst Profiltexte für Instagram.',
    fields: {
      firstName: 'Vorname',
      lastName: 'Nachname',
      email: 'E-Mail-Adresse',
      phone: 'Telefon',
      vertical: 'Dein Fachgebiet',
      businessName: 'Name deines Unternehmens',
      businessTarget: 'Dein Angebot ist für …',
      businessObjective: 'Sie wollen …',
      ageYourBusiness: 'Jahre Erfahrung',
      where: 'Wo du arbeitest',
      ig: 'Dein Instagram-Konto',
    },
    examples: {
      VERTICAL: 'Personal Training',
      TARGET: 'berufstätige Eltern',
      OBJECTIVE: 'ohne Schmerzen stark werden',
      WHERE: 'Köln und online',
    },
    ACCEPT: 'Ich akzeptiere die',
    TERMS: 'Nutzungsbedingungen',
    GENERATE: 'Profiltexte erstellen',
    LOADING: 'Wird geladen',
    WAITING: 'Wir stellen deine Profiltexte zusammen.',
    NOT_KEPT: 'Wir speichern deine Antworten nicht.',
    RESULTS: 'Deine Profiltexte',
    NONE: 'Diesmal gibt es keine Profiltexte',
    COPY: 'Kopieren',
    COPIED: 'Kopiert',
    BACK: 'Zurück zum Formular',
  },
} satisfies Texts<typeof en>
