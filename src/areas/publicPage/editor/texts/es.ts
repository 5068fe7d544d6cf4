/*
 * Holds the Spanish texts of the public page's editor: its sections, its messages, the example
 * columns and the buttons for the page's link.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The placeholders between double underscores keep their English names, because the values are
 * passed under those names: QUESTION with the number 2 reads "Pregunta 2". The names in CHANGE and
 * REMOVE can be of either gender, so the words around them must not depend on it. PUNTUAL is read
 * straight after a price in the list of offers, and the three names under example belong to the
 * sample columns with the periods '1', '3' and one-time. SELECTPLANOPTIONS speaks of plan and
 * product alike, since a column can sell either. The limit of 10 MB is plain text here and doesn't
 * follow any setting.
 */
export default {
  "landingpage": {
    "PERSONALIZE": "Personalizar",
    "UPDATEPAGE": "Tu página está actualizada.",
    "URLINVALID": "No es el enlace de un vídeo de YouTube o Vimeo, así que no se podrá reproducir.",
    "NOT_COPIED": "Tu navegador no permite copiar. Abre tu página y copia allí su dirección.",
    "SUSPLANS": "Planes de suscripción",
    "PUNTUALPAYS": "Pagos puntuales",
    "PUNTUAL": "pago único",
    "SELECTPLANOPTIONS": "Elige primero el plan o producto que vende esta columna.",
    "editor": {
      "TEXT": "Esto es lo que ven las personas a las que envías tu enlace.",
      "ADD_VIDEO": "Añadir un vídeo",
      "ADD_PRICING": "Añadir tus planes",
      "EXAMPLE": "Un ejemplo que solo ves tú.",
      "HEADER": "Presentación",
      "HEADER_TEXT": "Cuenta a quién ayudas y con qué.",
      "H1": "Título",
      "H2": "Subtítulo",
      "H3": "Unas palabras sobre ti",
      "VIDEO": "Enlace de un vídeo de YouTube o Vimeo",
      "PLANS_TEXT": "Cada columna lleva al alta en una de tus ofertas. Añádela a la lista antes de guardar.",
      "NEW_COLUMN": "Nueva columna",
      "CHANGE_COLUMN": "Cambiar la columna",
      "ADD_COLUMN": "Añadir columna",
      "KEEP_COLUMN": "Aplicar",
      "LEAVE_COLUMN": "Dejar como estaba",
      "CHANGE": "Cambiar __name__",
      "REMOVE": "Quitar __name__",
      "FULL": "La tabla admite __count__ columnas. Quita una para añadir otra.",
      "OFFER": "Plan o producto",
      "NO_OFFERS": "Todavía no tienes nada a la venta.",
      "TO_OFFERS": "Crear un plan",
      "NO_PREVIEW": "Elige un plan o producto para ver aquí su columna.",
      "NAME": "Nombre de la columna",
      "OLD_PRICE": "Precio anterior",
      "DESCRIPTION": "Descripción",
      "FEATURES": "Qué incluye. Desmarca una línea para mostrarla como no incluida.",
      "FEATURE": "Ventaja __number__",
      "INCLUDED": "La línea __number__ está incluida",
      "RECOMMEND": "Marcar como recomendado",
      "PICTURES_TEXT": "Fotos de antes y después de hasta 10 MB, con el permiso de tus clientes.",
      "PICTURE": "Foto __number__",
      "QUESTIONS": "Preguntas y respuestas",
      "QUESTIONS_TEXT": "Responde a lo que te preguntan antes de decidirse.",
      "QUESTIONS_TITLE": "Encabezado de las preguntas",
      "QUESTION": "Pregunta __number__",
      "ANSWER": "Respuesta __number__"
    },
    "example": {
      "MONTHLY": "Mensual",
      "QUARTERLY": "Trimestral",
      "SINGLE": "Sesión suelta",
      "PLAN": "Un plan hecho para ti",
      "CHAT": "Seguimiento por chat",
      "REVIEW": "Una revisión al mes"
    }
  },
  "profileprof": {
    "edit": {
      "COPYURL": "Copiar enlace",
      "GOTOPAGE": "Ver página"
    }
  }
} satisfies Texts<typeof en>
