export { checkStoredLogin, logIn } from './session'
export { localStoreOf, storeOf } from './stores'

export { default as BackSmallButton } from './backSmallButton.vue'
export { default as LangDropdown } from './langDropdown.vue'
export { default as Pwd } from './pwd.vue'
export { default as PwdForm } from './pwdForm.vue'
