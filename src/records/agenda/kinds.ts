import type { AgendaItem, AgendaKind } from './items'

/** What browser and backend know of each kind of item. `src/areas/agenda/looks.ts` adds how one is shown. */
export const agendaKinds = {
  liveSession: {
    collection: 'LiveSessions',
    series: 'repeatSession',
    guests: undefined,
    remove: 'deleteMeeting',
  },
  calEventProf: {
    collection: 'CalEventsProf',
    series: 'repeatEvent',
    guests: 'participants',
    remove: 'deleteCalEventProf',
  },
  reminder: {
    collection: 'Reminders',
    series: 'repeatReminder',
    guests: 'professionals',
    remove: 'deleteReminders',
  },
  privateEvent: {
    collection: 'PrivateEvents',
    series: 'repeatPrivateEvent',
    guests: undefined,
    remove: 'deletePrivateEvent',
  },
} as const satisfies Record<AgendaKind, KindRow>

interface KindRow {
  collection: string
  /** The field that holds the mark which the items of one series share. */
  series: string
  /** The field that lists the members of the team on whose calendars the item is, besides the owner's. */
  guests: string | undefined
  /** The method that deletes one item or, with its series mark, also the later ones that are still to come. */
  remove: string
}

export const agendaKindNames = Object.keys(agendaKinds) as AgendaKind[]

export function seriesMarkOf(kind: AgendaKind, item: Partial<AgendaItem>): string | undefined {
  return (item as Record<string, string | undefined>)[agendaKinds[kind].series] || undefined
}

export const newSeriesMark = (kind: AgendaKind, randomId: string) =>
  kind === 'liveSession' ? `sesionRepeat_${randomId}` : randomId

/** The members of the team on whose calendars the item is. */
export function calendarsOf(kind: AgendaKind, item: AgendaItem): string[] {
  const { guests } = agendaKinds[kind]
  const invited = guests && (item as { participants?: string[]; professionals?: string[] })[guests]
  return [...new Set([item.owner, ...(invited ?? [])])]
}
