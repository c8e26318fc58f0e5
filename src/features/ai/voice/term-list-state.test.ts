/*
 * Drives a `TermListState` with fake callbacks to check when a save settles, what it sends and
 * when its word is free again. `reload` hangs until the test calls `showList`, which keeps a word
 * in `changing` for as long as a case needs.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { ApiException } from '#core/api/api-exception.ts'
import { testContainer } from '#core/api/fake-server.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { TermListState } from './term-list-state.ts'

afterEach(() => toastQueue.hide())

test('a form closes once its word is stored, and the word takes no taps until the list shows it as it is', async () => {
  let showList = () => {}
  const save = vi.fn(async (..._: unknown[]) => {})
  const reload = vi.fn(() => new Promise<void>((resolve) => (showList = resolve)))
  const isStored = vi.fn(async () => false)
  // On another phone the word was switched off.
  const read = async () => ({ term: 'ب', enabled: false })
  const options = { reload, read, save, isStored, remove: save, addedText: 'اضافه شد.' }
  const state = new TermListState(testContainer(), options)
  state.open()
  // Only `term` differs from `before`, so `enabled` is sent as `read` returned it, not as the form
  // had it.
  expect(await state.save({ term: 'الف', enabled: true }, 't1', { term: 'ب', enabled: true })).toBe(true)
  expect(save).toHaveBeenCalledWith({ term: 'الف', enabled: false }, 't1')
  void state.change('t1', { enabled: false })
  expect([save.mock.calls.length, [...state.state.changing]]).toEqual([1, ['t1']])
  showList()
  await vi.waitFor(() => expect(state.state.changing.size).toBe(0))

  save.mockRejectedValue(new ApiException('VALIDATION_FAILED', 'تکراری است.'))
  expect(await state.save({ term: 'الف' })).toBe(false)
  expect(reload).toHaveBeenCalledTimes(2)

  showList()
  await vi.waitFor(() => expect(state.state.changing.size).toBe(0))
  // The first answer was lost, and the second attempt is told that the word is there.
  isStored.mockResolvedValue(true)
  // `save` still rejects here; `isStored` answering true is what turns the refusal into a success.
  expect(await state.save({ term: 'الف' })).toBe(true)
})
