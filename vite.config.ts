import babel from '@rolldown/plugin-babel'
import react, { reactCompilerPreset } from '@vitejs/plugin-react'
import { defineConfig } from 'vitest/config'

export default defineConfig({
  plugins: [react(), babel({ presets: [reactCompilerPreset()] })],
  cacheDir: process.env.VITE_CACHE ?? 'node_modules/.vite',
  build: {
    // Android's system web view and every current browser; chrome111 would rewrite `:dir(rtl)` wrongly.
    target: 'chrome120',
    assetsInlineLimit: 0,
  },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'backend/**/*.test.ts', 'scripts/**/*.test.ts'],
    environment: 'node',
  },
})
