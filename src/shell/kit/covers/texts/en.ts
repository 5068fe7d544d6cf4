/**
 * The English texts for choosing a cover, from which the type for the German and Spanish ones is
 * derived. Renaming a key here therefore means renaming it there too, and `__number__` has to stay
 * as a placeholder in each translation.
 */
export default {
  covers: {
    NONE: 'No picture, only the logo',
    PICTURE: 'Picture __number__',
    OWN: 'Your picture __number__',
    REMOVE: 'Remove your picture __number__',
  },
  createEventFlow: {
    SESSIONIMAGE: 'Picture',
    SELECTIMG: 'Choose a picture',
    SELECTIMGPLAN: 'Choose a picture for your plan',
    SELECTIMGPRODUCT: 'Choose a picture for your product',
    DESCIMG: 'The picture helps your clients recognise it.',
    SELECTPREV: 'Ready to use',
    SELECTARCH: 'Your own pictures',
  },
  library: { activity: { cardios: { SELECT_CARDIO_IMAGE: 'Choose a picture for the activity' } } },
  dashboard: { clientstatus: { SEEMORE: 'Show more' } },
  modals: { viewrecipe: { UPLOAD: 'Upload' } },
  profileprof: { edit: { account: { CONFIRM: 'Confirm' } } },
}
