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

/** Tells the remaining seconds every second until none are left; gives the function that ends it. */
export function startCountdown(cooldown: Cooldown, onTick: (seconds: number) => void): () => void {
  const stop = () => clearInterval(timer)
  const timer = setInterval(() => {
    const seconds = remainingSeconds(cooldown)
    onTick(seconds)
    if (seconds === 0) stop()
  }, 1000)
  if (remainingSeconds(cooldown) === 0) stop()
  return stop
}
