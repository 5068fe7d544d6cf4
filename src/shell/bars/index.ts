/**
 * The bars and menus around every page. The layouts mount each of them once, without props: they follow the route and
 * the signed-in person, and are hidden on pages where they have no entries.
 */
export { default as TopBar } from './topBar.vue'
export { default as MobileBar } from './phone/mobileBar.vue'
export { default as Announcement } from './announcement.vue'
export { default as SideMenu } from './sideMenu.vue'
export { default as MobileFooter } from './phone/mobileFooter.vue'

/** Parts of pages on a phone, which a page places itself. */
export { default as AddButton } from './addButton.vue'
export { default as BottomBar } from './phone/bottomBar.vue'
export { default as BottomButtons } from './phone/bottomButtons.vue'
export { default as ClientPage } from './phone/clientPage.vue'
export { default as WeekStrip } from './phone/weekStrip.vue'
export { useFullPage } from './fullPage'
export { signOut } from './signOut'

/** The components of the bars, for pages that show a preview of them. */
export { default as BarFrame } from './barFrame.vue'
export { default as BrandLogo } from './brandLogo.vue'
export { default as MenuLink } from './menuLink.vue'
export { default as TabBar } from './phone/tabBar.vue'

export { referralReward, useMenu } from './viewer'
