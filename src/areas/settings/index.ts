export { default as PreviewAppClient2 } from './look/preview/previewAppClient2.vue'
export { default as PreviewAppThemeModal } from './look/preview/previewAppThemeModal.vue'
export { default as ThemeSelectorComponent } from './look/themeSelectorComponent.vue'
export { themeName, useWorkingLook, type WorkingLook } from './look/useWorkingLook'
