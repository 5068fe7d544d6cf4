// This file uses nothing but Node itself, because it runs on a fresh checkout, before anything is installed.
import { spawn, spawnSync } from 'node:child_process'
import {
  accessSync,
  existsSync,
  constants as files,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs'
import { readdir } from 'node:fs/promises'
import { createHash } from 'node:crypto'
import { homedir, constants as system } from 'node:os'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { promisify } from 'node:util'
import { brotliCompress } from 'node:zlib'

const root = dirname(dirname(fileURLToPath(import.meta.url)))
process.chdir(root)

const { engines } = JSON.parse(readFileSync('package.json', 'utf8'))
if (!isAtLeast(process.versions.node, engines.node.slice(2)))
  fail(`This needs Node.js ${engines.node.slice(2)} or newer, and you have ${process.versions.node}.`)

// A setting without a value counts as not set. In the pages, an empty text would take the place of the usual value.
for (const [name, value] of Object.entries(process.env))
  if (/^(VITE|STRIPE)_/.test(name) && !value.trim()) delete process.env[name]

const running = new Set()
let stop = () => {
  for (const child of running) child.kill()
  process.exit(128 + system.signals.SIGTERM)
}
// When npm is stopped, it ends only its shell. This would go on building, and then serve, so it watches for the end of
// that shell.
const parent = process.ppid
if (process.env.npm_lifecycle_event)
  setInterval(() => process.ppid === parent || stop('SIGTERM'), 500).unref()

const [task, ...args] = process.argv.slice(2)
const tasks = {
  start,
  dev,
  test,
  check,
  bench,
  account: operate,
  announce: operate,
  backup: operate,
  clock: operate,
}
if (!Object.hasOwn(tasks, task)) fail(`Unknown task: ${task}`)
install()
await tasks[task]()

async function start() {
  await Promise.all([build(), run('tsx', 'backend/checkSettings.ts')])
  await compress()
  serve('node', '--enable-source-maps', 'dist-backend/main.js')
}

function dev() {
  serve(tool('tsx'), 'watch', '--clear-screen=false', 'backend/main.ts', '--dev')
}

/**
 * Runs all tests. If areas are named, only their unit tests, backend tests, end-to-end tests and pages are tested.
 */
async function test() {
  const unknown = args.find((area) => !placesOf(area).some(existsSync))
  if (unknown) fail(`There is no area "${unknown}".`)
  const places = args.flatMap(placesOf)
  // Checking types takes one core for most of a minute; the tests use the others meanwhile.
  await Promise.all([
    args.length === 0 && check(),
    build(),
    run('vitest', 'run', '--passWithNoTests', ...places),
  ])
  process.env.CHROMIUM = chromium()
  process.env.WALK_AREAS = args.join()
  const walks = args.length > 0 ? [...places, 'walks/everyPage/everyPage.test.ts'] : []
  await run('vitest', 'run', '--passWithNoTests', '--config', 'walks/vitest.config.ts', ...walks)
}

/** Where the tests of an area may be. The layers below the areas can be named as well: shell, store, engine. */
function placesOf(area) {
  const folders = ['src/areas', 'src/records', 'src', 'backend/areas', 'backend', 'walks']
  return [...folders.map((folder) => `${folder}/${area}/`), `walks/${area}.test.ts`]
}

/** The quick checks, which take half a minute: formatting, lint rules, circles between areas, and types. */
async function check() {
  await Promise.all([
    run('prettier', '--check', '--log-level', 'warn', '--cache', '--cache-strategy', 'content', '.'),
    run('oxlint', '--deny-warnings'),
    run('tsx', 'scripts/areaCircles.ts'),
    run('vue-tsc', '--noEmit'),
  ])
}

async function bench() {
  // Only some of the files open pages. `npm run bench -- size` also runs on servers, which have no browser.
  const opensPages = (file) => existsSync(file) && readFileSync(file, 'utf8').includes('walks/application')
  if (args.length === 0 || args.some((name) => opensPages(`bench/${name}.ts`)))
    process.env.CHROMIUM = chromium()
  await build()
  await compress()
  await run('tsx', '--expose-gc', 'bench/run.ts', ...args)
}

function operate() {
  return run('tsx', 'backend/commands/main.ts', task, ...args)
}

/**
 * Installs only when the lock file has changed since the last time. The operator's commands install only where nothing
 * is installed: a service may be using the present packages, and its user couldn't replace what root has installed.
 */
function install() {
  const mark = 'node_modules/.installed'
  const wanted = hash(readFileSync('package-lock.json'))
  if (existsSync(mark) && (tasks[task] === operate || readFileSync(mark, 'utf8') === wanted)) return
  console.log('Installing what is missing …')
  // The user of a service may have no home folder, where npm would keep its cache.
  const cache = mayWrite(homedir()) ? [] : ['--cache', '.npm']
  const { status } = spawnSync(
    'npm',
    ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error', ...cache],
    { stdio: 'inherit' },
  )
  if (status !== 0) fail('Installing failed.')
  writeFileSync(mark, wanted)
}

/**
 * Builds only what is older than its sources, so that a restart needs little memory and no room on the disk. A new build
 * replaces the old one only when it is complete: half a build, as on a full disk, would count as up to date for ever. It
 * gets the time at which it was begun, since sources may have changed while it was made.
 */
async function build() {
  await Promise.all([buildPages(), buildBackend()])
}

/** Keeps the files of the last build for pages that are still open. */
async function buildPages() {
  const sources = ['src', 'public', 'scripts', 'index.html', 'vite.config.ts', 'package-lock.json']
  // The pages contain these settings: `envPrefix` in `vite.config.ts` names the same ones.
  const settings = Object.entries(process.env)
    .filter(([name]) => /^(VITE_|STRIPE_PUBLISHABLE_KEY|STRIPE_CLIENT_ID)/.test(name))
    .sort()
  // An empty file with this name lies beside the pages that were built with them.
  const mark = `settings-${hash(JSON.stringify(settings))}`
  if (await isUpToDate('dist/index.html', sources)) {
    if (existsSync(`dist/${mark}`)) return
    if (!mayWrite('.'))
      return console.warn(
        'The pages were built with other settings, and this user can’t build them anew here.',
      )
  }
  console.log('Building the application, which takes up to a minute …')
  const begun = new Date()
  await run('vite', 'build', '--logLevel', 'warn', '--outDir', 'dist-next')
  writeFileSync(`dist-next/${mark}`, '')
  utimesSync('dist-next/index.html', begun, begun)
  if (existsSync('dist/index.html')) replace('dist-before', 'dist')
  replace('dist', 'dist-next')
}

async function buildBackend() {
  if (await isUpToDate('dist-backend/main.js', ['src', 'backend', 'package-lock.json'])) return
  const config = ['--config', 'backend/vite.config.ts']
  const begun = new Date()
  await run('vite', 'build', ...config, '--logLevel', 'warn', '--outDir', 'dist-backend-next')
  utimesSync('dist-backend-next/main.js', begun, begun)
  replace('dist-backend', 'dist-backend-next')
}

function replace(folder, by) {
  rmSync(folder, { recursive: true, force: true })
  renameSync(by, folder)
}

/** Compresses each file once and as well as possible, instead of at each visit. */
async function compress() {
  const names = (await readdir('dist', { recursive: true })).filter((name) =>
    /\.(css|html|js|json|svg)$/.test(name),
  )
  await Promise.all(
    names.map(async (name) => {
      const file = join('dist', name)
      if (existsSync(`${file}.br`)) return
      writeFileSync(`${file}.half`, await promisify(brotliCompress)(readFileSync(file)))
      renameSync(`${file}.half`, `${file}.br`)
    }),
  )
}

async function isUpToDate(built, sources) {
  if (!existsSync(built)) return false
  const builtAt = statSync(built).mtimeMs
  for (const source of sources) {
    const inside = statSync(source).isDirectory() ? await readdir(source, { recursive: true }) : ['']
    if (inside.some((name) => statSync(join(source, name)).mtimeMs >= builtAt)) return false
  }
  return true
}

/**
 * The browser for the end-to-end tests and the benchmark: the one that `CHROMIUM` names, one that is installed or, if
 * this runs as root and there is apt-get, one that is installed now. If there is still none, Playwright fetches its own.
 * The path is empty then, because Playwright uses that one where no path is named.
 */
function chromium() {
  const known = [
    // The headless build opens pages three times as fast.
    '/usr/bin/chromium-headless-shell',
    '/usr/bin/chromium',
    '/usr/bin/chromium-browser',
    '/usr/bin/google-chrome',
  ]
  const found = process.env.CHROMIUM || known.find(existsSync)
  if (found) return found
  const isRoot = process.getuid?.() === 0
  if (isRoot && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium …')
    const quiet = {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    }
    spawnSync('apt-get', ['update', '-qq'], quiet)
    spawnSync(
      'apt-get',
      ['install', '-y', '-qq', '--no-install-recommends', 'chromium-headless-shell'],
      quiet,
    )
    if (existsSync(known[0])) return known[0]
  }
  /** Returns whether there is a browser now. */
  const fetchBrowser = (...options) => {
    const command = ['install', '--only-shell', 'chromium', ...options]
    return spawnSync(tool('playwright-core'), command, { stdio: 'inherit' }).status === 0
  }
  // Root can also install the system's libraries that the browser needs. This fails without a network, even if browser
  // and libraries are there already.
  if ((isRoot && fetchBrowser('--with-deps')) || fetchBrowser()) return ''
  return fail('This needs Chromium. Install it, or name it in the setting CHROMIUM.')
}

/** Runs a command and shows its output. If it fails, the commands that run beside it are ended as well. */
function run(command, ...rest) {
  const child = spawn(tool(command), rest, { stdio: 'inherit' })
  running.add(child)
  return new Promise((resolve) => {
    child.on('exit', (code) => {
      running.delete(child)
      if (code === 0) return resolve()
      for (const other of running) other.kill()
      process.exit(code ?? 1)
    })
  })
}

/**
 * Runs the backend and ends with its exit code, so that a supervisor starts it again after a crash, and only then.
 */
function serve(command, ...rest) {
  const child = spawn(command, rest, { stdio: 'inherit' })
  let isAskedToStop = false
  stop = (signal) => {
    isAskedToStop = true
    child.kill(signal)
  }
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, stop)
  child.on('exit', (code, signal) => {
    process.exit(code ?? (isAskedToStop ? 0 : 128 + system.signals[signal]))
  })
}

function isAtLeast(version, least) {
  const [own, wanted] = [version, least].map((text) => text.split('.').map(Number))
  return own[0] > wanted[0] || (own[0] === wanted[0] && own[1] >= wanted[1])
}

function mayWrite(folder) {
  try {
    accessSync(folder, files.W_OK)
    return true
  } catch {
    return false
  }
}

function tool(name) {
  return join('node_modules', '.bin', name)
}

function hash(content) {
  return createHash('sha256').update(content).digest('hex')
}

function fail(message) {
  console.error(message)
  process.exit(1)
}
