import { readFileSync } from 'node:fs'
import type { Alias, Plugin, Rolldown } from 'vite'
import { languages } from '../src/texts/index.ts'
import type * as AllPages from './allPages.ts'
import { readPages, Scripts } from './pageScripts.ts'
import type { TextFiles } from './textsWithCode.ts'

/** What a page loads besides the start of the application. */
interface Needs {
  files: string[]
  /** Without language and ending. */
  texts: string[]
}

/**
 * Writes a start page for each page of the route table, which asks for all of its files at once. Otherwise a browser
 * learns of them step by step, and on a phone every step is a wait. `pages.json` tells the backend which one to send.
 */
export function pagesWithFiles(texts: TextFiles): Plugin {
  let alias: Alias[]
  let all: typeof AllPages
  let isBranded: boolean

  return {
    name: 'pages-with-files',
    apply: 'build',
    enforce: 'post',
    configResolved(config) {
      isBranded = !!config.env.VITE_SUBDOMAIN
      alias = config.resolve.alias.filter(({ find }) => find === '@')
    },
    async buildStart() {
      all = await readPages(alias)
    },
    generateBundle(_options, bundle) {
      const index = bundle['index.html'] as Rolldown.OutputAsset
      const startPage = drawnAtOnce(String(index.source))
      const nameless = startPage.replace(/<img .*?>/, '')
      index.source = nameless
      const needsOf = needsIn(bundle, texts)
      const login = needsOf(all.pages.find(({ name }) => name === 'loginPexo')!.components)
      const home = { name: 'home', path: '/', isPublic: false, isOurs: true, components: [all.barsLayout] }

      const table = [home, ...all.pages].map(({ name, path, isPublic, isOurs, components }) => {
        const own = needsOf(components)
        // The log-in pages do not wait for these.
        if (!name.startsWith('login')) own.texts.push(texts.loose)
        const call = `(${askFor})(...${JSON.stringify([languages, own, isPublic ? null : login])})`
        const page = isOurs && !isBranded ? startPage : nameless
        const source = page.replace('</head>', () => `<script>${call}</script></head>`)
        const fileName = `pages/${name}.html`
        this.emitFile({ type: 'asset', fileName, source })
        return [path, `/${fileName}`]
      })
      this.emitFile({ type: 'asset', fileName: 'pages.json', source: JSON.stringify(table) })
    },
  }
}

/** The name stands in the page itself, above the style sheet: a slow line brings both long after it. */
function drawnAtOnce(page: string): string {
  const [style] = /<link rel="stylesheet".*?>/.exec(page)!
  return page
    .replace(style, '')
    .replace('<div id="app">', () => `${style}<script>(${moveToHead})()</script><div id="app">`)
    .replace(/(?<=<img src=")[^"]+/, (path) => {
      const drawing = readFileSync(`public${path}`, 'utf8')
      return `data:image/svg+xml,${encodeURIComponent(drawing)}`
    })
}

/** Runs in the page. Components build on the common styles, which therefore have to come before theirs. */
function moveToHead() {
  const style = document.currentScript!.previousElementSibling!
  const moved = style.cloneNode() as HTMLLinkElement
  moved.onload = () => style.remove()
  document.head.prepend(moved)
}

function needsIn(bundle: Rolldown.OutputBundle, texts: TextFiles): (components: string[]) => Needs {
  const scripts = new Scripts(Object.values(bundle))
  const filesOf = (loaded: Iterable<Rolldown.OutputChunk>) =>
    [...loaded].flatMap(({ fileName, viteMetadata }) => [fileName, ...(viteMetadata?.importedCss ?? [])])

  const atStart = filesOf(scripts.atStart)
  return (components) => {
    const own = scripts.holding(components)
    return {
      files: filesOf(scripts.withImports(own)).filter((name) => !atStart.includes(name)),
      texts: [texts.first, ...own.flatMap((chunk) => texts.ofChunk.get(chunk.preliminaryFileName) ?? [])],
    }
  }
}

/**
 * Stands in the page as text, so it knows nothing around it. It guesses the language and who is signed in as the
 * application will find them; a wrong guess only loads files in vain.
 */
function askFor(known: string[], own: Needs, signedOut: Needs | null): void {
  const address = `${location.origin.replace('http', 'ws')}/socket.io/?EIO=4&transport=websocket`
  const line = { socket: new WebSocket(address), heard: [] as MessageEvent[] }
  line.socket.onmessage = (message) => line.heard.push(message)
  window.openedLine = line

  const { files, texts } = signedOut && !localStorage.getItem('login-token') ? signedOut : own
  const language = [
    new URLSearchParams(location.search).get('lang'),
    localStorage.getItem('session')?.match(/"userLang":"(\w+)"/)?.[1],
    navigator.language,
  ]
    .map((code) => code?.slice(0, 2).toLowerCase())
    .find((code) => code && known.includes(code))
  for (const file of [...texts.map((name) => `assets/texts/${name}.${language ?? 'en'}.json`), ...files]) {
    const kind = file.endsWith('.js')
      ? { rel: 'modulepreload' }
      : { rel: 'preload', as: file.endsWith('.css') ? 'style' : 'fetch' }
    document.head.append(
      Object.assign(document.createElement('link'), kind, { href: `/${file}`, crossOrigin: '' }),
    )
  }
}
