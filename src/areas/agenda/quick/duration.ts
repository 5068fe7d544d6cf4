/** "01:30" for 90 minutes. */
export function hoursAndMinutes(minutes: number): string {
  // A negative length counts as zero and gives "00:00".
  const length = Math.max(minutes, 0)
  // Hours aren't capped at a day: 1500 minutes give "25:00".
  return [Math.floor(length / 60), length % 60].map((part) => String(part).padStart(2, '0')).join(':')
}

/** Either part may be empty. */
export function minutesIn(typed: string): number {
  // An empty part counts as 0, so ":45" gives 45 and "2:" gives 120.
  const [hours = 0, minutes = 0] = typed.split(':').map(Number)
  return hours * 60 + minutes
}
