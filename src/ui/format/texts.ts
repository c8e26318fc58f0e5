export function splitNonEmptyLines(text: string): string[] {
  return text
    .split(/[\r\n]+/)
    .map((line) => line.trim())
    .filter((line) => line !== '')
}

export function nonEmptyOrNull(text: string | null | undefined): string | null {
  return text?.trim() ? text : null
}
