import { about, atPlace, type LineEdit, which, without } from './line-changes.ts'

// «… رو حذف کن»: a line, or only what is meant of it.

/** The lines that are meant, or only one of several things that a line names. */
export const removed =
  (words: string): LineEdit =>
  (lines) => {
    const placed = atPlace(words, lines)
    if (placed) return without(lines, placed)
    const at = about(words, lines)
    const line = lines[at] ?? ''
    const [aside] = (line.match(/\s*\([^()]*\)/g) ?? []).filter((text) => about(words, [text]) === 0)
    if (aside) return lines.with(at, line.replace(aside, ''))
    const [phone, another] = /^(?:شماره|تلفن|موبایل)/.test(words)
      ? (line.match(/[،:\s]*[0۰][\d۰-۹][\d۰-۹\s-]{5,}[\d۰-۹]/g) ?? [])
      : []
    if (phone && !another && line !== phone) return lines.with(at, line.replace(phone, ''))
    // «عدد ۱۲» or «کلمه خیلی» is less than its line.
    if (isPartOfLine.test(words) && about(words.split(' ')[0]!, [line]) < 0) return undefined
    const [, head = '', list = ''] = /^((?:[^:：،]+[:：|]\s*)?)(.+)$/.exec(line) ?? []
    const isJoined = head !== '' && / و /.test(list)
    const items = list.split(isJoined ? /\s*،\s*|\s+و\s+/ : /\s*،\s*/)
    const left = items.filter((item) => about(words, [item]) < 0)
    const isOne = items.length > 1 && left.length === items.length - 1 && about(words, [head]) < 0
    // «رضا کاظمی، پشتیبانی» beside «سارا نوری، طراح», «شال، ۳ رنگ»: the second says what the first is.
    const isOfFirst =
      items.length === 2 &&
      about(words, [items[0]!]) === 0 &&
      (/^[\d۰-۹]/.test(items[1]!) || lines.some((other, index) => index !== at && other.split('، ').length === 2))
    const others = left.join('، ').replace(isJoined ? /، (?=[^،]*$)/ : /$^/, ' و ')
    if (isOne && !(head === '' && isOfFirst)) return lines.with(at, head + others)
    // «طبقه آخر» of «شام در رستوران طبقه آخر»
    const before = words.includes(' ') && line.endsWith(` ${words}`) ? line.slice(0, -words.length - 1) : ''
    if (before.split(' ').length > 3) return lines.with(at, before)
    // «منجیل و بینالود … دارند» says something of the other, too.
    const isJoinedTo = ` ${line} `.includes(` ${words} و `) || ` ${line} `.includes(` و ${words} `)
    return isJoinedTo ? undefined : without(lines, which(words, lines))
  }

const isPartOfLine = /^(?:عدد|رقم|کلمه|واژه|تلفن|شماره|قیمت|مبلغ|ساعت|تاریخ|سال|آدرس|نشانی|اسم|نام|سن)(?:ٔ|[ ‌]?ی)? /

/** «اسپیکر رو از لیست من بردار» */
export const removedFrom =
  (words: string, where: string): LineEdit =>
  (lines) => {
    const named = about(where.replace(/^(?:لیست|جلوی|ردیف|خط) /, ''), lines)
    const at = named < 0 ? about(words, lines) : named
    const left = at < 0 ? undefined : removed(words)([lines[at]!])
    return left && lines.with(at, left[0]!)
  }

/** «رنگ کرم تموم شده حذفش کن»: what it begins with, as far as one line speaks of it. */
export const removedFirst =
  (told: string): LineEdit =>
  (lines) => {
    const words = told.split(' ')
    const ends = [...words.keys()].slice(1).reverse()
    const end = ends.find((at) => about(words.slice(0, at).join(' '), lines) >= 0)
    return end ? removed(words.slice(0, end).join(' '))(lines) : undefined
  }
