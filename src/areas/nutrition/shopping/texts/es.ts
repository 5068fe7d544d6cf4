/**
 * Holds the Spanish wording for the shopping list, with the same keys and placeholders as the
 * German and English texts. Both forms of OFTHEPLAN are needed, because the count decides between
 * them: 1 gives "1 día del plan A", 3 gives "3 días del plan A". DESCRIPTIONLIST adds its own full
 * stop after __finalText__, so the pieces carry none.
 */
export default {
  clients: {
    clientside: {
      nutrition: {
        LIST: 'Lista de la compra',
        SHOPPINGLISTDESC:
          'Elige los planes y cuántos días se sigue cada uno. Todos sus alimentos se suman en una lista que se envía por correo.',
        PLANIFICATION: 'Comidas',
        SELECTMEALOPTIONS: 'Algunas comidas tienen varias opciones. La lista incluye la que esté elegida.',
        SENDLIST: 'Enviar lista',
        SENDLISTQUESTION: '¿Enviar la lista de la compra?',
        DESCRIPTIONLIST: 'Incluye los alimentos para: __finalText__.',
        BACKLIST: 'Volver a la lista',
        OFTHEPLAN: '__count__ día del plan __plan__',
        OFTHEPLAN_plural: '__count__ días del plan __plan__',
      },
    },
  },
  cookiespolicy: {
    DAYS: '__count__ día',
    DAYS_plural: '__count__ días',
  },
  library: {
    nutrition: {
      nutritionplans: {
        ADDOTHERPLAN: 'Añadir otro plan',
      },
    },
  },
  payments: {
    plans: {
      DELETEPLAN: 'Quitar plan',
    },
  },
  profileprof: {
    complete: {
      SELECTPLAN: 'Elige un plan.',
      NUMBERDAYS: 'Indica un número de días mayor que 0.',
    },
  },
  modals: {
    newprintmarketlist: {
      SENT: 'La lista de la compra va de camino por correo.',
    },
  },
}
