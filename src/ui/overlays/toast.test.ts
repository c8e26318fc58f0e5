import { beforeEach, expect, test, vi } from 'vitest'
import { toastQueue } from '#core/toast-queue.ts'
import { showSuccessToast, showToast } from './toast.ts'

vi.useFakeTimers()
const shown = () => toastQueue.current && [toastQueue.current.message, toastQueue.current.isLeaving]
/** What the view does when the notice has moved out. */
const moveOut = () => toastQueue.remove(toastQueue.current!.id)

beforeEach(() => {
  const stop = toastQueue.subscribe(() => {})
  return () => {
    while (toastQueue.current) moveOut()
    stop()
  }
})

test('the shown notice leaves for a new one, which then has its full time', () => {
  showToast('first', 'danger')
  vi.advanceTimersByTime(1000)
  showSuccessToast('', 'second')
  expect(shown()).toEqual(['first', true])
  vi.advanceTimersByTime(60_000)
  moveOut()
  vi.advanceTimersByTime(2999)
  expect(shown()).toEqual(['second', false])
  vi.advanceTimersByTime(1)
  expect(shown()).toEqual(['second', true])
  moveOut()
  expect(shown()).toBeUndefined()
})

test('a danger notice stays longer', () => {
  showToast('failed', 'danger')
  vi.advanceTimersByTime(4999)
  expect(shown()).toEqual(['failed', false])
  vi.advanceTimersByTime(1)
  expect(shown()).toEqual(['failed', true])
})

test('several sentences stay until they can be read', () => {
  showToast('جمله '.repeat(30))
  vi.advanceTimersByTime(8000)
  expect(toastQueue.current?.isLeaving).toBe(false)
  vi.advanceTimersByTime(4000)
  expect(toastQueue.current?.isLeaving).toBe(true)
})

test('many calls that fail at once do not say it one after the other', () => {
  for (let call = 0; call < 5; call++) showToast('offline', 'danger')
  moveOut()
  expect(shown()).toEqual(['offline', false])
  moveOut()
  expect(shown()).toBeUndefined()
})
