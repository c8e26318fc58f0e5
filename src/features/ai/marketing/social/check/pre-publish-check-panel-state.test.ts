/*
 * Drives the panel state with checks that are answered by hand, to show that a mended notice goes
 * at once and that late answers are ignored.
 */
import { expect, test } from 'vitest'
import { PrePublishCheck } from './pre-publish-check.ts'
import { PrePublishCheckPanelState } from './pre-publish-check-panel-state.ts'

const checkOf = (...keys: string[]) => PrePublishCheck.fromJson({ notices: keys.map((key) => ({ key })) })

test('nobody waits for a changed text to be read before the next thing is mended; the last reading counts', async () => {
  // One resolver for each load, in the order started: 0 for opening, 1 and 2 after the fixes.
  const readings: ((check: PrePublishCheck) => void)[] = []
  const panel = new PrePublishCheckPanelState(() => new Promise((resolve) => readings.push(resolve)))
  const keys = () => panel.state.check?.notices.map(({ key }) => key)
  panel.open()
  readings[0]!(checkOf('claim', 'phone', 'contest'))
  await expect.poll(keys).toHaveLength(3)
  const [claim, phone] = panel.state.check!.notices
  void panel.noticeAction(claim!, 'fix', async () => 'mended')
  await expect.poll(keys).toEqual(['phone', 'contest'])
  void panel.noticeAction(phone!, 'fix', async () => 'mended')
  await expect.poll(keys).toEqual(['contest'])

  // Answered out of order: the older reading still lists two notices and must not bring them back.
  readings[2]!(checkOf())
  readings[1]!(checkOf('phone', 'contest'))
  await expect.poll(() => panel.state.isChecking).toBe(false)
  expect(keys()).toEqual([])
})
