import { expect, test } from 'vitest'
import { NumberActivation } from './number-activation.ts'

const read = (activation: object, view: object = {}) => NumberActivation.fromJson({ ...view, activation })

test("the time left is the server's, however wrong the phone's clock is", () => {
  const server_time = new Date(Date.now() + 10 * 60_000).toISOString()
  const expires_at = new Date(Date.now() + 25 * 60_000).toISOString()
  const minutesLeft = (json: object) => Math.round((read(json).endsAt!.getTime() - Date.now()) / 60_000)
  expect(minutesLeft({ server_time, expires_at })).toBe(15)
  expect(minutesLeft({ expires_at })).toBe(25)
  expect(read({ server_time, expires_at: 'soon' }).endsAt).toBeNull()
})

test.each([
  ['+447700900123', '44', '7700900123'],
  ['+447700900123', '+44', '7700900123'],
  ['+44', '+44', null],
  ['+447700900123', '+1', null],
  ['+447700900123', ' ', null],
  [null, '+44', null],
])('%s with the dial code %s is locally %s', (phone_number, dial_code, local) => {
  expect(NumberActivation.localNumber(read({ phone_number, dial_code }))).toBe(local)
})

const sms = { messages: [{ code: '1' }] }

test.each<[string, object, object]>([
  ['warning', { status: 'completed' }, { withheld: true }],
  ['warning', { awaiting_payment: true, issuance_failed: true }, {}],
  ['danger', { issuance_failed: true, is_cancelled: true }, {}],
  ['danger', { status: 'failed', is_expired: true }, {}],
  ['warning', { is_cancelling: true, phone_number: '+1' }, {}],
  ['neutral', { is_expired: true }, sms],
  ['info', { status: 'preparing' }, {}],
  ['accent', { phone_number: '+1' }, {}],
  ['success', { phone_number: '+1' }, sms],
  ['success', { status: 'completed' }, {}],
])('the tone is %s for %j, %j', (tone, activation, view) => {
  expect(NumberActivation.statusTone(read(activation, view))).toBe(tone)
})

test('half-empty answers are read, ids as texts are not', () => {
  const view = { messages: ['junk', { id: 7, code: ' ', text: 'Hello' }], refund: { state: 'settled', amount: 4120 } }
  const { sms, refund, ...rest } = read({ id: 9, service: '  ', amount: '' }, view)
  expect(rest).toMatchObject({ id: '9', service: null, amount: null, isTerminal: false, pollAfterSeconds: null })
  expect(sms).toMatchObject([{ id: '7', code: null, text: 'Hello' }])
  expect(refund).toMatchObject({ amount: { formatted: '4120' } })
  expect(() => read({ service_id: '12' })).toThrow('service_id')
})
