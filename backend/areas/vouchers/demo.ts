/*
 * Fills the demo with vouchers by replaying a leader's calls at past moments: a pack is given
 * first, then its sessions are redeemed on their own days, and last it may be set aside. Each call
 * returns the voucher that the next one builds on, so their order matters. Clients and session
 * types are looked up in the store and have to be there before.
 */
import { withRedemption, type VoucherDefinition } from '@/records/vouchers'
import type { Demo } from '@backend/demo'

interface Pack {
  /** The client's first name. */
  holder: string
  voucher: VoucherDefinition
  /** The session type that it is limited to. */
  type?: string
  /**
   * With 0 the voucher is given at the demo's present moment.
   */
  daysAgo: number
  /** How many days ago each session took place. */
  sessions: number[]
  /**
   * Moves the voucher to the history once its sessions are redeemed.
   */
  setAside?: boolean
}

const personal = {
  name: 'Bono 10 entrenamientos personales',
  description: 'Sesiones individuales de 60 minutos en el estudio.',
  sessions: 10,
}
const taster = { name: 'Bono de prueba', sessions: 3 }
const pilates = { name: 'Pilates, 5 clases', sessions: 5, expirationDays: 45 }
const monthly: VoucherDefinition = {
  name: 'Clases en grupo del mes',
  sessions: 8,
  renew: { renewEveryNumber: 1, renewPeriod: 'months', renewOn: '15' },
}

// prettier-ignore
const coachPacks: Pack[] = [
  { holder: 'Eva', voucher: taster, daysAgo: 120, sessions: [118, 111, 104] },
  { holder: 'Eva', voucher: pilates, type: 'Pilates', daysAgo: 90, sessions: [85, 71] },
  { holder: 'Eva', voucher: { ...personal, expirationDays: 120 }, type: 'Personal training', daysAgo: 30, sessions: [28, 21, 12, 5] },
  { holder: 'Eva', voucher: monthly, daysAgo: 0, sessions: [] },
  { holder: 'José', voucher: personal, daysAgo: 70, sessions: [68, 61, 54, 47, 40, 33, 19, 12, 4] },
  { holder: 'Carmen', voucher: pilates, type: 'Pilates', daysAgo: 20, sessions: [17, 10] },
  { holder: 'Sergio', voucher: taster, daysAgo: 40, sessions: [38], setAside: true },
  { holder: 'Sergio', voucher: monthly, daysAgo: 0, sessions: [] },
  { holder: 'Javier', voucher: taster, daysAgo: 25, sessions: [24, 17, 9] },
]

/**
 * Matched to sessions by position, so from the fifth one on, as in José's pack of nine, there is
 * no comment.
 */
const comments = ['Valoración inicial y técnica de sentadilla.', '', 'Subimos cargas en peso muerto.', '']

/** Vouchers that were given by hand, in every state. */
export function fillVouchers(demo: Demo): void {
  const { store, teams, day } = demo
  const give = (leader: typeof teams.coach, clientId: string, pack: Omit<Pack, 'holder'>) => {
    // Stays undefined for a pack without a type, which leaves its voucher unlimited.
    const types = pack.type
      ? store.SessionTypes.find({ team: leader._id, 'name.default': pack.type })
      : undefined
    const definition = { ...pack.voucher, categorySession: types }
    let voucher = demo
      .as(leader, pack.daysAgo ? day(-pack.daysAgo) : demo.now)
      .call('addSessionVoucherToClientV1', clientId, definition, false, leader._id)
    pack.sessions.forEach((daysAgo, place) => {
      // Keeps the UTC day and drops the time: 10:30 UTC on 3 May becomes midnight UTC on 3 May.
      const sessionDate = new Date(day(-daysAgo).toISOString().slice(0, 10))
      const entry = { sessionDate, comment: comments[place], categorySession: types?.[0] }
      // Builds on the latest voucher, so that the redemptions before this one are kept.
      voucher = demo
        .as(leader, day(-daysAgo))
        .call('redeemSessionVoucherToClient', clientId, withRedemption(voucher, entry), false)
    })
    if (pack.setAside) demo.as(leader).call('updateVoucherSendHistory', clientId, voucher.id, true)
  }

  const clientsOf = ({ _id }: typeof teams.coach) =>
    store.Clients.find({ 'subscriptionData.professionalId': _id })
  // The holder has to match a client of the coach, or reading `_id` throws.
  for (const { holder, ...pack } of coachPacks) {
    give(
      teams.coach,
      clientsOf(teams.coach).find(({ personalData }) => personalData.name === holder)!._id,
      pack,
    )
  }
  give(teams.rival, clientsOf(teams.rival)[0]!._id, { voucher: taster, daysAgo: 8, sessions: [6] })
}
