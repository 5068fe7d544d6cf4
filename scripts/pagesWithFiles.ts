import { readFileSync } from 'node:fs'
import type { Alias, Plugin, Rolldown } from 'vite'
import { accountPublications } from '../src/shell/account/publications.ts'
import { languages } from '../src/texts/index.ts'
import type * as AllPages from './allPages.ts'
import { readPages, Scripts } from './pageScripts.ts'
import type { TextFiles } from './textsWithCode.ts'

/** The files that a page loads besides those of the application's start. */
interface Needs {
  files: string[]
  /** Names of files with texts, without the language and the ending. */
  texts: string[]
}

/**
 * Writes a start page for each page of the route table, which asks for all files of that page at once. Otherwise a
 * browser finds out about them step by step, and on a phone every step is a wait. `pages.json` tells the backend
 * which start page to send.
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
      const withParts = ({ name, components, parts }: AllPages.PageFiles) => {
        const own = needsOf(components)
        // The log-in pages do not wait for these.
        if (!name.startsWith('login')) own.texts.push(texts.loose)
        if (parts.length === 0) return [own]
        const { files, texts: ofParts } = needsOf(parts)
        return [own, { files: without(files, own.files), texts: without(ofParts, own.texts) }]
      }
      const homes = all.pages.filter(({ name }) =>
        ['dashboardProfessional', 'dashboardClient'].includes(name),
      )

      const table = [all.home, ...all.pages].map((entry) => {
        const { name, path, isPublic, isOurs } = entry
        const own = [entry, ...(entry === all.home ? homes : [])].map((one) => [one.name, withParts(one)])
        const data = [languages, accountPublications, Object.fromEntries(own), isPublic ? null : login]
        const call = `(${askFor})(...${JSON.stringify(data)})`
        const page = isOurs && !isBranded ? startPage : nameless
        const source = page.replace('</head>', () => `<script>${call}</script></head>`)
        const fileName = `pages/${name}.html`
        this.emitFile({ type: 'asset', fileName, source })
        return [path, `/${fileName}`]
      })
      for (const { path, to } of all.redirects) table.push([path, `/pages/${to}.html`])
      this.emitFile({ type: 'asset', fileName: 'pages.json', source: JSON.stringify(table) })
    },
  }
}

const without = (names: string[], known: string[]) => names.filter((name) => !known.includes(name))

/**
 * Puts the logo into the page itself and above the style sheet, so that it is shown at once. On a slow connection,
 * separate files arrive much later.
 */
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

/** Runs in the page. Moves the common styles in front of those of components, which build on them. */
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
      files: without(filesOf(scripts.withImports(own)), atStart),
      texts: [texts.first, ...own.flatMap((chunk) => texts.ofChunk.get(chunk.preliminaryFileName) ?? [])],
    }
  }
}

/**
 * This function is written into the page as text, so it can't use anything outside itself. It guesses the language
 * and who is signed in, in the same way as the application does later. A wrong guess only loads files in vain.
 */
function askFor(
  known: string[],
  publications: string[],
  own: Record<string, Needs[]>,
  signedOut: Needs | null,
): void {
  const token = localStorage.getItem('login-token')
  const session = localStorage.getItem('session') ?? ''
  const home = session.match(/"homePage":"(\w+)"/)?.[1] ?? ''
  const needs = signedOut && !token ? [signedOut] : (own[home] ?? Object.values(own)[0]!)
  const guessed = [
    new URLSearchParams(location.search).get('lang'),
    session.match(/"userLang":"(\w+)"/)?.[1],
    navigator.language,
  ]
    .map((code) => code?.slice(0, 2).toLowerCase())
    .find((code) => code && known.includes(code))
  const language = guessed ?? 'en'

  const address = `${location.origin.replace('http', 'ws')}/socket.io/?EIO=4&transport=websocket`
  const line: Window['openedLine'] = { socket: new WebSocket(address), heard: [] }
  window.openedLine = line
  line.socket.binaryType = 'arraybuffer'
  line.socket.onmessage = (message) => {
    if (line.heard.push(message) > 1 || !token) return
    // The connection is open. Send the hello that the application would send later (`realtime/connection.ts`).
    const subscriptions = publications.map((name, place) => ({ id: place + 1, name, args: [] }))
    const about = { token, language, subscriptions }
    line.said = JSON.stringify(about)
    const hello = { number: 1, ...about, unpacks: 'DecompressionStream' in window, calls: [] }
    line.socket.send(`40${JSON.stringify({ hello: JSON.stringify(hello) })}`)
  }

  /** Resolves when all of these files have arrived or failed. */
  function ask({ files, texts }: Needs): Promise<unknown> {
    const names = [...texts.map((name) => `assets/texts/${name}.${language}.json`), ...files]
    const asked = names.map((file) => {
      const kind = file.endsWith('.js')
        ? { rel: 'modulepreload' }
        : { rel: 'preload', as: file.endsWith('.css') ? 'style' : 'fetch' }
      return new Promise((resolve) => {
        const more = { href: `/${file}`, crossOrigin: '', onload: resolve, onerror: resolve }
        document.head.append(Object.assign(document.createElement('link'), kind, more))
      })
    })
    return Promise.all(asked)
  }
  const [first, ...behind] = needs
  void ask(first!).then(() => behind.forEach(ask))
}
