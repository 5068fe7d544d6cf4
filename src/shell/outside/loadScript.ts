const asked = new Map<string, Promise<boolean>>()

/**
 * Puts the script of an outside service into the page, once however often it is asked for, and says whether it came.
 * It never fails: such scripts are blocked all the time, and no screen may depend on one. One that did not come is
 * tried again when it is next asked for.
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
