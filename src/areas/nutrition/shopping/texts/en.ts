/**
 * Holds the English wording for the shopping list. The sentence made from OFTHEPLAN is written in
 * the client's language and also goes into the e-mail, whereas the question around it uses the
 * language of the person sending. DESCRIPTIONLIST may therefore enclose text in another language,
 * which its colon allows for. __count__ and __plan__ must keep their names, since sendList passes
 * them.
 */
export default {
  clients: {
    clientside: {
      nutrition: {
        LIST: 'Shopping list',
        SHOPPINGLISTDESC:
          'Choose plans, and how many days each one is for. All their foods are added up in one list and sent by e-mail.',
        PLANIFICATION: 'Meals',
        SELECTMEALOPTIONS: 'Some meals have several options. The list uses the selected one.',
        SENDLIST: 'Send list',
        SENDLISTQUESTION: 'Send the shopping list?',
        DESCRIPTIONLIST: 'It lists the foods for: __finalText__.',
        BACKLIST: 'Back to the list',
        OFTHEPLAN: '__count__ day of the plan __plan__',
        OFTHEPLAN_plural: '__count__ days of the plan __plan__',
      },
    },
  },
  cookiespolicy: {
    DAYS: '__count__ day',
    DAYS_plural: '__count__ days',
  },
  library: {
    nutrition: {
      nutritionplans: {
        ADDOTHERPLAN: 'Add another plan',
      },
    },
  },
  payments: {
    plans: {
      DELETEPLAN: 'Remove plan',
    },
  },
  profileprof: {
    complete: {
      SELECTPLAN: 'Choose a plan.',
      NUMBERDAYS: 'Enter a number of days above 0.',
    },
  },
  modals: {
    newprintmarketlist: {
      SENT: 'The shopping list is on its way by e-mail.',
    },
  },
}
