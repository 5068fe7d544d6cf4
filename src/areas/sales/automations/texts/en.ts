/**
 * Holds the English texts for choosing automations, and its type is what the German and Spanish
 * ones are checked against. NOTVALID occurs twice: under editautomations it is about the plan
 * start, under editautomationsaddons about nutrition plans. The messages that lacks can name have
 * to be complete sentences, because produce joins several of them with line breaks into one
 * notice. GROUP gets its separator from planNutrition: a group called Summer reads 'Group -
 * Summer' for a product and 'Group- Summer' for another host, so the text itself ends without a
 * dash or space.
 */
export default {
  automations: {
    INTRO: 'Tick what should happen automatically when a client buys.',
    NONE: 'Welcome, tag and assign buyers without lifting a finger.',
    ADD: 'Add automations',
    EDIT: 'Edit automations',
    MESSAGE: 'Send a chat message',
    WELCOME_TOO: 'New clients also get the welcome message from your settings.',
    TAGS: 'Add tags',
    TAGS_HINT:
      'If every purchase should include a programme, for example, tick that separately: a tag’s own automations only run if the client doesn’t have the tag yet.',
    OVERWRITE: 'Replace the client’s tags',
    OVERWRITE_WARNING: 'The client loses every tag that isn’t chosen here.',
    FORMS: 'Send questionnaires',
    FORMS_TOO: 'Every new client gets these anyway: __names__',
    PROGRAM: 'Assign a programme',
    PROGRAM_ARCHIVES:
      'When it’s over, this programme archives the client, unless they still have a plan, an outstanding payment, unused sessions, a booking or another programme.',
    NUTRITION: 'Assign nutrition plans',
    CHAT_LIMIT: 'Limit chat messages',
    PLAN_START: 'Set when the plan starts',
    DAY_OF_MONTH: 'Day of the month',
    DAYS: 'When',
    WHO_STAYS:
      'Anyone who still has a plan, an outstanding payment, unused sessions, a booking or another programme they’ve bought at that point stays active.',
    SERVICES: 'Set the client’s services',
    CHOOSE_ONE: 'Choose at least one.',
  },
  clients: {
    tags: {
      CLIENTTAGS: 'Tags',
    },
  },
  library: {
    createprogram: {
      DELETECLIENT: 'Archive the client',
    },
  },
  modals: {
    editautomations: {
      INITPLAN: 'Plan start',
      DAYMONTH: 'On a set day of the month',
      NOTVALID: 'The plan start was left out: it has no valid day.',
    },
    editautomationsaddons: {
      DAYS_AFTER: '__count__ day after the purchase',
      DAYS_AFTER_plural: '__count__ days after the purchase',
      ASIGNTRAINERS: 'Assign to team members',
      DAYSAFTER: 'days after the purchase',
      SAMEDAY: 'The same day',
      NEXTDAY: 'The next day',
      NEXTMONDAY: 'The next Monday',
      SELECTVALID: 'Choose the programme to assign.',
      SELECTVALIDAY: 'Choose when the programme starts.',
      GROUP: 'Group',
      CLICKPLANS: 'Choose plans or groups',
      NOTVALID: 'The nutrition plans were left out: none is chosen.',
      NOTLIMIT: 'The chat limit was left out: it has no valid number.',
      NOTARCHIVE: 'Archiving was left out: it has no valid number of days.',
    },
    newaddon: {
      EXERCISEPROGRAM: 'Training programme',
      INITDATE: 'Start',
      CHATMESSAGE: 'Chat message',
      ASIGNCOL: 'Assigned to',
      ADITIONALFORM: 'Questionnaires',
      LIMITMESSAGES: 'Messages a month',
    },
  },
}
