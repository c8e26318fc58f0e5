import babel from '@rolldown/plugin-babel'
import react, { reactCompilerPreset } from '@vitejs/plugin-react'
import compiler from 'babel-plugin-react-compiler/package.json' with { type: 'json' }
import { defineConfig } from 'vitest/config'
import { cacheTransforms } from './scripts/setup/cache-transforms.ts'
import { formulaFonts } from './scripts/setup/formula-fonts.ts'
import { indexPage } from './scripts/setup/index-page.ts'
import { licences } from './scripts/setup/licences.ts'

export default defineConfig({
  plugins: [
    react(),
    cacheTransforms(babel({ presets: [reactCompilerPreset()] }), compiler.version),
    indexPage,
    formulaFonts,
    licences,
  ],
  build: {
    // Android's system web view and every current browser; chrome111 would rewrite `:dir(rtl)` wrongly.
    target: 'chrome120',
    assetsInlineLimit: 0,
    modulePreload: { polyfill: false },
    // The readers of phone photos and of clips, which load when somebody first brings one.
    chunkSizeWarningLimit: 2100,
    // The first script lists all others, hundreds of them: what isn't a page needs no name on the way to home.
    rolldownOptions: {
      checks: { pluginTimings: false },
      output: {
        chunkFileNames: ({ isDynamicEntry }) => (isDynamicEntry ? 'assets/[name]-[hash].js' : 'assets/[hash].js'),
        assetFileNames: 'assets/[hash][extname]',
        // Two scripts start the application (index-page.ts). What several pages need is one more: by default it would be
        // hundreds of small ones, dozens for a page, and asking for each takes a cheap phone a millisecond or two.
        codeSplitting: {
          groups: [
            { name: 'index', tags: ['$initial'], priority: 2 },
            { name: 'show-application', test: /src\/app\/show-application/, priority: 1 },
            { name: 'shared', minShareCount: 8 },
          ],
        },
      },
    },
  },
  // Without this, every built page lying about would be searched for packages.
  optimizeDeps: { entries: ['index.html', 'dev.html'] },
  test: {
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          include: ['src/**/*.test.{ts,tsx}', 'backend/**/*.test.ts', 'scripts/**/*.test.ts'],
          environment: 'node',
          // A busy machine takes its time to speak, to draw and to load what a test opens first.
          testTimeout: 60_000,
          // A busy machine may hold a worker thread up; the report names what needed a second try.
          retry: process.env.CI ? 1 : 0,
          isolate: false,
          setupFiles: 'scripts/setup/fresh-screen.ts',
        },
      },
      {
        test: {
          name: 'journeys',
          sequence: { groupOrder: 1 },
          include: ['e2e/**/*.test.ts'],
          environment: 'node',
          globalSetup: 'e2e/helpers/build.ts',
          pool: 'forks',
          isolate: false,
          maxWorkers: 4,
          testTimeout: 120_000,
          // A busy machine may hold a browser up; the report names what needed a second try.
          retry: process.env.CI ? 1 : 0,
          expect: { poll: { timeout: 30_000 } },
          hookTimeout: 60_000,
        },
      },
    ],
  },
})
