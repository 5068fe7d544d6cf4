/**
 * Printing, and saving files on the device.
 *
 *     await printDocument(WorkoutSheet, { workout }, workout.name)
 *     await saveCsv('Leads.csv', [{ Name: 'Eva', Phone: '+34 600 100 200' }])
 *
 * A printed component gets all its data as props, because it has no access to the router or to a dialog around it.
 * The class `print-whole` keeps an element on one page. Every sheet begins with `<SheetHead>`.
 */
export { printDocument } from './printDocument'
export { hasDecimalComma, saveCsv, saveFile, savePicture } from './saveFile'
export { markupOf } from './markup'
export { default as SheetHead } from './sheetHead.vue'
export { withRecords } from './withRecords'
