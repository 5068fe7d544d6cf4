import { defineAsyncComponent } from 'vue'

export { default as AlertStatusCustomAppAddon } from './alertStatusCustomAppAddon.vue'
export { default as BannerCustomBrand } from './bannerCustomBrand.vue'
export { default as BrandPicture } from './brandPicture.vue'
export { TRACKING_EVENTS as OWN_APP_EVENTS } from './tracking'

export const CustomAppAddonConfiguration = defineAsyncComponent(
  () => import('./customAppAddonConfiguration.vue'),
)
