interface Screenshots {
  setAllowed(isAllowed: boolean): Promise<void>
}

/** Browsers cannot forbid them. */
export const screenshots: Screenshots = { async setAllowed() {} }
