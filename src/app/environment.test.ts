import { expect, test } from 'vitest'
import { readEnvironment } from './environment.ts'

const read = (settings: Partial<ImportMetaEnv>) => readEnvironment(settings as ImportMetaEnv, 'http://localhost:5173')

test('a development build uses the server it came from', () => {
  expect(read({}).apiBaseUrl).toBe('http://localhost:5173/api/v1')
})

test('a production build refuses any other back end', () => {
  const production = { VITE_STAGE: 'production' }
  expect(read({ ...production, VITE_API_BASE_URL: 'https://api.varnelo.example/api/v1' }).stage).toBe('production')
  for (const VITE_API_BASE_URL of [
    undefined,
    'http://api.varnelo.example/api/v1',
    'https://api.varnelo.example.evil.example/api/v1',
    'api',
  ]) {
    expect(() => read({ ...production, ...(VITE_API_BASE_URL && { VITE_API_BASE_URL }) })).toThrow(
      'Production builds must use https://api.varnelo.example',
    )
  }
})
