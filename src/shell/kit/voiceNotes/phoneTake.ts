import { ref } from 'vue'
import { isIOSMobileApp } from '@/shell/device/device'
import type { Take } from './take'

export const hasMediaPlugin = () => !!window.Media && !!window.cordova?.file

/** The highest possible value: one channel with 48,000 samples of 16 bits per second. */
const bytesInASecond = 96_000

/** Starts a recording by the phone itself, which writes it to a file. */
export function startPhoneTake(): Take {
  const { documentsDirectory, externalDataDirectory } = window.cordova!.file!
  const isIos = isIOSMobileApp()
  const name = `audio-phone-${Date.now()}.wav`
  const address = `${isIos ? documentsDirectory : externalDataDirectory}${name}`
  const recorder = new window.Media!(
    isIos ? address.replace('file://', '') : address,
    () => {},
    console.error,
  )
  const [seconds, bytes] = [ref(0), ref(0)]
  let ticking: ReturnType<typeof setInterval> | undefined
  let isReleased = false

  function tick(): void {
    ticking = setInterval(() => (bytes.value = ++seconds.value * bytesInASecond), 1000)
  }

  function release(): void {
    if (isReleased) return
    isReleased = true
    clearInterval(ticking)
    recorder.stopRecord()
    recorder.release()
  }

  recorder.startRecord()
  tick()
  return {
    seconds,
    bytes,
    async pause() {
      clearInterval(ticking)
      recorder.pauseRecord()
    },
    async resume() {
      recorder.resumeRecord()
      tick()
    },
    finish() {
      release()
      return async () => new File([await read(address)], name, { type: 'audio/wav' })
    },
    release,
  }
}

async function read(address: string): Promise<ArrayBuffer> {
  const file = await new Promise<Blob>((resolve, reject) =>
    window.resolveLocalFileSystemURL!(address, (entry) => entry.file(resolve, reject), reject),
  )
  // The phone's file object isn't a real `Blob`, so its content can only be read with a `FileReader`.
  const reader = new FileReader()
  await new Promise((resolve, reject) => {
    reader.onload = resolve
    reader.onerror = () => reject(reader.error)
    reader.readAsArrayBuffer(file)
  })
  return reader.result as ArrayBuffer
}
