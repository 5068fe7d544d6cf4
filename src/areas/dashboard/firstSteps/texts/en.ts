/**
 * Holds the English wording of the guided first steps, arranged as profession, step and then the
 * title, explanation and button of that step. The export combines texts written in place with
 * three constants for steps that more than one profession gets. Those constants are inserted by
 * reference, not copied, and must be declared before the objects that use them. This one reaches
 * three professions: physiotherapists directly, Pilates and yoga instructors by way of
 * `instructors`.
 */
const vouchers = {
  TITLE: 'Give a session voucher',
  TEXT: 'Add one on a client’s page; each booking then uses one of its sessions.',
  BUTTON: 'Go to clients',
}

/**
 * Both `ptindividual` and `pt_nutri` point to this object. The button of `clientPlanCard` promises
 * planning at once: `openPage` goes to the planning of the first step's client if that step has a
 * `clientId`, and otherwise to the step's ordinary page. The texts of the other two only invite a
 * look around, which suits steps that are completed by opening their page.
 */
const trainers = {
  clientPlanCard: {
    TITLE: 'Plan a client’s week',
    TEXT: 'Pick a day on their calendar and add a workout, cardio or a questionnaire.',
    BUTTON: 'Start planning',
  },
  agendaCard: {
    TITLE: 'Get to know your calendar',
    TEXT: 'Sessions, meetings and reminders, all in one place.',
    BUTTON: 'Open the calendar',
  },
  createShop: {
    TITLE: 'Offer your services',
    TEXT: 'Open a client’s page to offer them a plan, a product or a session voucher.',
    BUTTON: 'Go to clients',
  },
}

/**
 * The voucher step sits beside the two class steps under the name `sessionbonusBookingsCard`, the
 * same name it has for physiotherapists; `sessionbonusCard` in cross training is a separate step
 * with its own text.
 */
const instructors = {
  sessionsCard: {
    TITLE: 'Schedule a class',
    TEXT: 'Online or in your studio, once or every week.',
    BUTTON: 'Open the calendar',
  },
  addContentCard: {
    TITLE: 'Add a recorded class',
    TEXT: 'Your clients can follow it whenever it suits them.',
    BUTTON: 'Go to videos',
  },
  sessionbonusBookingsCard: vouchers,
}

/**
 * The text of `downloadApp` says that opening the home page in the phone app completes the step,
 * and `openStore` indeed only leads to the store without completing anything. COMPLETED and DONE
 * differ in their capital letter, so they can't stand in for each other. HELLO keeps its comma and
 * TEXT2 its colon because each leads on to something else. Apostrophes are typographic (’), which
 * is why they need no escaping inside single quotes. `generic` holds the steps that aren't tied to
 * one profession.
 */
export default {
  steppermodal: {
    COMPLETED: 'done',
    DONE: 'Done',
    HELLO: 'Hello,',
    LEARN: 'These steps show you what Quelvo can do for your business.',
    INVITE: 'Invite a colleague and earn a reward',
    SEETUTORIALS: 'View all tutorials',
  },
  verticals: {
    generic: {
      addClientCard: {
        TITLE: 'Add your first client',
        TEXT: 'Enter their name and e-mail address, or send them your invitation link.',
        BUTTON: 'Go to clients',
      },
      inviteDemoClient: {
        TITLE: 'See it as your clients do',
        TEXT: 'We have created a sample client for you, with a few days already planned.',
        BUTTON: 'Try it as a client',
        TEXT2: 'Log in with these details, in the clients’ app or in a private window:',
        PASSWORD: 'the same as your account',
      },
      downloadApp: {
        TITLE: 'Get the app for your phone',
        TEXT: 'This step is done once you open your home page in Quelvo Manager.',
        BUTTON: 'Get the app',
      },
      paymentsCard: {
        TITLE: 'Get paid without having to ask',
        TEXT: 'Connect a payment account, and your plans are charged by card automatically.',
        BUTTON: 'View payments',
      },
    },
    ptindividual: trainers,
    pt_nutri: trainers,
    nutritionist: {
      clientNutriCard: {
        TITLE: 'Create a nutrition plan',
        TEXT: 'Put meals together from foods and recipes; the macros are added up for you.',
        BUTTON: 'Create a plan',
      },
      clientGoalCard: {
        TITLE: 'Set a client a goal',
        TEXT: 'On their progress page, set a target for their weight or another measurement.',
        BUTTON: 'Go to clients',
      },
      recipesCard: {
        TITLE: 'Write a recipe',
        TEXT: 'Save it once and use it in any plan.',
        BUTTON: 'Go to recipes',
      },
    },
    crosstraining: {
      workoutCard: {
        TITLE: 'Build a workout',
        TEXT: 'Combine exercises, supersets and blocks, and keep it in your library.',
        BUTTON: 'Go to workouts',
      },
      startCommunity: {
        TITLE: 'Start your community',
        TEXT: 'Create a group in which your athletes share workouts and results.',
        BUTTON: 'Go to groups',
      },
      sessionbonusCard: {
        TITLE: 'Fill your classes with vouchers',
        TEXT: 'Schedule classes that clients book, and give a client a voucher to pay with.',
        BUTTON: 'Open the calendar',
      },
    },
    pilatesinstructor: instructors,
    yogainstructor: instructors,
    physiotherapist: {
      sessionsCardPhysio: {
        TITLE: 'Schedule a treatment',
        TEXT: 'Put an in-person session on your calendar and book a patient in.',
        BUTTON: 'Open the calendar',
      },
      appointmentsCard: {
        TITLE: 'Let patients book appointments',
        TEXT: 'Say when you are free, and they choose their own time.',
        BUTTON: 'Go to appointments',
      },
      clientPlanningCard: {
        TITLE: 'Plan exercises for home',
        TEXT: 'Put a routine on a patient’s calendar and see when it is completed.',
        BUTTON: 'Go to clients',
      },
      sessionbonusBookingsCard: vouchers,
    },
    fitnesscenter: {
      sessionsCardCenters: {
        TITLE: 'Schedule your group classes',
        TEXT: 'Set the places and the weekly hours, and members book for themselves.',
        BUTTON: 'Open the calendar',
      },
      addColsCard: {
        TITLE: 'Bring in your team',
        TEXT: 'Invite your trainers and decide what each of them may see and do.',
        BUTTON: 'Go to the team',
      },
      sessionMetricsCard: {
        TITLE: 'See how full your classes are',
        TEXT: 'All sessions in one list, with their bookings.',
        BUTTON: 'View sessions',
      },
    },
  },
}
