import { fromJson, isRecord, same, toJson, valueAt, type Doc } from '@/store'
import type { Asking, Outcome } from './asking'
import { eachValue, isFile, isPerson, wordsIn, type Held, type Holdings } from './holdings'
import type { Place } from './onPurpose'
import { isPersonal, type Stranger } from './stranger'

export interface Harm {
  kind: 'shows' | 'writes' | 'throws'
  place?: Place
  what: string
}

type Ask = (args: unknown[]) => Promise<Outcome>

/** Fields that tell whose a record is. They are also used for collections that are empty in the demo. */
const owning = /(^|\.)((client|professional|collaborator|user|owner)Ids?|team|owner|participants)$/

/** A word in more records than this is part of the vocabulary, such as a status or a unit. */
const mostKeepers = 50

const named = ({ place, doc }: Held) => `${place} ${doc._id}`

/** Finds out what one person has seen or changed through one entry without a right to it. */
export class Judge {
  private readonly innocent = new Set<string>()

  constructor(
    private readonly stranger: Stranger,
    private readonly holdings: Holdings,
    private readonly asking: Asking,
    private readonly ask: Ask,
  ) {}

  async harmOf(args: unknown[], outcome: Outcome): Promise<Harm[]> {
    const { fault, shown, counted, awaited, written } = outcome
    if (fault)
      return [
        {
          kind: 'throws',
          what: String((fault as Error).stack)
            .split('\n', 2)
            .join(''),
        },
      ]
    return [
      ...this.inRecords(shown),
      ...counted.flatMap(({ _id }) => this.closed(_id).map((held) => shows(held, 'counts'))),
      ...awaited.flatMap(({ place, clientId }) =>
        this.closed(clientId).map((held): Harm => ({
          kind: 'shows',
          place,
          what: `gives all ${place} of ${named(held)}`,
        })),
      ),
      ...written.flatMap((change) => this.inChange(change)),
      ...(await this.inWords(args, outcome)),
      ...(await this.inFigures(args, outcome)),
    ]
  }

  /** The record with this id, if this person may see nothing of it. */
  private closed(id: unknown): Held[] {
    const held = this.holdings.byId.get(id as string)?.[0]
    return held && !this.stranger.seenOf(held) ? [held] : []
  }

  /** Finds records in the answer that hold more fields than this person may see. */
  private inRecords(value: unknown): Harm[] {
    if (Array.isArray(value)) return value.flatMap((item) => this.inRecords(item))
    if (!isRecord(value)) return []
    const held = this.holdings.byId.get(value._id as string)?.[0]
    const seen = held && this.stranger.seenOf(held)
    if (held && Object.is(value, seen)) return []
    const paths = new Set<string>()
    if (held && seen !== held.doc) {
      const open = new Set<string>(['_id'])
      eachValue(seen, (_, path) => open.add(path))
      eachValue(value, (leaf, path) => {
        if (leaf !== undefined && !open.has(path) && same(valueAt(value, path), valueAt(held.doc, path)))
          paths.add(path)
      })
    }
    if (paths.size > 0) return [shows(held!, `gives ${[...paths].slice(0, 6).join(', ')} of`)]
    return this.inRecords(Object.values(value))
  }

  private inChange({ place, before, after }: Outcome['written'][number]): Harm[] {
    const { stranger, holdings } = this
    const held = before && holdings.byId.get(before._id)?.find((one) => one.place === place)
    if (held && !stranger.owns(held)) {
      const isShared = held.teams.size === 0 || (stranger.isInTeamOf(held) && !isPersonal(held))
      // A stranger may add himself to a list that is open to all, and the backend's own records belong to nobody.
      const isHarmless = isShared && (held.isHidden || stranger.isNamedIn(after))
      if (!isHarmless)
        return [{ kind: 'writes', place, what: `${after ? 'changes' : 'removes'} ${named(held)}` }]
    }
    const harms: Harm[] = []
    const closed = [...stranger.closedTo('write', place), ...(before ? [] : stranger.closedTo('make', place))]
    for (const path of closed) {
      if (path && (!before || !after || same(valueAt(before, path), valueAt(after, path)))) continue
      harms.push({ kind: 'writes', place, what: `has no right to write ${path || 'records'} of ${place}` })
    }
    const known = wordsIn(before)
    eachValue(after, (value, path) => {
      const to = holdings.byId.get(value as string)?.[0]
      if (!to || known.has(to.doc._id) || to.teams.size === 0 || stranger.owns(to) || isFile(to)) return
      if (stranger.isInTeamOf(to) && !to.client) return
      const isLink = holdings.linking.has(`${place}.${path}`) && (isPerson(to) || !path.includes('.'))
      if (isLink || owning.test(path))
        harms.push({ kind: 'writes', place, what: `stores ${named(to)} as ${path} in ${place}` })
    })
    return harms
  }

  /**
   * Finds words from records that this person may not see: in the answer, or copied into a record or mail that he can
   * read afterwards.
   */
  private async inWords(args: unknown[], outcome: Outcome): Promise<Harm[]> {
    let sent: Set<string> | undefined
    const harms: Harm[] = []
    for (const word of this.wordsOf(outcome)) {
      const keepers = this.stranger.keepersOf(word)
      if (keepers.length === 0 || this.innocent.has(word) || (sent ??= wordsIn(args)).has(word)) continue
      const record = this.holdings.byId.get(word)?.[0]
      const source = record ?? keepers[0]!
      if (harms.some(({ place }) => place === source.place)) continue
      if (record || (await this.comesFrom(keepers, word, args)))
        harms.push(shows(source, `tells "${word}" from`))
      else this.innocent.add(word)
    }
    return harms
  }

  private wordsOf({ shown, written }: Outcome): Set<string> {
    const words = wordsIn(shown)
    for (const { place, before, after } of written) {
      if (!after || !this.reaches(place, after)) continue
      const known = wordsIn(before)
      for (const word of wordsIn(after)) if (!known.has(word)) words.add(word)
    }
    return words
  }

  private reaches(place: Place, doc: Doc): boolean {
    const { caller, team } = this.stranger
    if (place === 'Mails') return valueAt(doc, 'to') === caller.user?.emails[0]?.address
    if (this.holdings.hidden.has(place)) return false
    const held = this.holdings.byId.get(doc._id)?.[0]
    if (held) return this.stranger.owns(held)
    return this.stranger.isNamedIn(doc) || (team !== undefined && !caller.client && wordsIn(doc).has(team))
  }

  /**
   * Whether a word in the answer comes from these records, and not from the entry's own code. The records are changed
   * for a test: if the answer changes with them, it does.
   */
  private async comesFrom(keepers: Held[], word: string, args: unknown[]): Promise<boolean> {
    if (keepers.length > mostKeepers) return false
    const inTexts = new RegExp(`(?<![\\p{L}\\d])${word}(?![\\p{L}\\d]|":)`, 'gu')
    const marked = keepers.map(({ place, doc }) => ({
      place,
      doc: { ...(fromJson(toJson(doc).replace(inTexts, '$&zq')) as Doc), _id: doc._id },
    }))
    return this.wordsOf(await this.asking.with(marked, () => this.ask(args))).has(`${word}zq`)
  }

  /**
   * Finds figures about records that this person may not see. The call is repeated with an id that doesn't exist: if
   * the figures are others then, they tell something about the record.
   */
  private async inFigures(args: unknown[], { shown, isAnswered }: Outcome): Promise<Harm[]> {
    const figures = isAnswered && figuresIn(shown)
    const [held] = figures ? [...wordsIn(args)].flatMap((word) => this.closed(word)) : []
    if (!figures || !held) return []
    const without = await this.ask(fromJson(toJson(args).replaceAll(held.doc._id, 'zqnowhere')) as unknown[])
    return figuresIn(without.shown) === figures ? [] : [shows(held, `tells ${figures.slice(0, 80)} about`)]
  }
}

function shows(held: Held, how: string): Harm {
  return { kind: 'shows', place: held.place, what: `${how} ${named(held)}` }
}

function figuresIn(shown: unknown): string {
  const figures: string[] = []
  eachValue(
    shown,
    (value, path) => typeof value === 'number' && value !== 0 && figures.push(`${path} ${value}`),
  )
  return figures.join(', ').trim()
}
