import { campaignOf, referralActivated, referralCame } from '@backend/areas/campaigns/referrals/following'
import type { Context } from '@backend/engine'
import { addStaff, startTestBackend } from '@backend/testing'
import { median, shown, timed, type Row } from './measure'

const [embassadors, referred] = [1000, 5000]
const names = 'José Lucía Emma Jonas Carmen Oliver Núria Álvaro Hannah Pablo Iker Marlene Sergio'.split(' ')

function addClient({ store, now }: Context, place: number, status?: 'lead'): string {
  return store.Clients.insert({
    createdAt: now,
    status,
    personalData: {
      name: names[place % names.length]!,
      surname: `Gil ${place}`,
      email: `${place}@bench.test`,
    },
    subscriptionData: { professionalId: 'coach', status: 'active' },
  })
}

/** Four of five referred people are still leads. */
function refer(context: Context, embassadorIds: string[]): void {
  const campaignId = campaignOf(context, 'coach')!._id
  for (let place = 0; place < referred; place++) {
    const isLead = place % 5 > 0
    const clientId = addClient(context, embassadors + place, isLead ? 'lead' : undefined)
    referralCame(
      context,
      { team: 'coach', campaignId, embassadorId: embassadorIds[place % embassadors]! },
      clientId,
    )
    if (!isLead) referralActivated(context, clientId)
  }
}

/** The waiting times of a professional whose referral campaign has gone very well. */
export async function referralRows(): Promise<Row[]> {
  const embassadorIds: string[] = []
  const backend = await startTestBackend((context) => {
    addStaff(context, 'coach', {
      personalData: { name: 'A', surname: 'B', email: 'a@bench.test', subdomain: 'coach' },
    })
    for (let place = 0; place < embassadors; place++) embassadorIds.push(addClient(context, place))
  })
  try {
    const page = await backend.open('coach')
    const notices = await timed(() =>
      page.call('referalCampaigns.configuration.save', {
        active: true,
        comission: { rewardActive: true, referalReward: 10 },
        notification: { notificationActive: true, enableChat: true, enableEmail: true },
      }),
    )
    await backend.service.run((context) => refer(context, embassadorIds))
    const usual = async (ask: (turn: number) => Promise<unknown>) => {
      const times: number[] = []
      for (let turn = 0; turn < 7; turn++) times.push(await timed(() => ask(turn)))
      return shown(median(times))
    }
    const leads = (skip: number, search: string) =>
      page.call('referalCampaigns.clients.list', skip, 20, { 'client.name': 1 }, search, 'lead')
    return [
      { name: `A campaign saved, with notices to ${embassadors} clients`, result: shown(notices) },
      {
        name: `A page of the leads among ${referred} referrals`,
        result: await usual((turn) => leads(20 * turn, '')),
      },
      {
        name: 'A letter more in a search of them',
        result: await usual((turn) => leads(0, 'marlene'.slice(0, turn + 1))),
      },
      {
        name: `A page of their ${embassadors} embassadors`,
        result: await usual((turn) =>
          page.call('referalCampaigns.embassadors.list', 10 * turn, 10, { totalRewards: -1 }, ''),
        ),
      },
    ]
  } finally {
    await backend.stop()
  }
}
