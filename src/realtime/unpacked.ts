/** False in old browsers, which get all updates uncompressed. */
export const canUnpack = 'DecompressionStream' in globalThis

export function unpacked(packed: ArrayBuffer): Promise<string> {
  const stream = new Blob([packed]).stream().pipeThrough(new DecompressionStream('deflate'))
  return new Response(stream).text()
}
