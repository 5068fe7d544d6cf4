/**
 * Holds the Spanish wording of the first steps shown to a new professional. The lookup runs from
 * `verticals` to the profession, the step and finally TITLE, TEXT or BUTTON, while `steppermodal`
 * covers the panel's general words. Steps common to several professions are written once as
 * constants and referenced from the export, so a change made for one profession reaches the others
 * too. This block is used by `instructors` and by `physiotherapist`; because it serves both, it
 * says "cliente" rather than "paciente".
 */
const vouchers = {
  TITLE: 'Entrega un bono de sesiones',
  TEXT: 'Añádelo en el perfil de un cliente; cada reserva gastará una sesión.',
  BUTTON: 'Ir a clientes',
}

/**
 * One object for `ptindividual` and `pt_nutri`. Two calendars are told apart here: "calendario" is
 * the client's, on which work is planned, and "agenda" is the professional's own, as on the button
 * of `agendaCard`. The step names are identifiers that `stepActions.ts` checks, and have to be the
 * same in every language.
 */
const trainers = {
  clientPlanCard: {
    TITLE: 'Planifica la semana de un cliente',
    TEXT: 'Elige un día de su calendario y ponle un entrenamiento, una actividad de cardio o un cuestionario.',
    BUTTON: 'Planificar',
  },
  agendaCard: {
    TITLE: 'Conoce tu agenda',
    TEXT: 'Sesiones, reuniones y recordatorios en un solo calendario.',
    BUTTON: 'Abrir la agenda',
  },
  createShop: {
    TITLE: 'Ofrece tus servicios',
    TEXT: 'Abre el perfil de un cliente para ofrecerle un plan, un producto o un bono.',
    BUTTON: 'Ir a clientes',
  },
}

/**
 * Pilates and yoga instructors both get this object, so "clase" and "estudio" are kept general. A
 * step added here appears in the texts of both.
 */
const instructors = {
  sessionsCard: {
    TITLE: 'Programa una clase',
    TEXT: 'Online o en tu estudio, una vez o cada semana.',
    BUTTON: 'Abrir la agenda',
  },
  addContentCard: {
    TITLE: 'Añade una clase grabada',
    TEXT: 'Tus clientes podrán seguirla cuando les venga bien.',
    BUTTON: 'Ir a vídeos',
  },
  sessionbonusBookingsCard: vouchers,
}

/**
 * Two short texts depend on the grammar of a word outside them: COMPLETED is masculine plural to
 * agree with "pasos", and PASSWORD says "la de tu cuenta" because "contraseña" is feminine.
 * Changing the noun means changing these as well. The voucher is called "bono" in each step that
 * mentions it, and the cross training step explains that it pays for classes. "Quelvo Manager" in
 * `downloadApp` is the name of the app and stays as it is.
 */
export default {
  steppermodal: {
    COMPLETED: 'completados',
    DONE: 'Hecho',
    HELLO: 'Hola,',
    LEARN: 'Estos pasos te enseñan cómo Quelvo te facilita el trabajo.',
    INVITE: 'Invita a un colega y gana una recompensa',
    SEETUTORIALS: 'Ver todos los tutoriales',
  },
  verticals: {
    generic: {
      addClientCard: {
        TITLE: 'Añade a tu primer cliente',
        TEXT: 'Escribe su nombre y su correo, o envíale tu enlace de invitación.',
        BUTTON: 'Ir a clientes',
      },
      inviteDemoClient: {
        TITLE: 'Míralo como lo ven tus clientes',
        TEXT: 'Te hemos creado un cliente de ejemplo con unos días ya planificados.',
        BUTTON: 'Probar como cliente',
        TEXT2: 'Entra con estos datos, en la app de clientes o en una ventana privada:',
        PASSWORD: 'la de tu cuenta',
      },
      downloadApp: {
        TITLE: 'Descarga la app en tu móvil',
        TEXT: 'Este paso se completa al abrir tu página de inicio en Quelvo Manager.',
        BUTTON: 'Descargar la app',
      },
      paymentsCard: {
        TITLE: 'Cobra sin tener que pedirlo',
        TEXT: 'Conecta una cuenta de pagos y tus planes se cobrarán automáticamente con tarjeta.',
        BUTTON: 'Ver pagos',
      },
    },
    ptindividual: trainers,
    pt_nutri: trainers,
    nutritionist: {
      clientNutriCard: {
        TITLE: 'Crea un plan de nutrición',
        TEXT: 'Monta las comidas con alimentos y recetas; los macros se calculan automáticamente.',
        BUTTON: 'Crear un plan',
      },
      clientGoalCard: {
        TITLE: 'Ponle un objetivo a un cliente',
        TEXT: 'En su evolución, fija una meta para el peso u otra medida.',
        BUTTON: 'Ir a clientes',
      },
      recipesCard: {
        TITLE: 'Escribe una receta',
        TEXT: 'Guárdala una vez y úsala en cualquier plan.',
        BUTTON: 'Ir a recetas',
      },
    },
    crosstraining: {
      workoutCard: {
        TITLE: 'Crea un entrenamiento',
        TEXT: 'Combina ejercicios, superseries y bloques, y guárdalo todo en tu biblioteca.',
        BUTTON: 'Ir a entrenamientos',
      },
      startCommunity: {
        TITLE: 'Empieza tu comunidad',
        TEXT: 'Crea un grupo donde tus atletas compartan entrenamientos y resultados.',
        BUTTON: 'Ir a grupos',
      },
      sessionbonusCard: {
        TITLE: 'Llena tus clases con bonos',
        TEXT: 'Programa clases con reserva y dale a un cliente un bono para pagarlas.',
        BUTTON: 'Abrir la agenda',
      },
    },
    pilatesinstructor: instructors,
    yogainstructor: instructors,
    physiotherapist: {
      sessionsCardPhysio: {
        TITLE: 'Programa un tratamiento',
        TEXT: 'Pon una sesión presencial en tu agenda y apunta a un paciente.',
        BUTTON: 'Abrir la agenda',
      },
      appointmentsCard: {
        TITLE: 'Deja que tus pacientes reserven cita',
        TEXT: 'Indica cuándo estás libre y tus pacientes elegirán su hora.',
        BUTTON: 'Ir a citas',
      },
      clientPlanningCard: {
        TITLE: 'Planifica ejercicios para casa',
        TEXT: 'Pon una rutina en el calendario de un paciente y mira cuándo la hace.',
        BUTTON: 'Ir a clientes',
      },
      sessionbonusBookingsCard: vouchers,
    },
    fitnesscenter: {
      sessionsCardCenters: {
        TITLE: 'Programa tus clases en grupo',
        TEXT: 'Fija las plazas y el horario semanal, y tus socios reservarán por su cuenta.',
        BUTTON: 'Abrir la agenda',
      },
      addColsCard: {
        TITLE: 'Incorpora a tu equipo',
        TEXT: 'Invita a tus entrenadores y decide qué puede ver y hacer cada uno.',
        BUTTON: 'Ir al equipo',
      },
      sessionMetricsCard: {
        TITLE: 'Mira cómo se llenan tus clases',
        TEXT: 'Todas las sesiones en una lista, con sus reservas.',
        BUTTON: 'Ver las sesiones',
      },
    },
  },
}
