import { createRouter, createWebHistory, START_LOCATION, type RouteRecordRaw } from 'vue-router'
import { beforePage, leaveWithoutRight } from './guards'
import { openPath } from './notFound'
import { startLoading, stopLoading } from '@/shell/kit'
import { guardLeaving } from './leaving'
import { onceLongEnough } from './scrolling'
import { forgetReload, reloadOnce } from './release'
import { layouts, type LayoutName } from './layouts'
import { redirects, sections, type Group } from './routes'

declare module 'vue-router' {
  interface RouteMeta {
    group?: Group
  }
}

const notFound = () => import('./notFound.vue')

export const router = createRouter({
  history: createWebHistory(),
  routes: [
    // This page is never shown: the guard redirects all users to the home page of their role.
    { name: 'home', path: '/', component: notFound, meta: { group: 'signedIn' } },
    ...redirects.map(({ name, path, to }) => ({ name, path, redirect: { name: to } })),
    ...(Object.keys(layouts) as LayoutName[]).map(withPages),
    { name: 'notFoundPage', path: '/:address(.*)', component: notFound },
  ],
  scrollBehavior(to, from, saved) {
    if (saved) return onceLongEnough(saved, () => openPath.value === to.path)
    if (to.hash) return { el: to.hash }
    return to.path === from.path ? false : { top: 0 }
  },
})

/** The route of a layout, with all pages that use it. */
function withPages(layout: LayoutName): RouteRecordRaw {
  const children = Object.values(sections)
    .flat()
    .filter((page) => page.layout === layout)
    .map(({ name, path, group, screen }) => ({ name, path, component: screen, meta: { group } }))
  return { path: '/', component: layouts[layout], children }
}

/** The busy indicator appears only after this time, because most pages open at once. */
const patienceMs = 400
let waiting: ReturnType<typeof setTimeout> | undefined

guardLeaving(router)
router.beforeEach((_to, from) => {
  clearTimeout(waiting)
  // While the application starts, the start page shows that it is loading.
  if (from !== START_LOCATION) waiting = setTimeout(startLoading, patienceMs)
})
router.beforeEach(beforePage)
leaveWithoutRight(router)
router.afterEach((_to, _from, failure) => {
  arrived()
  openPath.value = router.currentRoute.value.path
  if (!failure) forgetReload()
})
router.onError((error, to, from) => {
  arrived()
  reloadOnce(to.fullPath, error, from === START_LOCATION)
})

function arrived(): void {
  clearTimeout(waiting)
  stopLoading()
}
