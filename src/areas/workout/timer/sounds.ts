const files = { ping: '/audio/chrono_ping.mp3', bell: '/audio/chrono_BoxingBell.mp3' }

type Sound = keyof typeof files

const loaded = new Map<Sound, AudioBuffer>()
/** Unlike an audio element it plays over the music that people train to, and doesn't stop it. */
let speaker: AudioContext | undefined
let ping: AudioBufferSourceNode | undefined

/** Call it from a press, since phones stay mute until then, and while there is still a signal. Silence is no failure. */
export async function prepareSounds(): Promise<void> {
  try {
    speaker ??= new AudioContext()
    void speaker.resume()
    for (const [sound, file] of Object.entries(files) as [Sound, string][]) {
      if (!loaded.has(sound))
        loaded.set(sound, await speaker.decodeAudioData(await (await fetch(file)).arrayBuffer()))
    }
  } catch {
    // The next press tries again.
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
