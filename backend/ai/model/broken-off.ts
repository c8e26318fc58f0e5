/** Small models sometimes say the same over and over until their room is used up. */
export class BrokenOff extends Error {}
