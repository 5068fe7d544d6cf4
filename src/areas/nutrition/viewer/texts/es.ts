/**
 * Supplies the Spanish wording for the plan viewer; keys and the placeholder __name__ match the
 * other languages, and only the words around them are free to change.
 */
export default {
  modals: {
    basicviewnutri: {
      NOPLAN: 'No hay ningún plan que mostrar.',
      SHOW: 'Ver sin macros',
    },
    viewrecipe: {
      VIEWRECIPE: 'Ver receta',
    },
    viewsessions: {
      VALIDURL: 'No se puede reproducir el enlace de este vídeo.',
    },
  },
  landingpage: {
    SEEVIDEO: 'Ver el vídeo',
  },
  library: {
    nutrition: {
      nutritionplans: {
        DUPLICATEOK: 'Plan duplicado',
      },
    },
  },
  nutriview: {
    ABOUT: 'Valores de __name__',
  },
}
