/** Old browsers get everything as it is. */
export const canUnpack = 'DecompressionStream' in globalThis

export function unpacked(packed: ArrayBuffer): Promise<string> {
  const stream = new Blob([packed]).stream().pipeThrough(new DecompressionStream('deflate'))
  return new Response(stream).text()
}
