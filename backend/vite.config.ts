import { defineConfig } from 'vite'

/** Bundles the backend into one file: it starts three times as fast as from its thousand modules. */
export default defineConfig({
  publicDir: false,
  resolve: { tsconfigPaths: true },
  build: {
    ssr: 'backend/main.ts',
    outDir: 'dist-backend',
    target: 'node20',
    sourcemap: true,
    minify: false,
  },
})
