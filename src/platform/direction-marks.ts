/**
 * Leaves out the marks that order a text on screen, our own and those of other applications: nobody sees them, but an
 * address, a file name or a code that holds one is another. So does a blank without width, except as a half-space.
 */
export const withoutDirectionMarks = (text: string) =>
  text.replace(/[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069\ufeff]|(?<![\u0620-\u06d3])\u200b/g, '')
