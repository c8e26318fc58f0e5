import { phone } from './phone.ts'

interface Screenshots {
  setAllowed(isAllowed: boolean): Promise<void>
}

/** Browsers cannot forbid them. */
export const screenshots: Screenshots = {
  setAllowed: async (isAllowed) => phone?.Security.setSecure({ isSecure: !isAllowed }),
}
