import { shallowRef } from 'vue'

/** The window widths in pixels at which the layout changes. */
export const screenWidth = {
  MOBILE: 768,
  IPAD: 820,
  DESKTOPMINI: 1000,
  TABLET: 1024,
  DASHBOARD_TABLET_EXC: 1060,
  TABLET_LARGE: 1100,
  DESKTOPLARGE: 1200,
}

const width = shallowRef(window.innerWidth)
window.addEventListener('resize', () => (width.value = window.innerWidth))

/** Converts a length from `rem` to pixels. It depends on the font size that the user has chosen. */
export const inPixels = (rem: number) => rem * parseFloat(getComputedStyle(document.documentElement).fontSize)

/** These functions are reactive. Use them only for what CSS can't do. */
export const isNarrowerThan = (pixels: number) => width.value < pixels
export const isMobile = () => width.value < screenWidth.MOBILE
export const isTablet = () => !isMobile() && width.value <= screenWidth.TABLET
export const isDesktopMini = () => !isMobile() && width.value < screenWidth.DESKTOPMINI
export const isMediumScreen = () => width.value >= 770 && width.value < screenWidth.TABLET_LARGE
export const isLargeScreen = () => width.value > screenWidth.IPAD
