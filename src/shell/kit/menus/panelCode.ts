/** The library asks for it when a popover is first opened, and without a line that press would do nothing. */
export const panelCode = () => import('reka-ui/panel')
