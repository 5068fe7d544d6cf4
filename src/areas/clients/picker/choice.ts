import { fullName, getRegex } from '@/records'

/** As much of a client or a member of the team as a picker shows. */
export interface Person {
  _id: string
  imgId?: string
  personalData: { name: string; surname: string; images?: { profileId?: string } }
  /** Only known of the clients who are booked in a stored item. */
  pendingInvitation?: boolean
}

/** A browser never holds all clients, so a choice may describe people whom only the backend can list. */
export interface ClientChoice {
  /** The chosen; with `inverseSearch` those who are left out, and with `tags` the first of those who carry one. */
  people: Person[]
  /** Everybody but `people`. */
  inverseSearch: boolean
  /** Ids: everybody who carries one of these. */
  tags: string[]
  /** How many that makes. */
  count: number
}

export const choiceOf = (people: Person[] = []): ClientChoice => ({
  people,
  inverseSearch: false,
  tags: [],
  count: people.length,
})

export const isNobody = ({ people, inverseSearch, tags }: ClientChoice) =>
  people.length === 0 && tags.length === 0 && !inverseSearch

/** What the host calls the two sides. */
export interface PickerWords {
  available: string
  chosen: string
  noneAvailable: string
  noneChosen: string
  /** What will happen to this number of clients. */
  outcome(count: number): string
}

export const idsOf = (people: Person[]) => people.map(({ _id }) => _id)

export const without = (people: Person[], { _id }: Person) => people.filter((one) => one._id !== _id)

export const including = (people: Person[], person: Person) => [...without(people, person), person]

export function named(people: Person[], search: string): Person[] {
  const pattern = getRegex(search.trim())
  return people.filter((person) => pattern.test(fullName(person)))
}
