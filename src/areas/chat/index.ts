export { openChat } from './openChat'
export { openChatHistory } from './openChatHistory'
