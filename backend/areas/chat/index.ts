import { together } from '@backend/engine'
import { refillChatAllowances } from './allowance'
import { conversations } from './conversations'
import { messages } from './messages'
import { toMany } from './toMany'

export const chat = together(conversations, messages, toMany, { refillChatAllowances })
