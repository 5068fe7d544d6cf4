export { checkStoredLogin } from './session'
export { storeOf } from './stores'

export { default as BackSmallButton } from './backSmallButton.vue'
export { default as LangDropdown } from './langDropdown.vue'
export { default as PwdForm } from './pwdForm.vue'
