export { checkStoredLogin, enter, signIn } from './session'

export { default as BackSmallButton } from './backSmallButton.vue'
export { default as LangDropdown } from './langDropdown.vue'
export { default as LoginForm } from './loginForm.vue'
export { default as Pwd } from './pwd.vue'
export { default as PwdForm } from './pwdForm.vue'
