import { defineAsyncComponent } from 'vue'

export { openProgramEditor, viewProgram } from './open'

/** `<SearchProgram v-model="program" />`: chooses one program of the library, which comes without its body. */
export const SearchProgram = defineAsyncComponent(() => import('./searchProgram.vue'))
