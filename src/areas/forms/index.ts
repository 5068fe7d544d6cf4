import type { LibraryDocument } from '@/records/forms'
import { openDialog } from '@/shell/kit'
import { lazyPart } from '@/shell/waiting/lazyPart'

/** `<SearchForm v-model="form" :current-id="task.formId" />`: chooses one questionnaire of the library. */
export const SearchForm = lazyPart(() => import('./searchForm.vue'))

/** `<QuestionList :questions />`, with the answers that there are. */
export const QuestionList = lazyPart(() => import('./questionList.vue'))

/** The tab of a client's profile; takes the `client`. */
export const ClientForms = lazyPart(() => import('./client/clientForms.vue'))

/** For the client's home: the questionnaires that the client still has to answer. Shows nothing if there are none. */
export { default as ClientFormsCard } from './answering/clientFormsCard.vue'

/** Likewise the documents that the client may read. */
export { default as OwnDocuments } from './documents/ownDocuments.vue'

export { isToday, placeForm } from './client/placeForm'
export { showClientAnswers } from './client/showClientAnswers'

export const openDocumentEntry = (entry: LibraryDocument) =>
  openDialog(() => import('./documents/newDocumentModal.vue'), { entry })
