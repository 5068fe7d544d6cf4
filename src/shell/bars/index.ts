/**
 * The bars and menus around every page. The layouts mount each of them once, without properties: they follow the route
 * and the person who is signed in, and show nothing where they have nothing to offer.
 */
export { default as TopBar } from './topBar.vue'
export { default as MobileBar } from './phone/mobileBar.vue'
export { default as Announcement } from './announcement.vue'
export { default as SideMenu } from './sideMenu.vue'
export { default as MobileFooter } from './phone/mobileFooter.vue'

/** Pieces of phone pages; a page places them itself. */
export { default as AddButton } from './addButton.vue'
export { default as BottomBar } from './phone/bottomBar.vue'
export { default as BottomButtons } from './phone/bottomButtons.vue'
export { default as ClientPage } from './phone/clientPage.vue'
export { default as WeekStrip } from './phone/weekStrip.vue'
export { useFullPage } from './fullPage'
export { signOut } from './signOut'

/** What the bars are made of, for previews of them. */
export { default as BarFrame } from './barFrame.vue'
export { default as BrandLogo } from './brandLogo.vue'
export { default as MenuLink } from './menuLink.vue'
export { default as TabBar } from './phone/tabBar.vue'

export { referralReward, useMenu } from './viewer'
