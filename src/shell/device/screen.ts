import { shallowRef } from 'vue'

/** Widths of the window in pixels at which screens change. */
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

/** A length in `rem`, which grows with the letters that people have chosen. */
export const inPixels = (rem: number) => rem * parseFloat(getComputedStyle(document.documentElement).fontSize)

/** These follow the window where a component, computed or watcher asks. What styles can decide, styles should. */
export const isNarrowerThan = (pixels: number) => width.value < pixels
export const isMobile = () => width.value < screenWidth.MOBILE
export const isTablet = () => !isMobile() && width.value <= screenWidth.TABLET
export const isDesktopMini = () => !isMobile() && width.value < screenWidth.DESKTOPMINI
export const isMediumScreen = () => width.value >= 770 && width.value < screenWidth.TABLET_LARGE
export const isLargeScreen = () => width.value > screenWidth.IPAD
