const giftMs = 30 * 24 * 60 * 60 * 1000

/** Somebody's day begins up to fourteen hours before that of UTC. */
const earliestMs = 14 * 60 * 60 * 1000

/** A birthday's gift can be fetched from that day on, for thirty days. */
export function isGiftDue(birthdate: Date | undefined, now: Date): boolean {
  if (!birthdate) return false
  return [-1, 0, 1]
    .map((offset) => now.getUTCFullYear() + offset)
    .some((year) => {
      const since = now.getTime() - Date.UTC(year, birthdate.getUTCMonth(), birthdate.getUTCDate())
      return since >= -earliestMs && since < giftMs
    })
}
