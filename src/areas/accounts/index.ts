export { checkStoredLogin, logIn, mayTakeOver, signIn } from './session'
export { deviceSecret } from './deviceSecret'
export { localStoreOf, storeOf } from './download/stores'

export { default as BackSmallButton } from './backSmallButton.vue'
export { default as LangDropdown } from './langDropdown.vue'
export { default as Pwd } from './password/pwd.vue'
export { default as PwdForm } from './password/pwdForm.vue'

/** For `openDialog`, on a page whose address names a professional. */
export const downloadApkAppModal = () => import('./download/downloadApkAppModal.vue')
