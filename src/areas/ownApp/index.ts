import { lazyPart } from '@/shell/waiting/lazyPart'

export { default as AlertStatusCustomAppAddon } from './alertStatusCustomAppAddon.vue'
export { default as BrandPicture } from './brandPicture.vue'
export { TRACKING_EVENTS as OWN_APP_EVENTS } from './tracking'

/** A tab of the settings. */
export const MyPlatforms = lazyPart(() => import('./look/myPlatforms.vue'))

/** How a professional's clients see the application: his colours and pictures, and previews of them. */
export { default as OwnLookCard } from './look/ownLookCard.vue'
export { default as PreviewAppClient2 } from './look/preview/previewAppClient2.vue'
export { default as PreviewAppThemeModal } from './look/preview/previewAppThemeModal.vue'
export { default as ThemeSelectorComponent } from './look/themeSelectorComponent.vue'
export { lookFormOf, themeName, useWorkingLook, type WorkingLook } from './look/useWorkingLook'
export { forgetUploadedPictures, shareUploadedPictures, useUploadedPictures } from './look/uploadedPictures'
