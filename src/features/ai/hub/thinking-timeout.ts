/** A language model may think for minutes before it answers a call that waits for it. */
export const thinkingTimeout = 300_000
