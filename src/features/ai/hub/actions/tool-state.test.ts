import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import { ToolActions } from './tool-actions.ts'
import { ToolState } from './tool-state.ts'

const server = new FakeServer()
  .on('POST /ai/tools/poet/runs', answerWith({ run: { run_id: 'r1' } }))
  .on('GET /ai/tools/runs/r1', answerWith({ run: { run_id: 'r1' } }))

class Poet extends ToolState<{ readonly topic: string }> {
  readonly actions: ToolActions

  constructor(container = testContainer(server)) {
    super(container, AiToolDefinition.fromJson({ slug: 'poet' }), { topic: '' })
    this.keepForm(({ topic }) => ({ topic }))
    this.actions = new ToolActions(container, 'poet', { ending: (_, action) => action === 'write' && this.endForm() })
    this.open()
  }

  type(topic: string) {
    this.update({ topic })
  }

  write(topic: string) {
    this.type(topic)
    return this.actions.run('write', { topic }, '…')
  }
}

test('what a run was asked with is kept until its result shows, also when the same is asked once more', async () => {
  const poet = new Poet()
  const found = () => new Poet(poet.container).state.topic
  const first = poet.write('باران')
  expect(found()).toBe('باران')
  await first
  expect(found()).toBe('')

  await poet.actions.run('rhyme', {}, '…', { textId: 't1' })
  expect(found()).toBe('')
  const second = poet.write('باران')
  expect(found()).toBe('باران')
  await second
  expect(found()).toBe('')
})

test('what is typed while the run goes on stays', async () => {
  const poet = new Poet()
  const running = poet.write('باران')
  poet.write('برف')
  await running
  expect(new Poet(poet.container).state.topic).toBe('برف')
})

test('what was typed stays when a link opens an earlier run', async () => {
  const poet = new Poet()
  poet.type('برف')
  await new Poet(poet.container).actions.resume('write', 'r1', '…')
  expect(new Poet(poet.container).state.topic).toBe('برف')
})

test.each([
  ['باران', ''],
  ['برف', 'برف'],
])(
  '"%s" stands there when the page is left during a run on "باران"; once that is over "%s" is kept',
  async (typed, kept) => {
    server.on('POST /ai/tools/poet/runs', answerWith({ run: { run_id: 'r1', status: 'running' } }))
    const poet = new Poet()
    const running = poet.write('باران')
    poet.write(typed)
    await vi.waitFor(() => expect(poet.actions.state.run).toBeDefined())
    poet.close()
    await running
    const next = new Poet(poet.container)
    await next.actions.resumeLast({})
    expect(new Poet(poet.container).state.topic).toBe(kept)
  },
)
