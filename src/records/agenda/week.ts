/** Times "HH:mm" on the professional's clock. In this form the order of the texts is that of the times. */
export interface AvailabilitySlot {
  start: string
  end: string
}

export interface AvailabilityDay {
  /** Monday is 0. */
  position: number
  /** In the language in which the offer was written: show a day by its `position`. */
  name: string
  selected: boolean
  slots: AvailabilitySlot[]
}

export const firstSlot = (): AvailabilitySlot => ({ start: '08:00', end: '09:00' })

/** Slots may touch. */
const conflict = (one: AvailabilitySlot, other: AvailabilitySlot) =>
  one.start < other.start ? one.end > other.start : one.start < other.end

export type SlotFault = 'overlaps' | 'backwards' | 'empty'

/** Checked against the whole day as it is now, so that correcting either of two overlapping slots clears both. */
export function slotFault(slots: AvailabilitySlot[], place: number): SlotFault | undefined {
  const slot = slots[place]!
  const others = slots.filter(({ start, end }, at) => at !== place && start && end)
  if (others.some((other) => conflict(slot, other))) return 'overlaps'
  if (slot.end === slot.start) return 'empty'
  return slot.end < slot.start ? 'backwards' : undefined
}

export const isSoundDay = ({ slots }: Pick<AvailabilityDay, 'slots'>) =>
  slots.every((slot, place) => slot.start && slot.end && !slotFault(slots, place))

/** The minutes of the longest time without a break in which a week can be booked. */
export function longestSlot(week: AvailabilityDay[]): number {
  const minutes = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3))
  const slots = week.filter(({ selected }) => selected).flatMap((day) => day.slots)
  return Math.max(0, ...slots.map(({ start, end }) => minutes(end) - minutes(start)))
}

export const sortedSlots = (slots: AvailabilitySlot[]) => slots.toSorted((a, b) => a.end.localeCompare(b.end))

/** An hour that begins an hour after the last one ends; none where it would overlap or cross midnight. */
export function nextSlot(slots: AvailabilitySlot[]): AvailabilitySlot | undefined {
  const last = slots.at(-1)
  if (!last) return firstSlot()
  const [hour, minute] = last.end.split(':')
  const later = (hours: number) => `${String((Number(hour) + hours) % 24).padStart(2, '0')}:${minute}`
  const slot = { start: later(1), end: later(2) }
  return minute && !slotFault([...slots, slot], slots.length) ? slot : undefined
}
