const files = { ping: '/audio/chrono_ping.mp3', bell: '/audio/chrono_BoxingBell.mp3' }

type Sound = keyof typeof files

const loaded = new Map<Sound, AudioBuffer>()
/** An audio element would stop the music that people listen to while training. This plays over it. */
let speaker: AudioContext | undefined
let ping: AudioBufferSourceNode | undefined

/**
 * Loads the sounds. Call it when a button is pressed, because phones allow sound only after that, and while there is
 * still a connection. If it fails, the timer works without sounds.
 */
export async function prepareSounds(): Promise<void> {
  try {
    speaker ??= new AudioContext()
    void speaker.resume()
    for (const [sound, file] of Object.entries(files) as [Sound, string][]) {
      if (!loaded.has(sound))
        loaded.set(sound, await speaker.decodeAudioData(await (await fetch(file)).arrayBuffer()))
    }
  } catch {
    // The next press of a button tries again.
  }
}

export function play(sound: Sound): void {
  const buffer = loaded.get(sound)
  if (!buffer || speaker?.state !== 'running') return
  const source = new AudioBufferSourceNode(speaker, { buffer })
  source.connect(speaker.destination)
  source.start()
  if (sound === 'ping') ping = source
}

export const stopPing = () => ping?.stop()
