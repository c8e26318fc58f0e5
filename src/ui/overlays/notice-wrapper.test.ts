import { expect, test } from 'vitest'
import { ApiException } from '#core/api/api-exception.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { NoticeWrapper, runActionWithNotice } from './notice-wrapper.ts'

toastQueue.subscribe(() => {})
function notices() {
  const shown: string[] = []
  while (toastQueue.current) {
    shown.push(`${toastQueue.current.tone}: ${toastQueue.current.message}`)
    toastQueue.remove(toastQueue.current.id)
  }
  return shown
}
const refuse = async () => {
  throw new ApiException('CONFLICT', 'این کار قبلا انجام شده.')
}

test('a failure is told once and ends as "not done"', async () => {
  expect(await runActionWithNotice(refuse, 'ثبت شد.')).toBe(false)
  expect(notices()).toEqual(['danger: این کار قبلا انجام شده.'])
})

test.each([
  [{}, []],
  [{ success: 'ثبت شد.' }, ['success: ثبت شد.']],
  [{ success: 'ثبت شد.', successOf: () => null }, ['success: ثبت شد.']],
  [{ success: 'ثبت شد.', successOf: (count: number) => `${count} مورد` }, ['success: 7 مورد']],
])('a success with %j tells %j', async (options, told) => {
  expect(await NoticeWrapper.run(async () => 7, options)).toBe(7)
  expect(notices()).toEqual(told)
})
