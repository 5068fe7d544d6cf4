/**
 * Holds the Spanish texts for printing, mailing and editing a client's plan, with the same keys as
 * the German and English ones. The `ERROR` text under `cancelfeedback` also appears here because
 * openPlanActions shows it when a plan is to be sent but no client was given. Both questions about
 * sending mention the chosen options, since only those are included.
 */
export default {
  modals: {
    cancelfeedback: {
      ERROR: 'Algo ha salido mal. Vuelve a intentarlo.',
    },
  },
  clients: {
    clientside: {
      nutrition: {
        EDITPLANUTRI: '¿Editar un plan programado?',
        EDITPLANUTRIDESC:
          'Este plan está en el calendario del cliente. Tus cambios valdrán para todos los días que aún no haya registrado.',
        YESEDIT: 'Sí, editar',
        WANTSEND: '¿Enviar el plan?',
        GETEMAIL:
          'Tu cliente recibirá un correo con las comidas de las opciones elegidas, sus cantidades y calorías.',
        INCLUDEMACROS: '¿Imprimir con macros?',
        MACROSTEXT:
          'La hoja puede mostrar las calorías, proteínas, hidratos, grasas y fibra de cada alimento, o solo su cantidad.',
        NOPRINT: 'Sin macros',
        YESPRINT: 'Con macros',
        PRINTPLAN: 'Imprimir plan',
        SENDPLAN: 'Enviar plan',
        SENDPLANTEXT:
          'El plan se enviará por correo como una hoja para imprimir, con las opciones elegidas ahora.',
        SENDTEXT: 'El plan va de camino por correo.',
      },
    },
  },
}
