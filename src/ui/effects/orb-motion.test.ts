import { expect, test } from 'vitest'
import { OrbMotion } from './orb-motion.ts'

test('glides from one mood to the next without starting its turn again', () => {
  const orb = new OrbMotion()
  orb.sync('listening', true)
  orb.step(3000)
  expect(orb).toMatchObject({ phase: 0.25, energy: expect.closeTo(0.8) })

  orb.sync('idle', true)
  expect(orb).toMatchObject({ phase: 0.25, energy: expect.closeTo(0.8) })
  orb.step(350)
  expect(orb.energy).toBeGreaterThan(0.1)
  expect(orb.energy).toBeLessThan(0.45)
  orb.step(350)
  expect(orb.energy).toBeCloseTo(0.1)
})

test.each([
  { situation: 'the call is over', mood: 'over', mayMove: true },
  { situation: 'nothing may move', mood: 'speaking', mayMove: false },
] as const)('stands still at once when $situation', ({ mood, mayMove }) => {
  const orb = new OrbMotion()
  orb.sync('speaking', true)
  orb.step(1200)
  orb.sync(mood, mayMove)
  expect(orb).toMatchObject({ isRunning: false, phase: 0.1, energy: 0 })
})
