import { expect, test } from 'vitest'
import { endSessionWith } from '../helpers/end-session-with.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const mobile = '09351112233'
const text = 'سلام، ۲ روز است که منتظر پاسخ شما هستم.'

test.each([
  ['message', { path: '/ai/chat/new', field: 'ai-chat-input', send: 'ai-chat-main', call: '/ai/chat' }],
  [
    'ticket',
    { path: '/support/new?order=ORD-1', field: 'ticket-body', send: 'ticket-submit', call: '/support/tickets' },
  ],
  [
    'quiz',
    {
      path: '/ai/tools/quiz-generator',
      field: 'quiz-topic',
      send: 'quiz-submit',
      call: '/ai/tools/quiz_generator/runs',
    },
  ],
  [
    'letter',
    {
      path: '/ai/tools/letter-writer',
      field: 'communication-instruction',
      send: 'communication-submit',
      call: '/ai/tools/letter_writer/runs',
    },
  ],
])('a half-written %s outlives a restart and an ended session, and only its writer finds it', async (_, place) => {
  const { page, backend, address } = await openApp({ path: place.path, signedIn: mobile })
  const field = page.getByTestId(place.field)
  const notice = page.getByText('از این دستگاه خارج شده‌اید')
  const restart = () => page.goto(`${address}/login?redirect=${encodeURIComponent(place.path)}`)
  await field.fill(text)
  await page.reload()
  await expect.poll(() => field.inputValue()).toBe(text)

  endSessionWith(backend, place.call)
  await page.getByTestId(place.send).click()
  await notice.waitFor()
  await restart()
  await signInByHand(page, backend, mobile)
  await expect.poll(() => field.inputValue()).toBe(text)

  backend.accounts.endSessions(() => true)
  await restart()
  await notice.waitFor()
  await signInByHand(page, backend, '09121112233')
  await field.waitFor()
  await expect.poll(() => field.inputValue()).toBe('')
})
