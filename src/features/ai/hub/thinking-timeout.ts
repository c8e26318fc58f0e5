/** A language model may think for minutes before it answers a call that waits for it, and then mend its answer. */
export const thinkingTimeout = 1_200_000
