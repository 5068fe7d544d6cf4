import type { Shape } from '@backend/engine'
import type { Place } from './onPurpose'

/** The inner structure of a shape. */
interface Node {
  type: string
  pipe?: Node[]
  entries?: Record<string, Node>
  item?: Node
  key?: Node
  value?: Node
  wrapped?: Node
  options?: unknown[]
  literal?: unknown
  requirement?: unknown
  metadata?: { collection?: Place }
}

/** A place in the arguments that takes one text, number or the like. */
export interface Slot {
  /** The field, or the place among the arguments. */
  name: string
  shape: Shape
  isText: boolean
  /** The collection in which its id must exist. */
  collection?: Place
  /** Valid values: a usual one first, then extreme ones. */
  values: unknown[]
}

/** Several values for one slot. In a list they become several items; elsewhere only the last is used. */
export class Several {
  constructor(readonly items: unknown[]) {}
}

/** One form that the arguments can take, to be filled in. */
export type Draft = (valueOf: (slot: Slot) => unknown) => unknown

const nothing: Draft = () => undefined

/** The fullest form first, then the barest; then each optional field left out and each branch of a union in turn. */
export function draftsOf(args: Shape[]): Draft[] {
  const fields = Object.fromEntries(args.entries()) as unknown as Record<string, Node>
  return ofFields(fields).map((draft) => (valueOf) => Object.values(draft(valueOf) as object))
}

export function slotsOf(draft: Draft): Slot[] {
  const slots = new Set<Slot>()
  draft((slot) => slots.add(slot) && '')
  return [...slots]
}

function ofNode(node: Node, name: string): Draft[] {
  switch (node.type) {
    case 'optional':
    case 'nullish':
      return [...ofNode(node.wrapped!, name), nothing]
    case 'object':
      return ofFields(node.entries!)
    case 'union':
    case 'variant':
      return (node.options as Node[]).flatMap((option) => ofNode(option, name))
    case 'array':
      return [...ofNode(node.item!, name).map(listOf), () => []]
    case 'record': {
      const [key] = ofNode(node.key!, name)
      const filled = ofNode(node.value!, name).map((value): Draft => (valueOf) => ({
        [String(key!(valueOf))]: value(valueOf),
      }))
      return [...filled, () => ({})]
    }
    case 'literal':
      return [() => node.literal]
    case 'picklist':
      // Each option is tried, since it often decides what the other arguments mean.
      return node.options!.slice(0, 12).map((option) => () => option)
    case 'boolean':
      return [() => false, () => true]
    default: {
      const slot = slotOf(node, name)
      return [(valueOf) => last(valueOf(slot))]
    }
  }
}

const last = (value: unknown) => (value instanceof Several ? value.items.at(-1) : value)

function listOf(item: Draft): Draft {
  return (valueOf) => {
    const firsts = item((slot) => {
      const value = valueOf(slot)
      return value instanceof Several ? value.items[0] : value
    })
    const isMixed = slotsOf(item).some((slot) => valueOf(slot) instanceof Several)
    return isMixed ? [firsts, item(valueOf)] : [firsts]
  }
}

function ofFields(fields: Record<string, Node>): Draft[] {
  const all = Object.entries(fields).map(([name, node]) => ({ name, drafts: ofNode(node, name) }))
  const made =
    (choose: (name: string, drafts: Draft[]) => Draft): Draft =>
    (valueOf) =>
      Object.fromEntries(all.map(({ name, drafts }) => [name, choose(name, drafts)(valueOf)]))
  const mayLack = all.filter(({ drafts }) => drafts.includes(nothing))
  return [
    made((_, drafts) => drafts[0]!),
    ...(mayLack.length > 1 ? [made((_, drafts) => (drafts.includes(nothing) ? nothing : drafts[0]!))] : []),
    ...all.flatMap((field) =>
      field.drafts
        .slice(1)
        .map((other) => made((name, drafts) => (name === field.name ? other : drafts[0]!))),
    ),
  ]
}

function stepsOf(node: Node): Node[] {
  return node.pipe ? node.pipe.flatMap(stepsOf) : [node]
}

let texts = 0

function slotOf(node: Node, name: string): Slot {
  const steps = stepsOf(node)
  const bound = (type: string) => steps.find((step) => step.type === type)?.requirement as number | undefined
  const slot = { name, shape: node as unknown as Shape, isText: false }
  if (node.type === 'number') {
    const within = (value: number) => Math.min(Math.max(value, bound('min_value')!), bound('max_value')!)
    return { ...slot, values: [...new Set([1, 0, -1, 1000].map(within))] }
  }
  if (node.type === 'date') return { ...slot, values: [0, -400, 400].map(daysFromNow) }
  if (steps.some(({ type }) => type === 'iso_date'))
    return { ...slot, values: [0, -400, 400].map((days) => daysFromNow(days).toISOString().slice(0, 10)) }
  if (node.type === 'custom') return { ...slot, values: ['ignored'] }
  if (node.type !== 'string' || bound('max_length') === undefined)
    throw new Error(`${name} is a ${node.type} without bounds, or none of the shapes of \`is\`.`)
  const collection = steps.find(({ metadata }) => metadata)?.metadata!.collection
  // A unique text, so that it is recognised wherever the entry looks it up.
  const text = `zq${texts++}x`
  return { ...slot, isText: true, collection, values: [text, '', 'constructor', '(*'] }
}

const daysFromNow = (days: number) => new Date(Date.now() + days * 86_400_000)
