import { createRouter, createWebHistory, type RouteRecordRaw } from 'vue-router'
import { beforePage } from './guards'
import { layouts, redirects, sections, type Group, type LayoutName, type Section } from './routes'

declare module 'vue-router' {
  interface RouteMeta {
    group?: Group
    section?: Section
  }
}

const soon = () => import('./soon.vue')
const notFound = () => import('./notFound.vue')

export const router = createRouter({
  history: createWebHistory(),
  routes: [
    // Nobody stays here: the guard leads on to the home of whoever asks.
    { name: 'home', path: '/', component: notFound, meta: { group: 'signedIn' } },
    ...redirects.map(({ name, path, to }) => ({ name, path, redirect: { name: to } })),
    ...(Object.keys(layouts) as LayoutName[]).map(withPages),
    { name: 'notFoundPage', path: '/:address(.*)', component: notFound, meta: { group: 'exposed' } },
  ],
  scrollBehavior: (_to, _from, saved) => saved ?? { top: 0 },
})

router.beforeEach(beforePage)

/** A layout with all pages that stand in it; it stays while people move between them. */
function withPages(layout: LayoutName): RouteRecordRaw {
  const children = Object.entries(sections).flatMap(([section, pages]) =>
    pages
      .filter((page) => page.layout === layout)
      .map(({ name, path, group, screen }) => ({
        name,
        path,
        component: screen ?? soon,
        meta: { group, section: section as Section },
      })),
  )
  return { path: '/', component: layouts[layout], children }
}
