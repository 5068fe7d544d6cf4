/** Records sound in a separate thread, and passes it on as 16-bit samples. */

declare class AudioWorkletProcessor {
  readonly port: MessagePort
}
declare function registerProcessor(name: string, processor: new () => AudioWorkletProcessor): void

/** The number of samples per message, about 45 milliseconds. At most that much is lost at the end of a recording. */
const pieceLength = 2048

class Capture extends AudioWorkletProcessor {
  private piece = new Int16Array(pieceLength)
  private filled = 0

  process([input]: Float32Array[][]): boolean {
    for (const sample of input?.[0] ?? []) {
      this.piece[this.filled++] = Math.max(-1, Math.min(1, sample)) * 0x7fff
      if (this.filled < pieceLength) continue
      this.port.postMessage(this.piece, [this.piece.buffer])
      this.piece = new Int16Array(pieceLength)
      this.filled = 0
    }
    return true
  }
}

registerProcessor('capture', Capture)
