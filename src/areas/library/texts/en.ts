/**
 * Supplies the English wording for the library: its navigation, the approval of content made by
 * team members, deletions, tag choice and refused saves. The texts sit in a tree, and a caller
 * names one by its dotted path, so moving or renaming a key breaks the lookups that spell out that
 * path. Words between double underscores are filled in at display time: `__start__ to __end__ of
 * __total__` with 1, 20 and 57 reads "1 to 20 of 57". This object is also the pattern for the
 * Spanish texts, which are checked against its type, so a change of keys here has to be carried
 * over there.
 */
export default {
  library: {
    createprogram: { VALIDATE: 'Approve' },
    NOTHING_FOUND: 'Nothing found',
    TRY_OTHER_WORDS: 'Try another name or fewer filters.',
    FILL_FIRST: 'What you save in your library can be chosen here.',
    GO_THERE: 'Go to the library',
    READ_ONLY: 'You can use this, but only its author can change it.',
    GOES_TO_REVIEW: 'What you save appears in the library once your team leader has approved it.',
    documents: { UPDATEFINAL: 'Updated' },
    navbar: {
      EXERCISES: 'Exercises',
      WORKOUTS: 'Workouts',
      CARDIOS: 'Cardio',
      NUTRITIONPLANS: 'Nutrition plans',
      RECIPES: 'Recipes',
      FOOD: 'Foods',
      GROUPPLANS: 'Plan groups',
    },
    nutrition: {
      valcontent: {
        DESCRIPTION:
          'What your team members add or change waits here. Open it, correct what you like, and approve it to put it into the library.',
        DESCRIPTIONCOL:
          'This content is waiting for your team leader to approve it. Until then you can still correct it.',
        NONE_WAITING: 'Whatever needs approval will appear here.',
        CREATIONDATE: 'Created on',
        SEARCH: 'Search content',
        VALIDATEWORD: 'Approved',
        VALIDATEYES: 'Approve',
        VALIDATEOK: 'It is now in the library.',
        VALEXERCISE: 'Approve this exercise?',
        VALIDATEWORKOUT: 'Approve this workout?',
        VALVIDEO: 'Approve this video?',
        VALRECIPE: 'Approve this recipe?',
        VALFOOD: 'Approve this for the library?',
        VALPLAN: 'Approve this nutrition plan?',
        VALDOCUMENT: 'Approve this document?',
        VALPROGRAM: 'Approve this programme?',
      },
      programs: { VALIDATEYES: 'Approve' },
      nutrition: { VALIDATEOK: 'It is now in the library.' },
      recipes: {
        TITLE: 'Recipe',
        NOTRETURN: 'You won’t be able to get this recipe back.',
        DELETEOK: 'The recipe has been deleted.',
      },
      food: { NOTRETURN: 'You won’t be able to get this food back.', DELETEOK: 'The food has been deleted.' },
      nutritionplans: {
        NOTRETURN: 'You won’t be able to get this plan back.',
        DELETEOK: 'The plan has been deleted.',
      },
    },
    activity: {
      exercises: {
        TITLE: 'Exercise',
        NOTRETURN: 'You won’t be able to get this exercise back.',
        DELETEOK: 'The exercise has been deleted.',
        SOMETAGS: 'Any tag',
      },
      workouts: {
        NOTRETURN: 'You won’t be able to get this workout back.',
        DELETEOK: 'The workout has been deleted.',
      },
      videosessions: {
        NOTRETURN: 'You won’t be able to get this video back.',
        DELETEOKVIDEO: 'The video has been deleted.',
      },
    },
  },
  clients: {
    groups: { VIDEOSESS: 'Video' },
    clientside: { nutrition: { FOOD: 'Food', NOCANCEL: 'No, cancel' }, information: { CREATE: 'Create' } },
    table: { SHOWEDSINCETOTALWORKOUTS: '__start__ to __end__ of __total__' },
  },
  modals: {
    newevent: {
      NOTAG: 'There are no tags here yet.',
      NOTAGEXERCISE: 'You have no tags of your own yet. Type one above to create it.',
      NOMATCH: 'Nothing matches your search.',
      MATCHTAG: '“__name__” is already selected under __category__.',
      EXISTSTAG: '“__name__” already exists under __category__.',
    },
  },
  profileprof: { edit: { metrics: { ADD: 'Add' } } },
  errors: {
    'needs-validation': 'Your team’s content is now approved first. Please save again.',
    'in-review':
      'Somebody on your team has just changed this. The new version is waiting under “To be approved”.',
    'name-taken': 'Your library already has something with this name.',
  },
}
