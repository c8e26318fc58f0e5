/** They need the word behind them. */
const joining = '(?:در|از|به|با|برای|بابت|بخاطر|روی|تو|توی|و|که|تا|فقط|بدون|هر|این|and|with|in|for|until)'

/**
 * As much of a long text as there is room for, up to where it could end: not in the middle of "در شرکت سپهر" or of
 * "۱۸ میلیون و ۵۰۰ هزار تومان".
 */
export function beginningOf(text: string, limit: number): string {
  const words = text.split(' ')
  while (words.length > 1 && [...words.join(' ')].length > limit) words.pop()
  const beginning = words.join(' ')
  if (beginning === text) return text
  return beginning
    .replace(/(?: و| مبلغ| قیمت| [\d۰-۹][\d۰-۹.,٬٫]*| یک| هزار| میلیون| میلیارد)+$/u, '')
    .replace(new RegExp(`(?<=\\S+ \\S+)(?: ${joining})+(?: \\S+){0,2}$`, 'u'), '')
    .replace(/[،؛](?: \S+)?$/u, '')
}
