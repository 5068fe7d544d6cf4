import { refuse, type ChatAllowance, type Client, type Professional } from '@/records'
import { chatQuotaOf } from '@/records/clients/profile'
import { dayIn, zoneOf } from '@/records/planning'
import { hourMs, job, type Context } from '@backend/engine'

/** Undefined for a client who may write without limit. */
export function allowanceOf(client: Client, leader: Professional | undefined): ChatAllowance | undefined {
  const quota = chatQuotaOf(client, leader)
  return quota.numLimitChat < 0 ? undefined : quota
}

export function spendAllowance({ store }: Context, client: Client): void {
  const allowance = allowanceOf(client, store.Professionals.get(client.subscriptionData.professionalId))
  if (!allowance) return
  if (allowance.msgPendingSend <= 0) refuse('chat-limit-reached')
  store.Clients.update(client._id, {
    'subscriptionData.configChat': { ...allowance, msgPendingSend: allowance.msgPendingSend - 1 },
  })
}

/**
 * Refills at the start of the month in the professional's time zone. `chatMonth` is the month last refilled, so that
 * travelling to another zone doesn't refill twice.
 */
export const refillChatAllowances = job({
  every: 'hour',
  run({ store, now }) {
    if (now.getUTCDate() > 1 && now.getUTCDate() < 28) return
    for (const leader of store.Professionals.find({ 'subscriptionData.teamProfessional': null })) {
      const monthAt = (time: Date | number) => dayIn(zoneOf(leader), time).slice(0, 7)
      const [month, last] = [monthAt(now), leader.chatMonth ?? monthAt(now.getTime() - hourMs)]
      if (!leader.chatMonth || month > last) store.Professionals.update(leader._id, { chatMonth: month })
      if (month <= last) continue
      const limited = store.Clients.find({
        'subscriptionData.professionalId': leader._id,
        'subscriptionData.configChat.numLimitChat': { $gte: 0 },
      })
      for (const { _id, subscriptionData } of limited) {
        const { numLimitChat } = subscriptionData.configChat!
        store.Clients.update(_id, { 'subscriptionData.configChat.msgPendingSend': numLimitChat })
      }
    }
  },
})
