/**
 * Holds the English texts for printing and mailing a plan and for editing one that is scheduled.
 * SENDTEXT follows both ways of mailing, so it must fit a printable page as well as a formatted
 * message. EDITPLANUTRIDESC tells which days a change reaches: those on the calendar that aren't
 * recorded yet.
 */
export default {
  modals: {
    cancelfeedback: {
      ERROR: 'Something went wrong. Please try again.',
    },
  },
  clients: {
    clientside: {
      nutrition: {
        EDITPLANUTRI: 'Edit a scheduled plan?',
        EDITPLANUTRIDESC:
          'This plan is on the client’s calendar. Your changes will apply to all its days that aren’t recorded yet.',
        YESEDIT: 'Yes, edit',
        WANTSEND: 'Send the plan?',
        GETEMAIL:
          'Your client will get an e-mail with the meals of the selected options, their amounts and calories.',
        INCLUDEMACROS: 'Print with macros?',
        MACROSTEXT:
          'The page can show each food’s calories, protein, carbs, fat and fibre, or only its amount.',
        NOPRINT: 'Without macros',
        YESPRINT: 'With macros',
        PRINTPLAN: 'Print plan',
        SENDPLAN: 'Send plan',
        SENDPLANTEXT:
          'The plan will be e-mailed as a printable page, with the options that are currently selected.',
        SENDTEXT: 'The plan is on its way by e-mail.',
      },
    },
  },
}
