/**
 * What leaves the application on paper or as a file.
 *
 *     await printDocument(WorkoutSheet, { workout }, workout.name)
 *     await saveCsv('Leads.csv', [{ Name: 'Eva', Phone: '+34 600 100 200' }])
 *
 * A printed component gets its records as props: no router and no dialog stands around it. Its class `print-whole` keeps
 * an element on one page, and `<SheetHead>` stands at the top of every sheet.
 */
export { printDocument } from './printDocument'
export { saveCsv, saveFile, savePicture } from './saveFile'
export { markupOf } from './markup'
export { default as SheetHead } from './sheetHead.vue'
