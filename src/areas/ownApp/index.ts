import { lazyPart } from '@/shell/waiting/lazyPart'

export { default as AlertStatusCustomAppAddon } from './alertStatusCustomAppAddon.vue'
export { default as BannerCustomBrand } from './bannerCustomBrand.vue'
export { default as BrandPicture } from './brandPicture.vue'
export { TRACKING_EVENTS as OWN_APP_EVENTS } from './tracking'

export const CustomAppAddonConfiguration = lazyPart(() => import('./customAppAddonConfiguration.vue'))
