export { default as AskCoach } from './askCoach.vue'
export { openChat } from './openChat'
export { openChatHistory } from './openChatHistory'
