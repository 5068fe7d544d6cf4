/** Names of publications that several areas open, by what they bring. */
export const SUBSCRIPTIONS = {
  allProgramsLight: 'allProgramsLight',
  allNutriPlansLight: 'allNutriPlansLight',
  allClientsPayments: 'allClientsPayments',
  CLIENT: {
    BY_USER_ID: 'clientByUserId',
    PROFESSIONAL_BY_CLIENT: 'professionalOfClient',
    ALL_CAL_EVENTS: 'calEventsOfClient',
    ALL_CAL_EVENTS_COMPLETE: 'allCalEventsOfClient',
    ALL_CAL_EVENTS_NUTRITION: 'nutritionEventsOfClient',
    ONE_CAL_EVENT: 'calEventOfClient',
    ONE_CAL_EVENT_COMMUNITY: 'communityEventOfClient',
    ONE_WORKOUT: 'workoutOfClient',
    EXERCISE_BY_CAL_EVENT: 'exercisesOfCalEvent',
    ALL_VIDEO_SESSIONS: 'videoSessionsOfClient',
    ONE_VIDEO_SESSION: 'videoSessionOfClient',
    ALL_ADDONS: 'addonsOfClient',
    ALL_SESSION_TYPE: 'sessionTypesOfClient',
  },
} as const
