/*
 * Checks how addresses are found in running text, completed when typed without a beginning, and
 * turned into video ids and player addresses. The tables mix good addresses with near misses,
 * because what is rejected matters as much as what is found.
 */
import { describe, expect, test } from 'vitest'
import { playerAddress, vimeo_parser, youtube_parser } from './videos'
import { linkify, webAddressOf } from './webAddresses'

describe('links in what people write', () => {
  // Pieces without an address become empty lists, which `flatMap` drops.
  const links = (text: string) => linkify(text).flatMap(({ address }) => address ?? [])

  // A closing full stop, comma or exclamation mark stays outside the link, and so does a letter
  // that is not Latin. Without "://" after a known scheme nothing is a link.
  test.each([
    ['See https://example.com/a?b=1.', ['https://example.com/a?b=1']],
    ['HTTP://example.com, ftp://b.example!', ['HTTP://example.com', 'ftp://b.example']],
    [
      'https://müller.example/übung, https://b.example/sesión看',
      ['https://müller.example/übung', 'https://b.example/sesión'],
    ],
    ['javascript:alert(1) www.example.com', []],
  ])('%s', (text, expected) => {
    expect(links(text)).toEqual(expected)
  })

  test('leave the rest of the text as it is', () => {
    const text = '<b>Zoom</b>: https://example.com/"x" (10:00)'
    expect(
      linkify(text)
        .map((piece) => piece.text)
        .join(''),
    ).toBe(text)
    // Piece 0 is the text before the address. The quotation mark ends the address because the
    // pattern does not allow it.
    expect(linkify(text)[1]).toEqual({ text: 'https://example.com/', address: 'https://example.com/' })
  })
})

test.each([
  [' https://zoom.example/j/1 ', 'https://zoom.example/j/1'],
  ['zoom.example/j/1?pwd=a:b', 'https://zoom.example/j/1?pwd=a:b'],
  ['marta@zoom.example', undefined],
  ['mailto:marta@zoom.example', undefined],
  ['javascript:alert(document.cookie)', undefined],
  ['In room 2.1', undefined],
  ['', undefined],
])('what is typed as "%s" opens %s', (typed, address) => {
  expect(webAddressOf(typed)).toBe(address)
})

test.each([
  ['https://www.youtube.com/watch?v=dQw4w9WgXcQ&t=10', 'dQw4w9WgXcQ', 'err'],
  ['youtu.be/dQw4w9WgXcQ?si=x', 'dQw4w9WgXcQ', 'err'],
  ['https://m.youtube.com/shorts/dQw4w9WgXcQ', 'dQw4w9WgXcQ', 'err'],
  ['https://www.youtube.com/embed/dQw4w9WgXcQ', 'dQw4w9WgXcQ', 'err'],
  ['https://www.youtube.com/@somebody', 'err', 'err'],
  ['https://vimeo.com/76979871', 'err', '76979871'],
  ['https://vimeo.com/76979871/ab12cd34ef', 'err', '76979871'],
  ['https://player.vimeo.com/video/76979871?h=1', 'err', '76979871'],
  ['https://vimeo.com/showcase/12345/video/76979871', 'err', '76979871'],
  ['https://vimeo.example.com/76979871', 'err', 'err'],
  ['not a link', 'err', 'err'],
  ['', 'err', 'err'],
])('the video of %s', (address, youtube, vimeo) => {
  // Both parsers read every address, so a row also shows that neither takes the other's videos.
  expect([youtube_parser(address), vimeo_parser(address)]).toEqual([youtube, vimeo])
})

// The key moves from the path into `h`, and other parameters such as `share` and `badge` are
// dropped. In the showcase address "video" is not hexadecimal, so 12345 brings no key.
test.each([
  ['vimeo.com/76979871', false, '76979871'],
  ['https://vimeo.com/76979871/ab12cd34ef?share=copy', false, '76979871?h=ab12cd34ef'],
  ['https://player.vimeo.com/video/76979871?h=ab12cd34ef&badge=0', true, '76979871?h=ab12cd34ef&autoplay=1'],
  ['https://vimeo.com/showcase/12345/video/76979871', true, '76979871?autoplay=1'],
])('%s plays, with its key if it is unlisted', (address, autoplay, played) => {
  expect(playerAddress(address, autoplay)).toBe(`https://player.vimeo.com/video/${played}`)
})
