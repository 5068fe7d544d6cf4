/**
 * German wording for a client's own plans and the recording of a day, from the empty state to the
 * confirmation. The macros texts also use `nutriview`, so these keys sit one level deeper, under
 * `own`, and stay apart from theirs.
 */
export default {
  nutriview: {
    own: {
      NO_PLAN: 'Noch kein Ernährungsplan',
      NO_PLAN_TEXT: 'Sobald dein Coach einen Plan mit dir teilt, findest du ihn hier.',
      YOUR_PLANS: 'Deine Pläne',
      TODAY: 'Dein Plan für heute',
      NOTHING_TODAY: 'Für heute ist nichts geplant',
      NOTHING_TODAY_TEXT: 'Du kannst trotzdem einen deiner Pläne wählen und eintragen, was du isst.',
      RECORD_BY: 'Plan für den Eintrag',
      TODAY_RECORDED: 'Für heute eingetragen',
      RECORD: 'Tag eintragen',
      SEE_DAY: 'Tag ansehen',
      CORRECT: 'Eintrag ändern',
      TICK: 'Hake ab, was du gegessen hast. Du kannst es auch nach dem Abschließen noch ändern.',
      ADD_EXTRA: 'Lebensmittel hinzufügen',
      FINISH: 'Tag abschließen',
      SAVED: 'Tag eingetragen',
      SAVED_TEXT: 'Dein Coach kann deinen Eintrag jetzt sehen.',
    },
  },
}
