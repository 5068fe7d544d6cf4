/** Runs beside the sound, on a thread of its own, and hands it over as 16 bit numbers. */

declare class AudioWorkletProcessor {
  readonly port: MessagePort
}
declare function registerProcessor(name: string, processor: new () => AudioWorkletProcessor): void

/** Some 45 milliseconds: what is cut off at the end of a take, at most. */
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
