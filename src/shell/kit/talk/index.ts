/**
 * The components of a chat or feed: a list with the newest entry at the bottom, and below it a box to write in.
 *
 *     <UpwardList ref="list" :label :has-more :loading @more="limit += 50">
 *       <article v-for="post in posts" :key="post._id"><LinkedText :text="post.text" /></article>
 *       <UnderWay :to="groupId" />
 *     </UpwardList>
 *     <Composer :to="groupId" :post="(text) => qvCall(…)" @file="(file) => sendFile(groupId, file, meta, publish)" />
 */
export { default as Composer } from './composer.vue'
export { default as LinkedText } from './linkedText.vue'
export { default as MediaTile } from './mediaTile.vue'
export { default as UnderWay } from './underWay.vue'
export { default as UpwardList } from './upwardList.vue'
export { filesUnderWayTo, postedName, sendFile } from './sendFile'
export { giveBack, unsentTo } from './unsent'
