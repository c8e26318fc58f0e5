/*
 * Checks which text a failed reinstall ends with: a warning to look before repeating when no
 * answer came, the server's own words when it refused.
 */
import { expect, test } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import { runServerAction } from './run-server-action.ts'

const lost = () => Promise.reject(new TransportFailure('TIMEOUT'))

test.each([
  ['whose answer is lost may be over already', lost, /پیش از تکرار/],
  ['that was refused says why', refuseWith('RATE_LIMITED', 429, { message: 'کمی صبر کنید.' }), /^کمی صبر کنید\.$/],
])('a reinstall %s', async (_, answer, message) => {
  // The server reports no open operation, so the action can't pass for begun and the failure
  // reaches the caller.
  const server = new FakeServer()
    .on('POST /vps/services/s1/actions', answer)
    .on('GET /vps/services/s1', answerWith({ service: { id: 's1', has_open_operation: false } }))
  const request = { serviceId: 's1', action: 'reinstall', confirm: true }
  await expect(runServerAction(testContainer(server), request, () => true)).rejects.toMatchObject({
    message: expect.stringMatching(message),
  })
})
