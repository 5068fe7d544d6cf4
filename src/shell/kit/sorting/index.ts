/**
 * Lists that users can sort with mouse, finger or arrow keys.
 *
 *     <SortList v-slot="{ item }" v-model="questions" :name-of="(question) => question.text" class="vstack gap-2">
 *       <SortHandle /> {{ item.text }}
 *     </SortList>
 *
 * Items can be moved between lists of the same `group`. If a move has to be saved in a record, use `:model-value`, a
 * `list` id and `@move` instead of `v-model`. The event is sent once, by the list that the item has left. The lists
 * always show the order in the data.
 */
export { default as SortHandle } from './sortHandle.vue'
export { default as SortList } from './sortList.vue'
export { keyOf } from './keyOf'
export { moved, type Move } from './moves'
