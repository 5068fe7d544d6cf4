/**
 * Holds the German wording for the shopping list, its form and its e-mail. OFTHEPLAN is one piece
 * of the sentence that sendList builds: a count of 1 gives "1 Tag mit dem Plan A", 7 gives "7 Tage
 * mit dem Plan A". The pieces are joined and inserted into DESCRIPTIONLIST as __finalText__, so
 * each has to read well in the middle of a sentence.
 */
export default {
  clients: {
    clientside: {
      nutrition: {
        LIST: 'Einkaufsliste',
        SHOPPINGLISTDESC:
          'Wähle Pläne und für wie viele Tage sie gelten. Alle Lebensmittel werden in einer Liste zusammengezählt und per E-Mail verschickt.',
        PLANIFICATION: 'Mahlzeiten',
        SELECTMEALOPTIONS: 'Manche Mahlzeiten haben mehrere Optionen. Für die Liste zählt die gewählte.',
        SENDLIST: 'Liste senden',
        SENDLISTQUESTION: 'Einkaufsliste senden?',
        DESCRIPTIONLIST: 'Die Liste enthält die Lebensmittel für: __finalText__.',
        BACKLIST: 'Zurück zur Liste',
        OFTHEPLAN: '__count__ Tag mit dem Plan __plan__',
        OFTHEPLAN_plural: '__count__ Tage mit dem Plan __plan__',
      },
    },
  },
  cookiespolicy: {
    DAYS: '__count__ Tag',
    DAYS_plural: '__count__ Tage',
  },
  library: {
    nutrition: {
      nutritionplans: {
        ADDOTHERPLAN: 'Weiterer Plan',
      },
    },
  },
  payments: {
    plans: {
      DELETEPLAN: 'Plan entfernen',
    },
  },
  profileprof: {
    complete: {
      SELECTPLAN: 'Wähle einen Plan.',
      NUMBERDAYS: 'Gib die Zahl der Tage ein, mindestens 1.',
    },
  },
  modals: {
    newprintmarketlist: {
      SENT: 'Die Einkaufsliste ist per E-Mail unterwegs.',
    },
  },
}
