/**
 * Holds the English wording for the plan viewer under the same nested keys as the German and
 * Spanish objects, so a renamed key must change in all three.
 */
export default {
  modals: {
    basicviewnutri: {
      NOPLAN: 'There is no plan to show.',
      SHOW: 'Show without macros',
    },
    viewrecipe: {
      VIEWRECIPE: 'View recipe',
    },
    viewsessions: {
      VALIDURL: 'This video’s link can’t be played.',
    },
  },
  landingpage: {
    SEEVIDEO: 'Watch the video',
  },
  library: {
    nutrition: {
      nutritionplans: {
        DUPLICATEOK: 'Plan copied',
      },
    },
  },
  nutriview: {
    ABOUT: 'Values of __name__',
  },
}
