/** The app's id is what follows the first "=" in the address of its store page. */
export function packageIdOf(links: Record<string, string> | undefined): string | undefined {
  return links?.android?.split('=').slice(1).join('=') || undefined
}
