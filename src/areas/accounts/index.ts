export { checkStoredLogin } from './session'

export { default as BackSmallButton } from './backSmallButton.vue'
export { default as LangDropdown } from './langDropdown.vue'
export { default as PwdForm } from './pwdForm.vue'
