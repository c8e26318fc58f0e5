/*
 * Runs one story against each page state in `pages`: a guest chooses a file, signs in, signs out
 * and comes back, has a run refused and then gets one through. Every visit builds a new page state
 * on the same container, so whatever it finds has outlived the page before it. A fake server and a
 * mocked picker take the place of network and file dialog, and fake timers move the waiting. The
 * visits build on one another, so their order matters.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { filesIn } from '#core/drafts/draft-json.ts'
import type { Container } from '#core/state/container.ts'
import { pickers } from '#platform/pickers.ts'
import { GenericAiToolScreenState } from './hub/generic/generic-ai-tool-screen-state.ts'
import { AiToolDefinition } from './hub/tools/ai-tool-definition.ts'
import { FlashcardMakerState } from './learning/flashcards/flashcard-maker-state.ts'
import { QuizGeneratorState } from './learning/quiz/quiz-generator-state.ts'
import { PresentationBuilderState } from './presentations/presentation-builder-state.ts'
import { TranslatorState } from './voice/translator/translator-state.ts'
import { ResearchWriterScreenState } from './writing/documents/research-writer-screen-state.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  // Puts back the real `pickers.files`, which the test spies on and which is shared by all its
  // rounds.
  vi.restoreAllMocks()
  vi.useRealTimers()
})

/**
 * One section serves both `education` and `flashcards` below. Only pdf is listed, which makes the
 * later `b.exe` a choice that must not be taken.
 */
const reading = { sources: [{ key: 'document' }], features: { document: true }, files: { types: ['pdf'] } }
const tool = AiToolDefinition.fromJson({
  slug: 'reader',
  files: { types: ['pdf'] },
  input_types: [{ key: 'file' }],
  education: reading,
  flashcards: reading,
})

const ready = { status: 'completed', version: 1 }
const run = {
  run_id: 'r1',
  status: 'completed',
  output: 'متن',
  result: {
    quiz: { ...ready, id: 'q1' },
    deck: { id: 'c1' },
    presentation: { ...ready, id: 'p1', slides: [{ id: 's1' }] },
    document: { ...ready, id: 'w1', content: { sections: [{ id: 's1' }] } },
  },
}
/**
 * The blank line at the end closes the event; without it a reader of the event stream would not
 * hand the event on.
 */
const streamed = {
  status: 200,
  headers: { 'Content-Type': 'text/event-stream' },
  body: `event: done\ndata: ${JSON.stringify(run)}\n\n`,
}

const pages = {
  'any tool': (container: Container) => {
    const state = new GenericAiToolScreenState(container, tool, {})
    return { state, pick: () => state.file.pick(), start: () => state.runTool() }
  },
  quizzes: (container: Container) => {
    const state = new QuizGeneratorState(container, tool, { questionIds: [] })
    return { state, pick: () => state.file.pick(), start: () => state.generate() }
  },
  flashcards: (container: Container) => {
    const state = new FlashcardMakerState(container, tool, { questionIds: [] })
    return { state, pick: () => state.file.pick(), start: () => state.generate() }
  },
  translator: (container: Container) => {
    const state = new TranslatorState(container, tool, { startsAtOnce: false })
    return { state, pick: () => state.file.pick(), start: () => state.translate() }
  },
  presentations: (container: Container) => {
    const state = new PresentationBuilderState(container, tool, {})
    return { state, pick: () => state.file.pick(), start: () => state.startFromSource('quick') }
  },
  articles: (container: Container) => {
    const state = new ResearchWriterScreenState(container, tool, {})
    return { state, pick: () => state.files.pickSourceFiles(), start: () => state.startFromSources('quick') }
  },
}

test.each(Object.entries(pages))(
  '%s: a chosen file stays until something was made of it, for its user alone, and is sent once',
  async (name, create) => {
    const [runs, uploads] = ['POST /ai/tools/reader/runs', 'POST /ai/documents']
    // Uploads succeed from the start, while runs are refused for lack of credits until their
    // answer is replaced further down.
    const server = new FakeServer()
      .on(uploads, answerWith({ document: { id: 'd1', status: 'ready' } }))
      .on(runs, refuseWith('X', 402, { meta: { tool_code: 'insufficient_credits' } }))
    const container = testContainer(server)
    const auth = container.read(authStateProvider.notifier)
    // Takes work that is already under way: the clock has to move before the await, or work that
    // waits for a fake timer would never end.
    const during = async (work: Promise<unknown>) => {
      await vi.advanceTimersByTimeAsync(100)
      await work
    }
    /** Opens the page anew, and leaves it again. */
    const visit = async (act: (page: ReturnType<typeof create>) => Promise<unknown> = async () => {}) => {
      const page = create(container)
      page.state.open()
      // Read before `act`, so a visit reports what earlier visits left behind and not what it does
      // itself.
      const found = filesIn(page.state.state).map(({ name }) => name)
      await during(act(page))
      page.state.close()
      return found
    }

    const choose = vi.spyOn(pickers, 'files').mockResolvedValue([new File(['a'], 'a.pdf')])
    await visit(({ pick }) => pick())
    await auth.markSignedIn('sara')
    // A second choice of a type that is not listed: `a.pdf`, chosen as a guest, must survive both
    // the sign-in and this.
    choose.mockResolvedValue([new File(['b'], 'b.exe')])
    await visit(({ pick }) => pick())
    await auth.signOutLocally()
    expect(await visit(), 'for somebody else').toEqual([])
    await auth.markSignedIn('sara')

    const sentBefore = server.received(uploads).length
    expect(await visit(({ start }) => start())).toEqual(['a.pdf'])
    server.on(runs, name === 'any tool' ? streamed : answerWith({ run }))
    // The names were read on opening, so they show that the refused start kept the file. The start
    // of this visit then succeeds.
    expect(await visit(({ start }) => start()), 'while credits are bought').toEqual(['a.pdf'])
    // Two starts but one upload: the second run has to name the document `d1` that is already on
    // the server.
    expect(server.received(uploads).length - sentBefore).toBe(1)
    expect(JSON.stringify(server.received(runs).at(-1)?.body)).toContain('"d1"')
    expect(await visit(), 'once something was made of it').toEqual([])
  },
)
