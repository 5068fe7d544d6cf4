import { ref, type Ref } from 'vue'
import captureUrl from './captureWorklet?worker&url'
import { wavFile } from './wav'

/** One recording, with as many pauses as the speaker likes. */
export interface Take {
  /** The time really spoken. */
  seconds: Ref<number>
  /** How large the file is by now. */
  bytes: Ref<number>
  pause(): Promise<void>
  resume(): Promise<void>
  /** The sound; or where it lies in a file of the phone, the means to read it. */
  finish(): Blob | (() => Promise<File>)
  /** Lets go of the microphone; `finish` does it too. */
  release(): void
}

/** Asks for the microphone and begins at once; rejected when there is none or it may not be used. */
export async function startTake(): Promise<Take> {
  const stream = await navigator.mediaDevices.getUserMedia({ audio: true })
  const context = new AudioContext()
  const release = () => {
    for (const track of stream.getTracks()) track.stop()
    if (context.state !== 'closed') void context.close()
  }
  const pieces: Int16Array<ArrayBuffer>[] = []
  const seconds = ref(0)
  const bytes = ref(0)
  try {
    await context.audioWorklet.addModule(captureUrl)
    await context.resume()
    const capture = new AudioWorkletNode(context, 'capture', {
      numberOfOutputs: 0,
      channelCount: 1,
      channelCountMode: 'explicit',
    })
    capture.port.onmessage = ({ data }: MessageEvent<Int16Array<ArrayBuffer>>) => {
      pieces.push(data)
      bytes.value += data.byteLength
      seconds.value += data.length / context.sampleRate
    }
    context.createMediaStreamSource(stream).connect(capture)
  } catch (error) {
    release()
    throw error
  }

  return {
    seconds,
    bytes,
    pause: () => context.suspend(),
    resume: () => context.resume(),
    finish() {
      release()
      return wavFile(pieces, context.sampleRate)
    },
    release,
  }
}
