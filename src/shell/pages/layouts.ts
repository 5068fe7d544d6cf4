import layoutPages from '@/shell/layouts/layoutPages.vue'

export type LayoutName = keyof typeof layouts

export const layouts = {
  /** With the bars and menus around it. They stay while people move between such pages. */
  layouth: () => import('@/shell/layouts/layouth.vue'),
  /** The page alone. */
  layoutPages,
}
