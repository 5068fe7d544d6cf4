/**
 * Dialogs that lower areas open too, although they may not import from the dialog's own area. They are listed here by
 * name, like pages, and are loaded when they are opened: `openDialog(dialogs.wholeProgram, { program })`.
 */
export const dialogs = {
  wholeProgram: () => import('@/areas/programs/whole/viewProgramCompleteModal.vue'),
  /** Shows a workout as it would look on a calendar. Resolves with true when the user wants to edit it. */
  workoutPreview: () => import('@/areas/planning/viewer/workout/workoutPreview.vue'),
}

/** Parts of areas that the frame around every page shows, loaded in the same way. */
export const frameParts = {
  firstSteps: () => import('@/areas/dashboard/firstSteps/verticalStepper.vue'),
  club: () => import('@/areas/club/openClub'),
}
