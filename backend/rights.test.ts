import { expect, test } from 'vitest'
import { sampleMobile, sampleSellerMobile } from './core/sample-customer.ts'
import { openTestClient } from './test-client.ts'

/** What everybody may read and do, whoever made it. */
const open =
  /^(GET \/(catalog|games|vps\/plans|virtual-numbers\/services|market\/(products|sellers)|ai\/(tools\/:slug|(tts|ivr)\/voices\/))|POST \/(market\/(sellers|wishlist)|stories)\/)/

function* idsIn(value: unknown, name = ''): Generator<string> {
  if (value && typeof value === 'object') {
    for (const [key, inner] of Object.entries(value)) yield* idsIn(inner, Array.isArray(value) ? name : key)
  } else if (/(^|_)(id|number|slug)$/.test(name) && /^[\w-]+$/.test(`${value}`)) yield `${value}`
}

/** A few of each kind, such as "VL-553471". */
function samplesOf(ids: Iterable<string>): string[] {
  const counts = new Map<string, number>()
  return [...new Set(ids)].filter((id) => {
    const kind = id.replace(/[\da-f]{16}$/, '').replace(/[-\d].*/, '')
    counts.set(kind, (counts.get(kind) ?? 0) + 1)
    return counts.get(kind)! <= 4
  })
}

/** For some 30,000 requests on a busy machine. */
const patience = { timeout: 300_000 }

test("nobody reads or changes what is another customer's, though its id is known", patience, async () => {
  const { backend, signIn, ...client } = openTestClient()
  // Only files are answered with anything but JSON.
  const call: typeof client.call = (...request) =>
    client.call(...request).catch(() => ({ status: 200, success: true, data: {}, meta: {} }))
  const calls = new Set(
    backend.routes
      .filter(({ method, path }) => method !== 'ALL' && path.startsWith('/api/v1/'))
      .map(({ method, path }) => `${method} ${path.replace('/api/v1', '')}`),
  )
  const lists = [...calls].filter((name) => /^GET [^:]+$/.test(name)).map((name) => name.slice(4))
  const ofOne = [...calls]
    .filter((name) => /^[^:]+:\w+[^:]*$/.test(name) && !open.test(name))
    .map((name) => ({
      name,
      method: name.split(' ')[0]!,
      pathOf: (id: string) => name.replace(/^\w+ /, '').replace(/:\w+/, id),
    }))

  const owners = [await signIn(sampleMobile), await signIn(sampleSellerMobile)].map((tokens) => tokens.access_token)
  const stranger = (await signIn('09351112233')).access_token
  const readable = new Set<string>()
  /** By place, such as "/orders/": the ids that its list or its owner's reading knows. Elsewhere all are tried. */
  const known = new Map<string, string[]>()
  const note = (place: string, ...ids: string[]) => known.set(place, [...(known.get(place) ?? []), ...ids])
  const placeOf = (name: string) => name.replace(/^\w+ /, '').replace(/:.*/, '')
  const listed: string[] = []
  const within: string[] = []
  for (const token of owners) {
    for (const path of lists) {
      const ids = [...idsIn((await call('GET', path, { token })).data)]
      listed.push(...ids)
      if (ids.length > 0) note(`${path}/`, ...ids)
    }
  }
  for (const { name, method, pathOf } of ofOne) {
    // To make sound and pictures for their owner takes long, and tells nothing about strangers.
    if (method !== 'GET' || name.endsWith('/file')) continue
    for (const id of samplesOf(known.get(placeOf(name)) ?? listed)) {
      for (const token of owners) {
        const { success, data } = await call('GET', pathOf(id), { token })
        if (success) {
          readable.add(name)
          note(placeOf(name), id)
        }
        within.push(...idsIn(data))
      }
    }
  }

  const leaks = new Set<string>()
  for (const { name, method, pathOf } of ofOne) {
    const ids = samplesOf(known.get(placeOf(name)) ?? [...within, ...listed])
    for (const token of [stranger, undefined]) {
      for (const id of ids) {
        const sent = method === 'GET' ? {} : { key: crypto.randomUUID(), body: {} }
        const { success, status } = await call(method, pathOf(id), { token, ...sent })
        if (success) leaks.add(name)
        // Whoever has to sign in first is told so before anybody looks at the id.
        if (status === 401) break
      }
    }
  }
  expect([...leaks]).toEqual([])
  // Otherwise the ids were none.
  expect(readable.size).toBeGreaterThan(12)
  backend.stop()
})
