import { expect, test } from 'vitest'
import { ApiException } from '#core/api/api-exception.ts'
import { FakeServer, testContainer } from '#core/api/fake-server.ts'
import { crashReporterProvider } from '#core/api/providers.ts'

test('each error is reported once, ten at most, and cut to size', async () => {
  const server = new FakeServer()
  const reporter = testContainer(server).read(crashReporterProvider)
  const stack = 'at line\n'.repeat(200)
  await reporter.report('x'.repeat(5000), { stack, isFatal: true })
  await reporter.report('x'.repeat(5000))
  for (let n = 0; n < 12; n++) await reporter.report(new Error(`fault ${n}`))
  expect(server.requests).toHaveLength(10)
  const { kind, message, stack: sent } = server.requests[0]!.body as Record<string, string>
  expect([kind, message!.length, sent!.split('\n').length]).toEqual(['crash', 1900, 60])
})

test('the same failed call counts once, whatever its request id', async () => {
  const server = new FakeServer()
  const reporter = testContainer(server).read(crashReporterProvider)
  for (const requestId of ['a', 'b'])
    await reporter.report(new ApiException('SERVER_ERROR', '', { status: 500, requestId }))
  expect(server.requests).toHaveLength(1)
})

test('what the server told the user about a refusal stays on the phone', async () => {
  const server = new FakeServer()
  await testContainer(server).read(crashReporterProvider).report(new ApiException('RESTRICTED', 'Sara may not sell'))
  const { message, stack } = server.requests[0]!.body as Record<string, string>
  expect(message).toBe('ApiException(RESTRICTED, null, null)')
  expect(stack).toContain('crash-reporter.test')
  expect(stack).not.toContain('Sara')
})
