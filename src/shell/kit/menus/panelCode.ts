export const dropdownPanel = () => import('./dropdownPanel.vue')

/** Asked for when a popover or dropdown is first opened, and without a line that press would do nothing. */
export const panelCode = () => Promise.all([import('reka-ui/panel'), dropdownPanel()])
