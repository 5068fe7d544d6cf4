/*
 * Holds the Spanish texts for choosing automations, under the same paths as the English ones. The
 * entries below automations are mainly labels and hints of the form, while those below newaddon
 * title the summaries in kinds.ts; MESSAGE and CHATMESSAGE therefore differ although both belong
 * to iniChat. DELETECLIENT has both roles, as the checkbox label and the summary title, and gets
 * no colon in either.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The start texts have to read well alone and after a title. A plan start shows just 'Al día
 * siguiente', while a programme adds the line 'Inicio: Al día siguiente' below its name. SAMEDAY,
 * NEXTDAY and NEXTMONDAY each serve two start choices, so a change shows for both. SELECTVALID and
 * SELECTVALIDAY never appear together: without a valid programme only the first is reported, and
 * the missing day comes up once a programme is chosen.
 */
export default {
  automations: {
    INTRO: 'Marca lo que debe ocurrir automáticamente cuando un cliente compra.',
    NONE: 'Da la bienvenida, etiqueta y asigna programas a quien compra, sin mover un dedo.',
    ADD: 'Añadir automatizaciones',
    EDIT: 'Editar automatizaciones',
    MESSAGE: 'Enviar un mensaje de chat',
    WELCOME_TOO: 'Los clientes nuevos reciben también el mensaje de bienvenida de tus ajustes.',
    TAGS: 'Añadir etiquetas',
    TAGS_HINT:
      'Si cada compra debe incluir, por ejemplo, un programa, márcalo aparte: las automatizaciones de una etiqueta solo se ejecutan si el cliente aún no la tiene.',
    OVERWRITE: 'Sustituir las etiquetas del cliente',
    OVERWRITE_WARNING: 'El cliente perderá todas las etiquetas que no elijas aquí.',
    FORMS: 'Enviar cuestionarios',
    FORMS_TOO: 'Todos los clientes nuevos ya reciben: __names__',
    PROGRAM: 'Asignar un programa',
    PROGRAM_ARCHIVES:
      'Cuando termine, este programa archivará al cliente, salvo que aún tenga un plan, un pago pendiente, sesiones por usar, una reserva u otro programa en marcha.',
    NUTRITION: 'Asignar planes de nutrición',
    CHAT_LIMIT: 'Limitar los mensajes de chat',
    PLAN_START: 'Fijar cuándo empieza el plan',
    DAY_OF_MONTH: 'Día del mes',
    DAYS: 'Cuándo',
    WHO_STAYS:
      'Seguirán activos los clientes que aún tengan un plan, un pago pendiente, sesiones por usar, una reserva u otro programa que hayan comprado.',
    SERVICES: 'Definir los servicios del cliente',
    CHOOSE_ONE: 'Elige al menos una opción.',
  },
  clients: {
    tags: {
      CLIENTTAGS: 'Etiquetas',
    },
  },
  library: {
    createprogram: {
      DELETECLIENT: 'Archivar al cliente',
    },
  },
  modals: {
    editautomations: {
      INITPLAN: 'Inicio del plan',
      DAYMONTH: 'Un día fijo del mes',
      NOTVALID: 'El inicio del plan no se ha incluido: falta un día válido.',
    },
    editautomationsaddons: {
      DAYS_AFTER: '__count__ día después de la compra',
      DAYS_AFTER_plural: '__count__ días después de la compra',
      ASIGNTRAINERS: 'Asignar a colaboradores',
      DAYSAFTER: 'días después de la compra',
      SAMEDAY: 'El mismo día',
      NEXTDAY: 'Al día siguiente',
      NEXTMONDAY: 'El lunes siguiente',
      SELECTVALID: 'Elige el programa que se asignará.',
      SELECTVALIDAY: 'Elige cuándo empieza el programa.',
      GROUP: 'Grupo',
      CLICKPLANS: 'Elige planes o grupos',
      NOTVALID: 'Los planes de nutrición se han omitido: no hay ninguno elegido.',
      NOTLIMIT: 'El límite del chat no se ha incluido: falta un número válido.',
      NOTARCHIVE: 'El archivado no se ha incluido: falta un número de días válido.',
    },
    newaddon: {
      EXERCISEPROGRAM: 'Programa de entrenamiento',
      INITDATE: 'Inicio',
      CHATMESSAGE: 'Mensaje de chat',
      ASIGNCOL: 'Asignado a',
      ADITIONALFORM: 'Cuestionarios',
      LIMITMESSAGES: 'Mensajes al mes',
    },
  },
} satisfies Texts<typeof en>
