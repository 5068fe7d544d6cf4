/**
 * Holds the Spanish wording for nutrition plans, under the same paths of keys as the German texts,
 * so a key added, renamed or removed here needs the same change there. The placeholders have to
 * stay as they are, but may move within the sentence: RESULTSEE with 1, 20 and 45 reads "1 a 20 de
 * 45". SWALALSOSAVEBODY contains a line break tag and therefore counts on being shown as markup.
 * MEAL ends in a space that belongs to the text. The limit of 48 characters is written out in
 * SWAL_MEALNAME_BODY, so a different limit means rewording it.
 */
export default {
  clients: {
    clientside: {
      nutrition: {
        ERROR: {
          SWAL_MEALNAME_TITLE: 'Revisa los nombres de las comidas',
          SWAL_MEALNAME_BODY: 'Una comida de tipo «Otra» debe tener un nombre de hasta 48 caracteres.',
        },
      },
    },
  },
  library: {
    RESULTSEE: '__start__ a __end__ de __total__',
    navbar: {
      NOPLANSELECTED: 'Marca primero los planes que irán en el grupo.',
      NOTNUTRITIONSPLANS: 'No hay planes de nutrición',
    },
    nutrition: {
      food: {
        ADDFOODS: 'Añadir alimentos',
      },
      nutritionplans: {
        ADDMEALOPTIONS: 'Añadir opciones',
        ADDONEMEALOPTION: 'Añadir otra opción',
        CONTINUE: '¿Quieres seguir con «__%s__»?',
        CREATEGROUP: 'Crear grupo',
        CREATENEWPLAN: 'Nuevo plan',
        CREATEPLAN: 'El plan ya está en tu biblioteca.',
        DUPLICATEERROR: 'Ya hay una copia de este plan. Cámbiale el nombre para hacer otra.',
        FIRST: 'Prepara una vez las comidas de un día y úsalas con cualquier cliente.',
        GROUPPLANS: 'Agrupar planes',
        INFOOPTIONS: 'Solo la opción seleccionada cuenta en los totales del plan.',
        INFOTEXT: 'Las comidas de un día, con su energía y sus macros calculados.',
        NEXT_OPTION: 'Opción siguiente',
        NOTSAVE: 'Hay un plan sin guardar',
        OPTION: 'Opción',
        OPTIONS: 'Opciones',
        PREVIOUS_OPTION: 'Opción anterior',
        REMOVEOPTION: 'Eliminar esta opción',
        REMOVEOPTIONTEXT: 'Sus alimentos y recetas se quitarán de la comida.',
        REMOVEOPTIONTITLE: '¿Eliminar esta opción?',
        SEARCH: 'Buscar planes',
        SENT_TO_REVIEW: 'El plan se ha enviado a validación.',
        SWALALSOSAVE: 'Guardar igualmente',
        SWALALSOSAVEBODY: 'Sin alimentos ni recetas:<br>__options__',
        SWALALSOSAVETITLE: 'Hay opciones vacías',
        SWALEMPTYBODY: 'Añade al menos un alimento o una receta para guardarlo.',
        SWALEMPTYCANCEL: 'Salir sin guardar',
        SWALEMPTYTITLE: 'El plan está vacío',
        TAKETIME: 'Duplicando el plan…',
        UNNAMED: 'Plan sin nombre',
      },
      recipes: {
        swal: {
          REMOVE_RECIPE: 'Quitar receta',
          REMOVE_SWAL_NUTRI_BODY:
            'Sus alimentos se quitarán de la comida. La receta seguirá en la biblioteca.',
          REMOVE_SWAL_NUTRI_OK: 'Receta quitada',
          REMOVE_SWAL_NUTRI_TITLE: '¿Quitar esta receta de la comida?',
        },
      },
    },
  },
  modals: {
    groupnutritionplans: {
      CREATE: 'Nuevo grupo de planes',
      DESCINVALID: 'Describe el grupo en pocas palabras.',
      GROUPPLANS: 'El grupo se ha creado.',
      NAMEINVALID: 'Ponle un nombre al grupo.',
      SELECTEDPLANS: '__count__ plan seleccionado',
      SELECTEDPLANS_plural: '__count__ planes seleccionados',
    },
    newnutrition: {
      ADD_MEAL: 'Añadir comida',
      AS_TEMPLATE: 'Guardarlo también en la biblioteca',
      DELETE_MEAL: 'Eliminar comida: __name__',
      DELETE_MEAL_QUESTION: '¿Eliminar «__name__»?',
      DELETE_MEAL_TEXT: 'Se eliminarán todas sus opciones y alimentos.',
      DESCRIPTIONFOOD: 'Una nota sobre esta comida',
      EDIT: 'Editar plan de nutrición',
      FOODS_OF: 'Contenido de __name__',
      INTRODUCE: 'Nombre de la comida',
      MEAL: 'Comida ',
      MEAL_SUMMARY: 'Valores de esta comida',
      MEAL_TYPE: 'Tipo de comida',
      NEW: 'Nuevo plan de nutrición',
      READ_ONLY:
        'Este plan es de otra persona: nada de lo que pruebes aquí se guardará. Duplícalo para tener el tuyo.',
      SHOW_RECIPE: 'Ver receta: __name__',
      VALUE: 'Valor energético:',
    },
    newplan: {
      EDITOK: 'El plan se ha guardado.',
    },
  },
}
