export { openClientTask } from './tasks/kinds'
export { hasShop } from './sections'

/** What the pages of a client are made of. */
export { default as DefaultImgCli } from './pieces/defaultImgCli.vue'
export { default as VideoCard } from './pieces/videoCard.vue'
export { seeVideo } from './pieces/seeVideo'
export { default as TaskPage } from './tasks/taskPage.vue'
export { default as ResultFields } from './tasks/resultFields.vue'
export { useResult } from './tasks/useResult'
export { default as ValueEffortSession } from './tasks/valueEffortSession.vue'
