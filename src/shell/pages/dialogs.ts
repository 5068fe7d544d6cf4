/**
 * Dialogs that are also opened from areas on which their own area builds. Like pages, they are known by a name here, and
 * load when they are opened: `openDialog(dialogs.wholeProgram, { program })`.
 */
export const dialogs = {
  wholeProgram: () => import('@/areas/programs/whole/viewProgramCompleteModal.vue'),
  /** A workout as it would look on a calendar. True when somebody asks to edit it. */
  workoutPreview: () => import('@/areas/planning/viewer/workout/workoutPreview.vue'),
}

/** What the frame around every page shows of areas, by the same rule. */
export const frameParts = {
  firstSteps: () => import('@/areas/dashboard/firstSteps/verticalStepper.vue'),
  club: () => import('@/areas/club/openClub'),
}
