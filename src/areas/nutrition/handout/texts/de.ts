/**
 * Holds the German texts for printing and mailing a plan and for the question before a scheduled
 * one is edited. NOPRINT labels the button that prints without macronutrients; it doesn't cancel
 * the printing. WANTSEND and GETEMAIL belong to the question before mailPlan, SENDPLAN and
 * SENDPLANTEXT to the one before mailSheet.
 */
export default {
  modals: {
    cancelfeedback: {
      ERROR: 'Etwas ist schiefgelaufen. Bitte versuche es noch einmal.',
    },
  },
  clients: {
    clientside: {
      nutrition: {
        EDITPLANUTRI: 'Eingeplanten Plan bearbeiten?',
        EDITPLANUTRIDESC:
          'Dieser Plan steht im Kalender. Deine Änderungen gelten für alle Tage, die noch nicht eingetragen sind.',
        YESEDIT: 'Ja, bearbeiten',
        WANTSEND: 'Plan senden?',
        GETEMAIL: 'Die Mahlzeiten der gewählten Optionen kommen mit Mengen und Kalorien per E-Mail.',
        INCLUDEMACROS: 'Mit Makros drucken?',
        MACROSTEXT:
          'Das Blatt kann zu jedem Lebensmittel Kalorien, Eiweiß, Kohlenhydrate, Fett und Ballaststoffe zeigen oder nur die Menge.',
        NOPRINT: 'Ohne Makros',
        YESPRINT: 'Mit Makros',
        PRINTPLAN: 'Plan drucken',
        SENDPLAN: 'Plan senden',
        SENDPLANTEXT:
          'Der Plan wird als Blatt zum Ausdrucken per E-Mail verschickt, mit den jetzt gewählten Optionen.',
        SENDTEXT: 'Der Plan ist per E-Mail unterwegs.',
      },
    },
  },
}
