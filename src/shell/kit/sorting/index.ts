/**
 * Lists that people put in order with mouse, finger or arrow keys.
 *
 *     <SortList v-slot="{ item }" v-model="questions" :name-of="(question) => question.text" class="vstack gap-2">
 *       <SortHandle /> {{ item.text }}
 *     </SortList>
 *
 * Lists of one `group` exchange their items. Where a move is a change of a record, give `:model-value` and a `list` id,
 * and listen to `@move`: it is told once, by the list that the item left. The data alone decide what is shown.
 */
export { default as SortHandle } from './sortHandle.vue'
export { default as SortList } from './sortList.vue'
export { keyOf } from './keyOf'
export { moved, type Move } from './moves'
