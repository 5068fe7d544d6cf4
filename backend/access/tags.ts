import { hasQuotes, refuse } from '@/records'
import { is } from '@backend/engine'

/** Tags are kept in small letters, so that nobody has "Gold" beside "gold". */
export const tagName = is.made(is.text(100), (given) => {
  const name = given.trim().toLowerCase()
  if (!name) refuse('tag-without-name')
  if (hasQuotes(name)) refuse('tag-with-quotes')
  return name
})

export const tagNames = is.made(is.list(tagName, 100), (names) => [...new Set(names)])
