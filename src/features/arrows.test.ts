import { expect, test } from 'vitest'

const files = import.meta.glob<string>('./**/*.{ts,tsx}', { query: '?raw', import: 'default', eager: true })

/** "ai/chat" of "./ai/chat/routes.tsx". */
const featureOf = (path: string) => /((?:ai\/)?[^/]+)\/[^/]+/.exec(path)![1]!

/** The features that each one takes from. */
function readArrows() {
  const arrows = new Map<string, Set<string>>()
  for (const [path, text] of Object.entries(files)) {
    const feature = featureOf(path.slice(2))
    const taken = arrows.get(feature) ?? new Set()
    for (const [, from = ''] of text.matchAll(/'#features\/([^']+)'/g)) taken.add(featureOf(from))
    arrows.set(feature, taken)
  }
  return arrows
}

test('no two features need each other, not by way of others either', () => {
  const arrows = readArrows()
  // Those that need nothing of what is left go first; a circle never goes.
  for (let free: string[] | undefined; free === undefined || free.length > 0; ) {
    free = [...arrows].filter(([, taken]) => ![...taken].some((other) => arrows.has(other))).map(([name]) => name)
    for (const name of free) arrows.delete(name)
  }
  expect(Object.fromEntries(arrows)).toEqual({})
})
