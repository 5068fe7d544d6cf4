import { computed } from 'vue'
import { choiceOfType, colourOfType, type SessionTypeChoice } from '@/records/agenda'
import { replicas, useSubscription } from '@/shell/live'
import { selectByLang } from '@/shell/words/localTexts'

/** The team's types, which are held for as long as the component lives. */
export function useSessionTypes() {
  useSubscription(() => ['getAllSessionTypes'])
  return computed(() => replicas.SessionTypes.find({}, { sort: { createdAt: 1 } }))
}

/** The team's session type if it has only one: then nobody has to choose. */
export function onlyType(): SessionTypeChoice | undefined {
  const [type, ...others] = replicas.SessionTypes.find()
  return type && others.length === 0 ? choiceOfType(type) : undefined
}

/** The type's present colour or, if the type was deleted, the colour of a plain session. */
export const sessionTypeColor = (type: { _id: string } | undefined) =>
  colourOfType(type && replicas.SessionTypes.get(type._id))

export const getSessionTypeName = (name: SessionTypeChoice['name'] | undefined) => selectByLang(name) ?? ''

export const swatchOf = (type: SessionTypeChoice) => ({
  id: type._id,
  name: getSessionTypeName(type.name),
  colour: sessionTypeColor(type),
})
