import { lazyPart } from '@/shell/waiting/lazyPart'

export { openProgramEditor, viewProgram } from './open'

/** `<SearchProgram v-model="program" />`: chooses one program of the library, which comes without its body. */
export const SearchProgram = lazyPart(() => import('./searchProgram.vue'))
