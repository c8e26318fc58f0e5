import { expect, test, vi } from 'vitest'
import { PictureStore } from './picture-store.ts'

test('an application that is never closed keeps the latest pictures only', async () => {
  const stored = new Map<string, Response>()
  const cache = {
    keys: async () => [...stored.keys()],
    put: async (address: string, answer: Response) => void stored.set(address, answer),
    delete: async (address: string) => stored.delete(address),
  }
  vi.stubGlobal('caches', { open: async () => cache })
  const store = new PictureStore()
  for (let picture = 1; picture <= 1500; picture++) await store.write(`/${picture}.png`, new Blob(['x']))
  vi.unstubAllGlobals()
  expect(stored.size).toBeLessThanOrEqual(700)
  expect([stored.has('/1500.png'), stored.has('/1.png')]).toEqual([true, false])
})
