/**
 * Gives the German wording for the plan viewer, nested by the dotted keys used to look texts up; a
 * translation has to leave the placeholder __name__ untouched.
 */
export default {
  modals: {
    basicviewnutri: {
      NOPLAN: 'Es gibt keinen Plan zum Anzeigen.',
      SHOW: 'Ohne Makros anzeigen',
    },
    viewrecipe: {
      VIEWRECIPE: 'Rezept ansehen',
    },
    viewsessions: {
      VALIDURL: 'Der Link dieses Videos lässt sich nicht abspielen.',
    },
  },
  landingpage: {
    SEEVIDEO: 'Video ansehen',
  },
  library: {
    nutrition: {
      nutritionplans: {
        DUPLICATEOK: 'Plan kopiert',
      },
    },
  },
  nutriview: {
    ABOUT: 'Werte von __name__',
  },
}
