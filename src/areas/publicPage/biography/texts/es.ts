/*
 * Holds the Spanish texts of the form that asks professionals about their work, and of the
 * biographies they get back.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Checked against the type of the English texts, whose module is needed only by the compiler.
 * COPIED is feminine to agree with "biografía", and ACCEPT ends in the "los" that belongs to
 * TERMS, so a new noun in either place changes more than one word.
 */
export default {
  biography: {
    TEXT: 'Cuéntanos a qué te dedicas y recibe biografías a la medida de tu perfil de Instagram.',
    fields: {
      firstName: 'Nombre',
      lastName: 'Apellidos',
      email: 'Correo electrónico',
      phone: 'Teléfono',
      vertical: 'Tu especialidad',
      businessName: 'Nombre de tu negocio',
      businessTarget: 'Trabajas con…',
      businessObjective: 'Les ayudas a…',
      ageYourBusiness: 'Años de experiencia',
      where: 'Dónde trabajas',
      ig: 'Tu cuenta de Instagram',
    },
    examples: {
      VERTICAL: 'Entrenamiento personal',
      TARGET: 'padres y madres con poco tiempo',
      OBJECTIVE: 'ganar fuerza sin dolor',
      WHERE: 'Bilbao y online',
    },
    ACCEPT: 'Acepto los',
    TERMS: 'términos y condiciones',
    GENERATE: 'Generar biografías',
    LOADING: 'Cargando',
    WAITING: 'Estamos preparando tus biografías.',
    NOT_KEPT: 'No guardamos tus respuestas.',
    RESULTS: 'Tus biografías',
    NONE: 'Esta vez no hay biografías',
    COPY: 'Copiar',
    COPIED: 'Copiada',
    BACK: 'Volver al formulario',
  },
} satisfies Texts<typeof en>
