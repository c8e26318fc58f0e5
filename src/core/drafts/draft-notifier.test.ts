/*
 * Shows what `DraftNotifier` keeps of a page, for whom and for how long, by means of a small page
 * state made for these tests. A new `LetterState` in the same container stands for opening the
 * page again, and a new container over the same preferences for a restart of the application. Most
 * tests change one page, sign somebody in or out, and then look at what the next page begins with.
 */
import { beforeEach, expect, test } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { authStateProvider, tokenStoreProvider } from '#core/api/providers.ts'
import { TokenSet } from '#core/api/session/token-set.ts'
import type { Container } from '#core/state/container.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { MemoryPreferences } from '#platform/preferences.ts'
import { DraftNotifier } from './draft-notifier.ts'

toastQueue.subscribe(() => {})

/**
 * Has a member for each kind that a draft must cope with: a text, a list of files, a record around
 * a file, a map, and with `isOpen` something that is not to be kept.
 */
interface Letter {
  readonly text: string
  readonly photos: readonly File[]
  readonly voice: { readonly file: File; readonly seconds: number } | null
  readonly options: ReadonlyMap<string, string>
  readonly isOpen: boolean
}

/**
 * Gives the tests plain handles on what `DraftNotifier` offers to its subclasses.
 */
class LetterState extends DraftNotifier<Letter> {
  constructor(container: Container, startedWith?: string) {
    super(container, { text: startedWith ?? '', photos: [], voice: null, options: new Map(), isOpen: false })
    // The function picks what is kept, here all but `isOpen`. `startedWith` is passed on besides
    // filling the text, since a shared text has a draft of its own, apart from that of a page
    // begun empty.
    this.keepDraft('letter', ({ isOpen, ...typed }) => typed, { startedWith })
  }

  set(change: Partial<Letter>) {
    this.update(change)
  }

  offer(options: Letter['options']) {
    // Marks the change as one the user hasn't made, so the page still counts as untouched; `set`
    // is for typing.
    this.changeUntyped(() => this.update({ options }))
  }

  hold() {
    this.holdDraft()
  }

  end(sent?: Letter) {
    // Given the state that was sent, it ends the draft only if nothing has changed since; without
    // one it ends whatever is there.
    this.endDraft(sent)
  }
}

let preferences: MemoryPreferences
let container: Container
beforeEach(() => {
  preferences = new MemoryPreferences()
  container = testContainer(undefined, { preferences })
})
/**
 * Makes one more page and reads it at once: a draft is taken up in the constructor, before
 * anything opens the page.
 */
const textAgain = (startedWith?: string) => new LetterState(container, startedWith).state.text

test('a page begins with what was typed there before, and with nothing else', () => {
  const options = new Map([['tone', 'warm']])
  new LetterState(container).set({ text: 'Dear', options, isOpen: true })
  // Only the preferences are shared with the first page, so the text and the map come back from
  // their written form; `isOpen` is false again because it was never written.
  const { state } = new LetterState(testContainer(undefined, { preferences }))
  expect(state).toEqual({ text: 'Dear', photos: [], voice: null, options, isOpen: false })
})

test('photos stay with their text until they are sent or the application ends, and only for who has taken them', async () => {
  const auth = container.read(authStateProvider.notifier)
  const photosAgain = () => new LetterState(container).state.photos.map(({ name }) => name)
  const photos = ['front.jpg', 'back.jpg'].map((name) => new File([name], name))
  new LetterState(container).set({ text: 'Broken', photos })
  // The letter was begun by a guest, and signing in hands it over to the user with its photos.
  await auth.markSignedIn('sara')
  expect(photosAgain()).toEqual(['front.jpg', 'back.jpg'])
  await auth.signOutLocally()
  // Signing out locally hides the photos from the next guest without deleting them, as the second
  // sign-in shows.
  expect(photosAgain()).toEqual([])
  await auth.markSignedIn('sara')
  expect(photosAgain()).toEqual(['front.jpg', 'back.jpg'])
  // JSON can hold a file's name, size and date but not its content, so the text outlives a restart
  // and the photos don't.
  const restarted = testContainer(undefined, { preferences })
  await restarted.read(authStateProvider.notifier).markSignedIn('sara')
  // Two pages are opened in turn. The first queues the notice and the second adds none, so the
  // queue has one entry both times.
  const notices = [1, 2].map(() => {
    const page = new LetterState(restarted)
    page.open()
    expect(page.state).toMatchObject({ text: 'Broken', photos: [] })
    page.close()
    return toastQueue.state.length
  })
  expect(notices, 'told once that they are gone').toEqual([1, 1])

  const page = new LetterState(container)
  const sent = page.state
  // Changed after `sent` was taken, so ending with `sent` must leave the draft with its remaining
  // photo.
  page.set({ photos: photos.slice(1) })
  page.end(sent)
  expect(photosAgain()).toEqual(['back.jpg'])
  page.end()
  expect([textAgain(), photosAgain()]).toEqual(['', []])
})

test('a recording is there again with its length; a restart ends it, and shows the text that it stood before', async () => {
  const signIn = (on: Container) => on.read(authStateProvider.notifier).markSignedIn('sara')
  await signIn(container)
  new LetterState(container).set({ text: 'half a letter' })
  await container.read(authStateProvider.notifier).signOutLocally()
  const voice = { file: new File(['a'], 'a.m4a'), seconds: 7 }
  // Recorded by a guest, this draft goes before the user's older text after the sign-in, which is
  // why the text is empty then.
  new LetterState(container).set({ voice })
  await signIn(container)
  expect(new LetterState(container).state).toMatchObject({ text: '', voice })
  const restarted = testContainer(undefined, { preferences })
  await signIn(restarted)
  // With its file gone the whole recording is dropped, its seconds included. Nothing is left of
  // that draft, and the older text comes forward.
  expect(new LetterState(restarted).state).toMatchObject({ text: 'half a letter', voice: null })
})

test('a page that is emptied or closed takes away nothing that was typed since where its place is open once more', () => {
  const beneath = new LetterState(container)
  beneath.set({ text: 'first' })
  const above = new LetterState(container)
  above.set({ text: 'second' })
  // This page wrote 'first', but the stored draft is 'second' by now, so emptying the page beneath
  // must not remove it. Only the page that wrote last can do that, as `above` does at the end.
  beneath.set({ text: '' })
  expect(textAgain()).toBe('second')
  // A late answer, such as to an upload, changes a page that is closed.
  beneath.set({ text: 'first', voice: null })
  expect(textAgain()).toBe('second')
  above.set({ text: '' })
  expect(textAgain()).toBe('')
})

test('a draft of another version of the application leaves out what no longer fits', () => {
  // `as never` gets values of the wrong kind past the compiler, as an older version might have
  // stored them. A list where a text belongs, or a text where a map belongs, gives way to the
  // page's own start.
  new LetterState(container).set({ text: ['Dear'] as never, options: 'warm' as never })
  expect(new LetterState(container).state).toMatchObject({ text: '', options: new Map() })
})

test('a shared text comes before an older draft, its own draft before the shared text, and none gets lost', () => {
  new LetterState(container).set({ text: 'older' })
  const shared = new LetterState(container, 'shared')
  // Touches only what isn't kept, so the shared text doesn't become a draft and the older one is
  // still found.
  shared.set({ isOpen: true })
  expect([shared.state.text, textAgain()]).toEqual(['shared', 'older'])
  shared.set({ text: 'changed' })
  // The text 'shared' finds the draft that grew out of it, 'another' has none and stands as it is,
  // and a page without a shared text takes the newest. `map` also passes an index, which
  // `textAgain` ignores.
  expect(['shared', 'another', undefined].map(textAgain)).toEqual(['changed', 'another', 'changed'])
  shared.end()
  expect(textAgain()).toBe('older')
  // Emptying a shared text ends only what came of it and leaves the older draft in place.
  new LetterState(container, 'another').set({ text: '' })
  expect(textAgain()).toBe('older')
})

test('a shared text that nobody has changed is kept while it is being sent', () => {
  const page = new LetterState(container, 'shared')
  // An unchanged shared text is not stored by itself; holding it keeps it findable while it is on
  // its way.
  page.hold()
  expect(textAgain()).toBe('shared')
  page.end()
  expect(textAgain()).toBe('')
})

test('what was sent is over, what was typed since is not', () => {
  const page = new LetterState(container)
  page.set({ text: 'first' })
  // Remains as it was when the page changes, since an update puts a new state in place of the old
  // one.
  const sent = page.state
  page.set({ text: 'first and second' })
  page.end(sent)
  expect(textAgain()).toBe('first and second')
  page.end()
  expect(textAgain()).toBe('')
  new LetterState(container, 'shared').set({ text: 'third' })
  // Opened without the shared text, this page still takes over its draft, and ending it here ends
  // it for good.
  const foundAgain = new LetterState(container)
  expect(foundAgain.state.text).toBe('third')
  foundAgain.end()
  expect(textAgain()).toBe('')
})

// Typing nothing leaves room for the user's earlier text, while a guest's 'new' is not overwritten
// by it.
test.each([
  { typed: '', found: 'half a letter' },
  { typed: 'new', found: 'new' },
])('a page that stays open while its user signs in again then says "$found"', async ({ typed, found }) => {
  const auth = container.read(authStateProvider.notifier)
  await auth.markSignedIn('sara')
  new LetterState(container).set({ text: 'half a letter' })
  await auth.signOutLocally()
  const page = new LetterState(container)
  page.open()
  page.set({ text: typed })
  expect(page.state.text).toBe(typed)
  await auth.markSignedIn('sara')
  expect(page.state.text).toBe(found)
})

test('what changes by itself in an untouched page takes the place of no text', async () => {
  const auth = container.read(authStateProvider.notifier)
  await auth.markSignedIn('sara')
  new LetterState(container).set({ text: 'half a letter' })
  await auth.signOutLocally()
  const page = new LetterState(container)
  page.open()
  // The options change without the user, so the sign-in may still bring the earlier text into the
  // page.
  page.offer(new Map([['length', 'short']]))
  await auth.markSignedIn('sara')
  expect([page.state.text, textAgain()]).toEqual(['half a letter', 'half a letter'])
})

test.each([
  ['page that stays open', true],
  ['page that is opened again', false],
])(
  'what a guest types goes before the same user’s earlier text, which is there again later: %s',
  async (_, staysOpen) => {
    const auth = container.read(authStateProvider.notifier)
    await auth.markSignedIn('sara')
    new LetterState(container).set({ text: 'a long letter' })
    await auth.signOutLocally()
    let page = new LetterState(container)
    page.open()
    page.set({ text: 'hi' })
    await auth.markSignedIn('sara')
    // Whether the guest's page stays or a new one takes its place, both must go on from 'hi'.
    if (!staysOpen) page = new LetterState(container)
    page.set({ text: `${page.state.text} there` })
    expect([page.state.text, textAgain()]).toEqual(['hi there', 'hi there'])
    // Ends only the newer letter; the earlier one was kept beneath it and is found again.
    page.end()
    expect(textAgain()).toBe('a long letter')
  },
)

test.each([
  ['ends the session', answerWith({})],
  ['says that it was over', refuseWith('SESSION_REVOKED', 401)],
])('who signs out leaves nothing behind, also when the server %s', async (_, answer) => {
  container = testContainer(new FakeServer().on('POST /auth/logout', answer))
  const auth = container.read(authStateProvider.notifier)
  const signIn = async () => {
    // A session needs tokens besides the signed-in user; these last another ten minutes.
    await container.read(tokenStoreProvider).write(new TokenSet('a', 'r', new Date(Date.now() + 600_000)))
    await auth.markSignedIn('sara')
  }
  await signIn()
  new LetterState(container).set({ text: 'half a letter' })
  // Unlike `signOutLocally` in the tests above, this deletes the drafts. Signing in as the same
  // user afterwards shows that they are gone and not merely hidden.
  await auth.signOut()
  await signIn()
  expect(textAgain()).toBe('')
})
