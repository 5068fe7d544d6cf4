export const dropdownPanel = () => import('./dropdownPanel.vue')

/**
 * Loads the code that popovers and dropdowns need when they open. It is also loaded ahead of time, because without a
 * connection the first press would do nothing.
 */
export const panelCode = () => Promise.all([import('reka-ui/panel'), dropdownPanel()])
