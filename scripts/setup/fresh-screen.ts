import { afterAll, beforeEach, vi } from 'vitest'
import { toastQueue } from '#core/toast-queue.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { clearLeftTimers } from './left-timers.ts'

// Unit tests share one set of loaded modules: no file finds the clock, the timers and the sheets of the one before, and no
// page that was left open there saves or reads on.
vi.useRealTimers()
clearLeftTimers()
appLifecycle.forgetAll()

// What another test has left open may still complain or ask.
beforeEach(() => {
  overlayStack.dropAll()
  while (toastQueue.current) toastQueue.remove(toastQueue.current.id)
})

// Code that is still loading when a file ends would be missing in all later ones.
afterAll(() => vi.dynamicImportSettled(), 60_000)
