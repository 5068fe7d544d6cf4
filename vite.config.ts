import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { defineConfig } from 'vitest/config'
import { joinedScripts } from './scripts/joinedScripts.ts'
import { longestFirst } from './scripts/longestFirst.ts'
import { pagesWithFiles } from './scripts/pagesWithFiles.ts'
import { textsWithCode } from './scripts/textsWithCode.ts'

const folder = (name: string) => fileURLToPath(new URL(name, import.meta.url))

const scripts = joinedScripts()
const texts = textsWithCode(scripts.api.plain)

// Dates must come out right for people east and west of Greenwich. Threads take their zone from the process.
if (process.env.VITEST) process.env.TZ = 'Europe/Madrid'

// Every component has a `setup`, the libraries' too. What Vue needs for those without would come with every page.
const components = vue({ features: { optionsAPI: false } })

export default defineConfig({
  plugins: [scripts, components, texts, pagesWithFiles(texts.api)],
  // Whoever runs a backend for the payment provider has these two set already. No other name of the machine gets out.
  envPrefix: ['VITE_', 'STRIPE_PUBLISHABLE_KEY', 'STRIPE_CLIENT_ID'],
  resolve: {
    alias: {
      '@': folder('src'),
      '@backend': folder('backend'),
      // What its popovers load by themselves, and the library has no name for.
      'reka-ui/panel': folder('node_modules/reka-ui/dist/PopoverContentNonModal.js'),
    },
  },
  css: {
    preprocessorOptions: {
      // Bootstrap's own Sass still uses functions that Sass has marked as old.
      scss: {
        quietDeps: true,
        silenceDeprecations: ['import', 'global-builtin', 'color-functions', 'if-function'],
      },
    },
  },
  build: {
    target: 'es2022',
    reportCompressedSize: false,
    modulePreload: {
      // The table of pages comes with the first page, and would list every script of the application. A page's own
      // start page names them, and the other pages are loaded ahead of their use.
      resolveDependencies: (_file, scripts, { hostId }) =>
        hostId.startsWith('assets/index-') ? [] : scripts,
    },
    rolldownOptions: {
      output: {
        // Ad blockers refuse scripts with these words in their address, and the dialogs that need them don't open.
        chunkFileNames: ({ name }) =>
          /analytics|tracking/i.test(name) ? 'assets/[hash].js' : 'assets/[name]-[hash].js',
      },
      treeshake: {
        // A module comes with the pages that use something of it, and not wherever a folder's index names it too. What it
        // sets up therefore has to belong to what it exports itself: nobody can import it for that alone.
        moduleSideEffects: [
          { test: /\/src\/.*\.ts$|\.vue$|\/node_modules\/dompurify\//, sideEffects: false },
        ],
      },
    },
  },
  test: {
    include: ['{src,backend,scripts}/**/*.test.ts'],
    sequence: { sequencer: longestFirst('testing/strangers', 'billing/year') },
    setupFiles: ['backend/testing/quick.ts', 'scripts/settleImports.ts'],
    // Long enough for a busy machine: no test is about speed.
    testTimeout: 180_000,
    hookTimeout: 180_000,
    expect: { poll: { timeout: 20_000 } },
    // They begin in half the time of processes.
    pool: 'threads',
    // Newer versions of Node have a `localStorage` of their own, which hides that of the simulated browser.
    execArgv: process.allowedNodeEnvironmentFlags.has('--experimental-webstorage')
      ? ['--no-experimental-webstorage']
      : [],
  },
})
