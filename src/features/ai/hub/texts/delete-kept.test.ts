import { expect, test, vi } from 'vitest'
import { ApiException } from '#core/api/api-exception.ts'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { ToolActions } from '../actions/tool-actions.ts'
import { deleteKept } from './delete-kept.ts'

const gone = async () => {}
const lost = () => Promise.reject(new ApiException('NETWORK', ''))

test.each([
  ['another text is deleted', 'other', gone, { isFollowed: true, isLeft: false }],
  ['its own text is deleted', 'letter', gone, { isFollowed: false, isLeft: false }],
  ['nobody knows whether its own text was deleted', 'letter', lost, { isFollowed: true, isLeft: false }],
  ['its own text is deleted by whoever looks at another one', 'letter', gone, { isFollowed: false, isLeft: true }],
])('a paid run is forgotten only when its text is gone: %s', async (_, id, call, { isFollowed, isLeft }) => {
  const run = { run_id: 'r1', status: 'running' }
  const server = new FakeServer()
    .on('POST /ai/tools/letter_writer/runs', answerWith({ run }))
    .on('GET /ai/tools/runs/r1', answerWith({ run }))
  const actions = new ToolActions(testContainer(server), 'letter_writer')
  actions.open()
  void actions.run('followed', {}, '…', { textId: 'letter' })
  await vi.waitFor(() => expect(actions.state.run).toBeDefined())
  if (isLeft) actions.leaveRun()
  await deleteKept(actions, { id, call })
  expect([actions.state.action !== undefined, actions.isRunUnseen]).toEqual([isFollowed, isFollowed])
  actions.close()
})
