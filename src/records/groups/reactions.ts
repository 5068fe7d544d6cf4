/** In the order in which they are shown everywhere. */
export const REACTION_SYMBOLS = {
  love: '❤️',
  positive: '👍',
  negative: '👎',
  happy: '😊',
  funny: '😆',
  sad: '😭',
}

export type ReactionKind = keyof typeof REACTION_SYMBOLS

export const reactionKinds = Object.keys(REACTION_SYMBOLS) as ReactionKind[]

/** For each kind, the ids of those who have chosen it. */
export type Reactions = Record<ReactionKind, string[]>

export function byReactionKind<Value>(valueOf: (kind: ReactionKind) => Value): Record<ReactionKind, Value> {
  return Object.fromEntries(reactionKinds.map((kind) => [kind, valueOf(kind)])) as Record<ReactionKind, Value>
}

export const hasReacted = (reactions: Reactions | undefined, personId: string, kind: ReactionKind) =>
  !!reactions?.[kind].includes(personId)

/** Everybody has one reaction: another takes its place, and the same again withdraws it. */
export function withReaction(reactions: Reactions | undefined, personId: string, chosen: ReactionKind) {
  return byReactionKind((kind) => {
    const others = reactions?.[kind].filter((id) => id !== personId) ?? []
    return kind === chosen && !hasReacted(reactions, personId, kind) ? [...others, personId] : others
  })
}

/** "12 ❤️👍😊", or nothing. */
export function reactionsCounter(reactions: Reactions | undefined): string {
  const total = Object.values(reactions ?? {}).reduce((sum, people) => sum + people.length, 0)
  if (!reactions || total === 0) return ''
  const chosen = reactionKinds.filter((kind) => reactions[kind].length > 0).slice(0, 3)
  return `${total > 999 ? '+999' : total} ${chosen.map((kind) => REACTION_SYMBOLS[kind]).join('')}`
}
