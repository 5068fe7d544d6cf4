/*
 * Holds the Spanish wording for recipes, from the library and the picker to the editor and the
 * visibility of the catalogue. Its shape is tied to the English texts through a type, so a
 * mismatch in keys shows up when compiling and not as a gap on the screen. The values are plain
 * sentences without placeholders, which means that they can be reworded freely as long as the keys
 * stay.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Titles and descriptions are shown in pairs and need to agree: showCatalogue joins NOWVISIBLE
 * with CLIENTSVIEW and NOWHIDE with CLIENTSHIDE, while turnRecipe joins VISIBLERECIPE with
 * VISIBLEDESCRIPTION and HIDERECIPE with HIDEDESCRIPTION. The first two pairs speak of recipes in
 * the plural, the others of one recipe. In the editor, CREATERECIPE, UPDATERECIPE and VALRECIPE
 * confirm three different outcomes: added to the library, changed, and sent to be validated.
 * FOR_ALL tells the user that amounts cover all portions together, whereas PER_RATION labels
 * values for one.
 */
export default {
  library: {
    activity: {
      exercises: {
        CLICKHERE: 'Elige etiquetas',
      },
    },
    nutrition: {
      recipes: {
        DESCRIPTION: 'Las recetas de tu equipo y las de Quelvo, listas para cualquier comida.',
        ADDRECIPE: 'Añadir receta',
        SEARCHRECIPE: 'Buscar recetas',
        NORECIPES: 'No hay recetas',
        FIRST: 'Añade tu primera receta y úsala en cualquier plan de nutrición.',
        MINE: 'Recetas de mi equipo',
        CATALOGUE: 'Recetas de Quelvo',
        RATIONS: 'Raciones',
        RATIONS_MISSING: 'Escribe un número mayor que 0.',
        RATIONS_HINT: 'Cuántas van en esta comida.',
        PER_RATION: 'por ración',
        CHOOSE: 'Elige una receta',
        NONE_CHOSEN: 'Elige una receta para ver qué lleva.',
        CONTAINS: 'Contiene',
        NO_FOODS: 'Esta receta no tiene ingredientes: en la comida solo aparecerá su nombre.',
        RECIPE_ADDED: 'Añadida',
        ADD_TO_MEAL: 'Añadir a la comida',
        HIDESHOW: 'Tú decides si tus clientes ven las recetas de Quelvo: todas a la vez o una a una.',
        ABOUT: 'Cómo funciona',
        HIDEALL: 'Ocultar todas',
        SHOWALL: 'Mostrar todas',
        HIDERECIPES: '¿Ocultar todas las recetas de Quelvo?',
        HIDEDESC: 'Tus clientes solo verán las que estén en sus planes. Después podrás mostrarlas una a una.',
        SHOWRECIPES: '¿Mostrar todas las recetas de Quelvo?',
        SHOWDESC: 'Tus clientes las verán todas. Después podrás ocultarlas una a una.',
        CONTINUE: 'Continuar',
        NOWHIDE: 'Recetas ocultas',
        CLIENTSHIDE: 'Tus clientes ya no ven las recetas de Quelvo.',
        NOWVISIBLE: 'Recetas visibles',
        CLIENTSVIEW: 'Tus clientes pueden ver las recetas de Quelvo.',
        IS_HIDDEN: 'Oculta para tus clientes',
        HIDE_ONE: 'Ocultar la receta a los clientes',
        SHOW_ONE: 'Mostrar la receta a los clientes',
        HIDERECIPE: 'Receta oculta',
        HIDEDESCRIPTION: 'Tus clientes ya no ven esta receta.',
        VISIBLERECIPE: 'Receta visible',
        VISIBLEDESCRIPTION: 'Tus clientes pueden ver esta receta.',
        choice: {
          EXPLANATION:
            'Quelvo incluye recetas con sus ingredientes, pasos y nutrientes. Puedes usarlas todas en tus planes. Tus clientes solo ven una receta oculta si forma parte de su plan.',
          QUESTION: '¿Quieres que tus clientes las vean?',
          SHOW: 'Sí, mostrarlas',
          HIDE: 'No, ocultarlas',
        },
      },
    },
  },
  modals: {
    viewrecipe: {
      NEWRECIPE: 'Nueva receta',
      TIME: 'Tiempo (h:min)',
      FOODS: 'Ingredientes',
      FOR_ALL: 'Las cantidades y los totales son para todas las raciones.',
      ADD_FOOD: 'Añadir alimento',
      STEPS: 'Preparación',
      PLANS_KEEP:
        'Si cambias los ingredientes, los planes que ya incluyen esta receta conservan los anteriores junto a la nueva preparación. Para corregir un plan, quita de él la receta y vuelve a añadirla, también en el plan de cada cliente.',
      OF_CATALOGUE: 'Esta receta es de Quelvo. Puedes usarla en cualquier plan, pero no modificarla.',
      OF_PLAN:
        'Esta es la receta completa, solo para leer. El plan indica cuántas raciones van en la comida.',
      CREATERECIPE: 'La receta ya está en tu biblioteca.',
      UPDATERECIPE: 'Se han guardado los cambios de la receta.',
      VALRECIPE: 'La receta se ha enviado a validación.',
    },
  },
} satisfies Texts<typeof en>
