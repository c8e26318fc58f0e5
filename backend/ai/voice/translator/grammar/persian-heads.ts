import { isOfKind } from './company.ts'
import type { Thing } from './meaning.ts'
import { adjectiveOf, nounOf, type PersianNoun } from './persian-words.ts'
import { isMark, isNumber, type Token } from './tokens.ts'

/** The noun that begins here, of up to four words. */
export function headAt(tokens: readonly Token[], at: number): { noun: PersianNoun; next: number } | undefined {
  for (const count of [4, 3, 2, 1]) {
    const row = tokens.slice(at, at + count)
    if (row.length < count) continue
    const [first, ...others] = row.map(({ plain }) => plain)
    // "در سه رنگ" is no door, "جای نگرانی" no place, and "شرکت در جلسه" no company.
    const behind = tokens[at + 1]?.plain ?? ''
    if (count === 1 && (first === 'جای' || (first === 'شرکت' && behind === 'در'))) continue
    // "رسیدی خبر بده" is arriving.
    if (first === 'رسیدی' && !/^(را|دارید|داری|دارین|بدهید|بدید|بده|ندادید|ندادی)$/.test(behind)) continue
    // "تلفنی سفارش دادم": by phone, and not for one.
    if (count === 1 && /^(تلفنی|نقدی|اینترنتی|آنلاین|حضوری)$/.test(first!)) continue
    const isDoor =
      behind === 'را' ||
      adjectiveOf(behind) ||
      /^(کنار|پشت|جلوی|نزدیک|دم)$/.test(tokens[at - 1]?.plain ?? '') ||
      (at === 0 && tokens[2]?.plain === 'را')
    if (first === 'در' && count === 1 && !isDoor) continue
    // "سر کلاس" is in class, and no head of it.
    const where = first === 'سر' && count === 1 ? nounOf(behind)?.en : undefined
    if (where && ['place', 'event', 'surface'].some((kind) => isOfKind(where, kind))) continue
    const noun = nounOf([first, ...others].join(''))
    // "دکتر گوش من را معاینه کرد": my ear.
    if (count > 1 && first === 'دکتر' && /^(من|تو|او|ما|شما)$/.test(tokens[at + count]?.plain ?? '')) continue
    // "را هم" is no "راهم": words join only where one is written in parts.
    const isWhole =
      count > 1 ? /[ \u200c]/.test(noun?.fa ?? '') : !adjectiveOf(first!) || nounOf(first!)?.fa === row[0]!.written
    if (noun && isWhole) return { noun, next: at + count }
    // "کارت‌های اعتباری"
    const many = count > 1 && first!.endsWith('های') && nounOf([first!.slice(0, -3), ...others].join(''))
    if (many && /[ \u200c]/.test(many.fa)) return { noun: { ...many, isPlural: true }, next: at + count }
  }
  return undefined
}

/** "۴۵۸۱۲۳۹" and "۱۴۰۶/۸/۱۵" count nothing. */
export const isLabel = (tokens: readonly Token[], at: number) =>
  /[-/]/.test(tokens[at]!.plain) || tokens[at]!.plain.length > 6

/** "سؤال پنج" is the fifth one, and no five of anything. */
const numbered = /^(question|page|room|number|platform|gate|lesson|chapter|exercise|line|floor|unit|order|size|grade)$/

/** "سفارش ۴۵۸۱", but "سفارش دو کتاب" */
export const isNumbered = (tokens: readonly Token[], at: number, { en }: Thing): boolean =>
  (isNumber(tokens[at]!) || isMark(tokens[at]!)) &&
  (numbered.test(en) || isLabel(tokens, at) || nounOf(tokens[at + 1]?.plain ?? '') === undefined)
