import { defineConfig } from 'vite'

/** In one file the backend starts three times as fast as from its thousand modules. */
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
