import layoutPages from '@/shell/layouts/layoutPages.vue'

export type LayoutName = keyof typeof layouts

export const layouts = {
  /** The page with bars and menus around it. They stay while the user moves between such pages. */
  layouth: () => import('@/shell/layouts/layouth.vue'),
  /** The page alone. */
  layoutPages,
}
