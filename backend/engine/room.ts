import { statfsSync } from 'node:fs'
import { constants, PerformanceObserver, type NodeGCPerformanceDetail } from 'node:perf_hooks'
import { getHeapStatistics } from 'node:v8'

/** The part of the memory that records may fill. What is left is needed to answer. */
const mostOfMemory = 0.75
/** This many bytes of the disk are kept for changes that add nothing, and for the next start. */
const keptOfDisk = 200_000_000
/** Asking the disk takes a while, so it is done this often. */
const askedEveryMs = 1000

/** Knows whether memory and disk have room for more records. The log says when that ends, and when it begins again. */
export class Room {
  private inMemory = 0
  private lacking = ''
  private asked = -Infinity
  private readonly collections = new PerformanceObserver((list) => {
    const isFull = (entry: object) =>
      (entry as { detail: NodeGCPerformanceDetail }).detail.kind === constants.NODE_PERFORMANCE_GC_MAJOR
    // Only then does the memory in use hold no garbage.
    if (list.getEntries().some(isFull)) this.inMemory = getHeapStatistics().used_heap_size
  })

  constructor(private readonly folder: string) {
    this.collections.observe({ entryTypes: ['gc'] })
  }

  get isShort(): boolean {
    if (performance.now() >= this.asked + askedEveryMs) this.look()
    return this.lacking !== ''
  }

  look(): void {
    this.asked = performance.now()
    const lacking = this.findLacking()
    if (lacking && !this.lacking)
      console.error(`${lacking} is nearly full: what adds records is refused, and everything else goes on.`)
    if (!lacking && this.lacking) console.warn(`${this.lacking} has room for more records again.`)
    this.lacking = lacking
  }

  private findLacking(): string {
    if (this.inMemory > getHeapStatistics().heap_size_limit * mostOfMemory) return 'The memory'
    const { bavail, bsize } = statfsSync(this.folder)
    return bavail * bsize < keptOfDisk ? `The disk that holds ${this.folder}` : ''
  }

  close(): void {
    this.collections.disconnect()
  }
}
