const ends = '(?!\\p{L})'
const claims = new RegExp(
  [
    `(?<!\\p{L})(?:بهترین|برترین|ارزان‌?ترین|بالاترین|پایین‌ترین|کمترین) [\\p{L}‌ٔ]+`,
    `(?<!\\p{L})(?:[\\p{L}‌ٔ]+ )?(?:تضمینی|تضمین[ ‌]?شده|بی‌?رقیب|معجزه‌?آسا)${ends}`,
    `(?:صد ?درصد|(?:100|۱۰۰) ?(?:درصد|[٪%])) (?:طبیعی|اصل|خالص|اورجینال|ارگانیک|سالم|مؤثر|موثر|مطمئن)${ends}`,
    '\\b(?:the best|guaranteed)\\b',
  ].join('|'),
  'giu',
)

/** Only whoever is allowed to may advertise these; nobody here can tell who that is. */
const restricted = new RegExp(
  `(?<!\\p{L})(?:درمان(?: (?:قطعی|کامل|سریع))?|لاغری|کاهش وزن|قرص|کپسول|دارو(?:ی|های)?|آنتی‌بیوتیک|ترک اعتیاد|سیگار|قلیان|تنباکو|توتون|ویپ|مشروب)${ends}`,
  'gu',
)

/** Whoever denies a claim doesn't make it. */
const isDenied = /(?:نیست|ندار|نمی‌|نکن)\p{L}*$/u

/** What nobody can prove, as it stands in the text. */
export const claimsIn = (text: string): string[] =>
  text.split(/[.،؛!؟\n]+/).flatMap((clause) => (isDenied.test(clause.trim()) ? [] : (clause.match(claims) ?? [])))

export const restrictedIn = (text: string): string[] => text.match(restricted) ?? []

export const phonesIn = (text: string): string[] =>
  text.match(/(?:\+98|0098|0|۰)[\d۰-۹](?:[ -]?[\d۰-۹]){8,9}(?![\d۰-۹])/g) ?? []
