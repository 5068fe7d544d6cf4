/*
 * Holds the design system's catalogue: three groups, in which a sheet is a value, a label and a
 * component. The groups and their sheets are plain arrays, so they keep the order written here.
 * The sheet helper hands the loader to lazyPart, and the array then carries the wrapped component
 * rather than the sheet's module.
 */
import type { Component } from 'vue'
import { lazyPart } from '@/shell/waiting/lazyPart'

export interface Sheet {
  /**
   * Has to be written out, since it follows neither the group's id nor the file's name:
   * elements-buttonBCColor loads brandButtons.vue, and componentsAccordion has no hyphen where
   * components-inputs has one. Keep it distinct across the groups.
   */
  value: string
  /**
   * Plain English, which doesn't pass through the translations.
   */
  label: string
  component: Component
}

/**
 * Takes a function, so that the import starts when the function is called and not when this list
 * is built. The path stays a literal inside each import(), because a bundler finds the file to
 * split off from it; a path put together from the value would break that. The sheet must be the
 * module's default export, as the type of load demands.
 */
const sheet = (value: string, label: string, load: () => Promise<{ default: Component }>): Sheet => ({
  value,
  label,
  component: lazyPart(load),
})

/** Every sheet is made of the theme and the kit themselves, so it shows what screens get. */
// prettier-ignore
export const sections = [
  {
    id: 'primitives',
    title: 'Primitives',
    sheets: [
      sheet('primitives-colors', 'Colors', () => import('./primitives/colors.vue')),
      sheet('primitives-typography', 'Typography', () => import('./primitives/typography.vue')),
      sheet('primitives-spacing', 'Spacing', () => import('./primitives/spacing.vue')),
      sheet('primitives-iconography', 'Iconography', () => import('./primitives/iconography.vue')),
      sheet('primitives-shadows', 'Shadows', () => import('./primitives/shadows.vue')),
      sheet('primitives-illustrations', 'Illustration', () => import('./primitives/illustrations.vue')),
    ],
  },
  {
    id: 'elements',
    title: 'Elements',
    sheets: [
      sheet('elements-radiocheck', 'Radios and checkboxes', () => import('./elements/radioCheck.vue')),
      sheet('elements-chips', 'Chips', () => import('./elements/chips.vue')),
      sheet('elements-buttonBCColor', 'Buttons in the brand colour', () => import('./elements/brandButtons.vue')),
      sheet('elements-buttonBCDark', 'Buttons of a dark brand', () => import('./elements/darkButtons.vue')),
      sheet('elementsButtonBCLight', 'Light buttons', () => import('./elements/lightButtons.vue')),
      sheet('elementsSwitch', 'Switches', () => import('./elements/switches.vue')),
      sheet('elements-menus', 'Menus and hints', () => import('./elements/menus.vue')),
      sheet('elements-people', 'People and waiting', () => import('./elements/people.vue')),
    ],
  },
  {
    id: 'components',
    title: 'Components',
    sheets: [
      sheet('components-inputs', 'Inputs', () => import('./components/inputs.vue')),
      sheet('componentsAccordion', 'Accordion', () => import('./components/accordion.vue')),
      sheet('componentsAlerts', 'Alerts', () => import('./components/alerts.vue')),
      sheet('componentsModals', 'Modals', () => import('./components/modals.vue')),
      sheet('components-messages', 'Questions and toasts', () => import('./components/messages.vue')),
      sheet('components-form', 'A form', () => import('./components/form.vue')),
      sheet('components-asking', 'Loading and failing', () => import('./components/asking.vue')),
      sheet('components-sorting', 'Sorting', () => import('./components/sorting.vue')),
      sheet('components-steps', 'Steps', () => import('./components/steps.vue')),
      sheet('components-charts', 'Charts', () => import('./components/charts.vue')),
      sheet('components-calendar', 'Calendar', () => import('./components/calendar.vue')),
      sheet('components-output', 'Print and CSV', () => import('./components/output.vue')),
      sheet('components-files', 'Files', () => import('./components/files.vue')),
    ],
  },
]
