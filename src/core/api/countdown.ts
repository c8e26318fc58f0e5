export interface Cooldown {
  readonly until: Date
}

/** In milliseconds, never below zero. */
function remainingUntil({ until }: Cooldown): number {
  return Math.max(0, until.getTime() - Date.now())
}

/** Whole seconds, rounded up. */
export function remainingSeconds(cooldown: Cooldown): number {
  return Math.ceil(remainingUntil(cooldown) / 1000)
}

/** Tells the remaining seconds every second until none are left, at once if so; gives the function that ends it. */
export function startCountdown(cooldown: Cooldown, onTick: (seconds: number) => void): () => void {
  const stop = () => clearInterval(timer)
  const tick = () => {
    const seconds = remainingSeconds(cooldown)
    onTick(seconds)
    if (seconds === 0) stop()
  }
  const timer = setInterval(tick, 1000)
  // It may have ended while its page was hidden.
  if (remainingSeconds(cooldown) === 0) tick()
  return stop
}
