const address = '/cdn/storage/access'

/**
 * Sets a cookie that gives access to files, and to nothing else. The browser's requests for pictures and sounds can't
 * carry the login token.
 */
export async function openFiles(token: string): Promise<void> {
  const headers = { authorization: `Bearer ${token}` }
  // A failure needs no message: without a connection there are no pictures anyway, and the next visit tries again.
  await fetch(address, { method: 'POST', headers }).catch(() => undefined)
}

/** Removes the access to files, and the stored names of unfinished uploads, before somebody else uses the device. */
export async function closeFiles(): Promise<void> {
  for (const key of Object.keys(localStorage)) if (key.startsWith('tus::')) localStorage.removeItem(key)
  await fetch(address, { method: 'DELETE' }).catch(() => undefined)
}
