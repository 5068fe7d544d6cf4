const address = '/cdn/storage/access'

/** Pictures and sounds can't say who asks for them: a cookie, good for files alone, says it for them. */
export async function openFiles(token: string): Promise<void> {
  const headers = { authorization: `Bearer ${token}` }
  // Without a connection there are no pictures either; the next visit tries again.
  await fetch(address, { method: 'POST', headers }).catch(() => undefined)
}

/** The next person at this device sees nothing of them, not even the names of those that were on their way. */
export async function closeFiles(): Promise<void> {
  for (const key of Object.keys(localStorage)) if (key.startsWith('tus::')) localStorage.removeItem(key)
  await fetch(address, { method: 'DELETE' }).catch(() => undefined)
}
