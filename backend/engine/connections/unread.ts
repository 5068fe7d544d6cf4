import { bounds } from './bounds'

/** Holds what a page has been sent and has not read yet. */
interface Place {
  address: string | undefined
  waiting(): number
  end(): void
}

/**
 * Keeps the memory from filling up with updates that pages don't read. If all of them together are too much, the
 * connections with the most are ended: anybody can open hundreds, ask for much on each, and read nothing.
 */
export class Unread {
  private readonly places = new Set<Place>()
  private sent = 0

  /** Returns a function that ends the watch. */
  watch(place: Place): () => void {
    this.places.add(place)
    return () => void this.places.delete(place)
  }

  /** To be called before each update. Looking at all places takes a while, so it is done only now and then. */
  add(characters: number): void {
    this.sent += characters
    if (this.sent < bounds.updateCharacters) return
    this.sent = 0
    const places = Array.from(this.places, (place) => ({ place, waiting: place.waiting() }))
    let total = places.reduce((sum, { waiting }) => sum + waiting, 0)
    for (const { place, waiting } of places.sort((one, other) => other.waiting - one.waiting)) {
      if (total <= bounds.unreadCharacters) return
      console.error(`A connection from ${place.address} is ended: ${waiting} characters are unread.`)
      place.end()
      total -= waiting
    }
  }
}
