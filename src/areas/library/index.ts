/** What every library is made of. `areas/training/videos` is a whole small one. */
export { default as LibraryPage } from './page/libraryPage.vue'
export { default as LibraryCards } from './page/libraryCards.vue'
export { default as LibraryCard } from './page/libraryCard.vue'
export { default as LibraryChoice } from './page/libraryChoice.vue'
export { default as TagFilter } from './page/tagFilter.vue'
export { itemColumns } from './page/itemColumns'
export { commandsFor } from './itemCommands'
export { isReviewed, allowed } from './rights'

export { default as LibraryItemDialog } from './editor/libraryItemDialog.vue'
export { default as MediaFields } from './editor/mediaFields.vue'
export { mediaFormOf, mediaOf, type MediaForm } from './editor/media'
export { offerUnsavedItem } from './editor/offerUnsavedItem'
export { submitLibraryItem, type LibraryCalls } from './editor/submitLibraryItem'
export { useLibraryEditor } from './editor/useLibraryEditor'

export { default as TagCategoryPicker } from './tags/exerciseCategoryModal.vue'
export type { TagCategory } from './tags/tagCategories'
