import { phone } from './phone.ts'

interface Loudspeaker {
  /** Voices of a call come out of the loudspeaker, not out of the small one at the ear. */
  turnOn(): void
}

/** Browsers choose by themselves. */
export const loudspeaker: Loudspeaker = { turnOn: () => void phone?.Phone.useLoudspeaker() }
