import type { MergeRules } from '@/store'

/** How two people's changes of one record are merged. `MergeRules` explains each rule. */
export const mergeRules: MergeRules = {
  fieldGroups: [
    // How much of a food, and the nutrients of that amount.
    ['valuesQuantity', 'measure'],
    // Grams, energy and shares of a goal, and whether it is the day's or each meal's.
    ['valuesTarget', 'valuesType'],
    ['price', 'currency', 'frecuency', 'firstMonth'],
    ['hasTrial', 'trialDays'],
    ['phone', 'dialCode', 'countryCode'],
    // When something begins and ends, in whichever way a form asks for it.
    ['date', 'day', 'time', 'startHour', 'endHour', 'duration', 'allDay'],
    ['start', 'end'],
  ],
  automaticFields: ['createdAt', 'updatedAt', 'valuesPlan', 'weekNumber', 'dayNumber'],
  personalFields: ['selectedOption'],
  fixedLengthLists: ['weekDays'],
}
