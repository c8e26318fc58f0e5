import { expect, test, vi } from 'vitest'
import { ApiException } from '#core/api/api-exception.ts'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { ToolActions } from '../actions/tool-actions.ts'
import { deleteKept } from './delete-kept.ts'

const gone = async () => {}
const lost = () => Promise.reject(new ApiException('NETWORK', ''))

test.each([
  ['another text is deleted', 'other', gone, 'followed'],
  ['its own text is deleted', 'letter', gone, undefined],
  ['nobody knows whether its own text was deleted', 'letter', lost, 'followed'],
])('a paid run is followed no longer only when its text is gone: %s', async (_, id, call, expected) => {
  const run = { run_id: 'r1', status: 'running' }
  const server = new FakeServer()
    .on('POST /ai/tools/letter_writer/runs', answerWith({ run }))
    .on('GET /ai/tools/runs/r1', answerWith({ run }))
  const actions = new ToolActions(testContainer(server), 'letter_writer')
  actions.open()
  void actions.run('followed', {}, '…', { textId: 'letter' })
  await vi.waitFor(() => expect(actions.state.run).toBeDefined())
  await deleteKept(actions, { id, call })
  expect([actions.state.action, actions.isRunUnseen]).toEqual([expected, expected !== undefined])
  actions.close()
})
