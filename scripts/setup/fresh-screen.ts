import { beforeEach, vi } from 'vitest'
import { toastQueue } from '#core/toast-queue.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'

// Unit tests share one set of loaded modules: no file finds the clock and the sheets of the one before.
vi.useRealTimers()
overlayStack.dropAll()

// What another test has left open may still complain.
beforeEach(() => {
  while (toastQueue.current) toastQueue.remove(toastQueue.current.id)
})
