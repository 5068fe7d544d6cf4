/**
 * Spanish wording for the client's own plans and day record. It addresses the client informally
 * and says 'profesional' where the German and English texts say coach. The keys under
 * `nutriview.own` must stay equal in all three languages.
 */
export default {
  nutriview: {
    own: {
      NO_PLAN: 'Aún no tienes un plan de nutrición',
      NO_PLAN_TEXT: 'En cuanto tu profesional comparta uno contigo, lo verás aquí.',
      YOUR_PLANS: 'Tus planes',
      TODAY: 'Tu plan de hoy',
      NOTHING_TODAY: 'Hoy no tienes nada planificado',
      NOTHING_TODAY_TEXT: 'Aun así puedes elegir uno de tus planes y registrar lo que comas.',
      RECORD_BY: 'Plan que quieres registrar',
      TODAY_RECORDED: 'Has registrado el día de hoy',
      RECORD: 'Registrar el día',
      SEE_DAY: 'Ver el día',
      CORRECT: 'Cambiar el registro',
      TICK: 'Marca lo que has comido. Podrás cambiarlo después de terminar.',
      ADD_EXTRA: 'Añadir un alimento',
      FINISH: 'Terminar el día',
      SAVED: 'Día registrado',
      SAVED_TEXT: 'Tu profesional ya puede verlo.',
    },
  },
}
