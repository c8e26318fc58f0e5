/** Isolation marks (U+2066 to U+2069) order a text on screen; an address, a file name or a copied code must not hold them. */
export const withoutDirectionMarks = (text: string) => text.replace(/[\u2066-\u2069]/g, '')
