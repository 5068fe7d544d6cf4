import { ref, type Ref } from 'vue'
import captureUrl from './captureWorklet?worker&url'
import { wavFile } from './wav'

/** A running recording. It can be paused. */
export interface Take {
  /** The length of the recording, without pauses. */
  seconds: Ref<number>
  /** The size of the recording so far. */
  bytes: Ref<number>
  pause(): Promise<void>
  resume(): Promise<void>
  /** Ends the recording and returns the sound or, if the phone has stored it in a file, a function that reads it. */
  finish(): Blob | (() => Promise<File>)
  /** Releases the microphone. `finish` does that too. */
  release(): void
}

/** Asks for the microphone and starts recording. Rejects if there is no microphone or the user refuses. */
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
