const asked = new Map<string, Promise<boolean>>()

/**
 * Loads the script of an external service, once for each address. Resolves with false if that fails, and never
 * rejects: browsers often block such scripts, so no page may depend on them. After a failure, the next call tries
 * again.
 */
export function loadScript(address: string, id?: string): Promise<boolean> {
  if (!asked.has(address)) asked.set(address, insert(address, id))
  return asked.get(address)!
}

function insert(src: string, id?: string): Promise<boolean> {
  const script = Object.assign(document.createElement('script'), { src, async: true }, id && { id })
  return new Promise((resolve) => {
    script.onload = () => resolve(true)
    script.onerror = () => {
      asked.delete(src)
      script.remove()
      resolve(false)
    }
    document.head.append(script)
  })
}
