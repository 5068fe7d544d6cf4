import { webAddressOf } from './webAddresses'

/**
 * The video's id on this service, from any of the addresses under which it is shared; "err" for every other address.
 */
export function youtube_parser(address: string): string {
  const url = parsed(address)
  if (!url) return 'err'
  const host = url.hostname.replace(/^(www|m|music)\./, '')
  const [first, second] = url.pathname.slice(1).split('/')
  let id: string | null | undefined
  if (host === 'youtu.be') id = first
  else if (host === 'youtube.com' || host === 'youtube-nocookie.com') {
    id = ['embed', 'shorts', 'live', 'v'].includes(first ?? '') ? second : url.searchParams.get('v')
  }
  return id && /^[\w-]{11}$/.test(id) ? id : 'err'
}

/** The video's id on this service; "err" for every other address. */
export function vimeo_parser(address: string): string {
  const url = parsed(address)
  if (!url || !/^((www|player)\.)?vimeo\.com$/.test(url.hostname)) return 'err'
  // In the address of a collection, the video's id comes after the collection's.
  const path = url.pathname.replace(/^.*\/videos?\//, '/')
  return /\/(\d+)(?=\/|$)/.exec(path)?.[1] ?? 'err'
}

/** An unlisted video plays only with its key, which follows the id in a shared address and is `h` in a player's. */
function vimeoKey(address: string): string | null | undefined {
  const url = parsed(address)
  return url?.searchParams.get('h') ?? /\/\d+\/([\da-f]+)\/?$/.exec(url?.pathname ?? '')?.[1]
}

export interface VideoLink {
  kind: 'twitch' | 'youtube' | 'vimeo' | 'other'
  /** Safe to open. */
  address: string
}

/** Reads the typed link of a video. A text that is no web address counts as no link. */
export function videoLinkOf(typed = ''): VideoLink | undefined {
  const address = webAddressOf(typed)
  if (!address) return undefined
  if (youtube_parser(typed) !== 'err') return { kind: 'youtube', address }
  if (vimeo_parser(typed) !== 'err') return { kind: 'vimeo', address }
  return { kind: /^https:\/\/(www\.)?twitch\.tv\//.test(address) ? 'twitch' : 'other', address }
}

/** The address at which the video's host plays it inside a page; `undefined` for a link to any other host. */
export function playerAddress(address: string, autoplay = false): string | undefined {
  const [youtube, vimeo] = [youtube_parser(address), vimeo_parser(address)]
  if (youtube !== 'err')
    return `https://www.youtube.com/embed/${youtube}?${autoplay ? 'rel=0&autoplay=1' : 'autoplay=0'}`
  if (vimeo === 'err') return undefined
  const player = new URL(`https://player.vimeo.com/video/${vimeo}`)
  const key = vimeoKey(address)
  if (key) player.searchParams.set('h', key)
  if (autoplay) player.searchParams.set('autoplay', '1')
  return player.href
}

/** The still image of a video; `undefined` if the address is not of this service. */
export function youtubeStill(address: string): string | undefined {
  const id = youtube_parser(address)
  return id === 'err' ? undefined : `https://img.youtube.com/vi/${id}/mqdefault.jpg`
}

/** This service has to be asked for a video's still image; `undefined` if it doesn't answer. */
export async function vimeoStill(address: string): Promise<string | undefined> {
  if (vimeo_parser(address) === 'err') return undefined
  try {
    const question = `https://vimeo.com/api/oembed.json?url=${encodeURIComponent(webAddressOf(address)!)}`
    const answer = await fetch(question, { signal: AbortSignal.timeout(5000) })
    const { thumbnail_url }: { thumbnail_url?: unknown } = await answer.json()
    return typeof thumbnail_url === 'string' && thumbnail_url.startsWith('https://')
      ? thumbnail_url
      : undefined
  } catch {
    return undefined
  }
}

function parsed(typed: string): URL | undefined {
  try {
    return new URL(webAddressOf(typed) ?? '')
  } catch {
    return undefined
  }
}
