/** The same for all ways to write one code: separators and small letters don't count. */
export const plainCode = (code: string) => code.replace(/[-_\s]/g, '').toUpperCase()
