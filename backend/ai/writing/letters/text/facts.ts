import { amount, day, number } from '#backend/ai/hub/text-tools/times-and-amounts.ts'

/** What a request says, as far as a text can use it. */
export interface Facts {
  /** "آقای رضایی" */
  name?: string
  /** Who that is to the writer. */
  role?: keyof typeof roles
  /** "سه روز" */
  days?: string
  /** "شنبه" */
  from?: string
  amount?: string
  /** Of an invoice or order. */
  number?: string
  reason?: string
  /** What is complained about. */
  complaint?: string
  /** "پیشنهاد", "دعوت" … */
  offer?: string
  /** "سه‌شنبه ساعت ۱۰" */
  time?: string
  /** The request itself, without what is said to the writer. */
  matter: string
}

export const roles = {
  manager: 'مدیر محترم',
  customer: 'مشتری گرامی',
  teacher: 'استاد گرامی',
  colleague: 'همکار گرامی',
  organisation: 'مسئول محترم',
}

const roleWords: [keyof typeof roles, RegExp][] = [
  ['manager', /مدیر|رئیس|manager|boss/i],
  ['customer', /مشتری|customer|client/i],
  ['teacher', /استاد|معلم|teacher|professor/i],
  ['colleague', /همکار|colleague/i],
  ['organisation', /اداره|شرکت|سازمان|بانک|پشتیبانی|company|support/i],
]

const command =
  /^(?:برای|به) (?:مدیر|رئیس|همکار|مشتری|استاد|آقای|خانم|شرکت)[^،.؛\n]{0,30}? (?:بنویس|بگو)(?:ید)?(?: که)? |(?:لطفاً |لطفا )?(?:یک |یه )?(?:ایمیل|نامه|متن|پیام)(?:‌?[اه]?ی)?(?: رسمی| دوستانه| کوتاه| محترمانه)*(?: برای| به)? |(?:^|\s)(?:برایم |برام )?بنویس(?:ید)?(?: که)?|^(?:please )?write (?:an? )?(?:short |formal |polite )*(?:e-?mail|letter) /gi

const find = (text: string, pattern: string | RegExp) => new RegExp(pattern, 'iu').exec(text)?.[1]?.trim()

export function readFacts(request: string): Facts {
  const matter = request.replace(command, ' ').replace(/\s+/g, ' ').trim()
  const period = find(
    matter,
    `((?:${number}|یک|دو|سه|چهار|پنج|شش|هفت|ده|one|two|three|four|five|ten)[ ‌]?(?:روز|هفته|days?|weeks?))`,
  )
  const name = find(request, /((?:آقای|خانم|دکتر|مهندس|Mr\.?|Ms\.?|Dr\.?) \p{L}+)/u)
  return {
    matter,
    name,
    role: roleWords.find(([, words]) => words.test(request))?.[0],
    days: period?.replace('‌', ' '),
    from: find(matter, `(?:از|برای) (?:روز )?(${day}(?: تا (?:روز )?${day})?)`) ?? find(matter, /from (\w+day)/i),
    amount: find(matter, `(${amount})`),
    number: find(
      matter,
      `(?:فاکتور|سفارش|شماره|شمارهٔ|invoice|order)(?: شمارهٔ?| number)? (${number})(?!\\s?(?:تومان|ریال|میلیون|هزار))`,
    ),
    reason: readReason(matter),
    complaint: find(matter, /(?:شکایت|گلایه)[^.،]*? از ([^.،؛\n]+)/),
    offer: find(request, /(پیشنهاد|دعوت|همکاری|جلسه|درخواست)/),
    time: find(request, `(${day}(?: آینده)?(?:،? ساعت ${number})?)`),
  }
}

/** "برای" also names people and days: those are no reasons. */
function readReason(matter: string): string | undefined {
  const person = '(?:مدیر|رئیس|همکار|مشتری|استاد|آقای|خانم|شرکت)'
  const noReason = `(?:${day}|${number}|یک |دو |سه |${person}|یادآوری|پرداخت)`
  const reason =
    find(matter, `(?:به[ ‌](?:دلیل|علت|خاطر)|برای) (?!${noReason})([^.،؛\\n]+)`) ??
    find(matter, /چون ([^.،؛\n]+) است/) ??
    find(matter, /because of ([^.,;\n]+)/)
  return reason?.replace(new RegExp(` (?:به ${person}|از ${day}).*`, 'u'), '')
}

/** Who has signed an e-mail: its last line, unless that says something. */
export function readSender(incoming: string): string | undefined {
  const last = incoming
    .trim()
    .split('\n')
    .at(-1)!
    .replace(/^(?:با احترام|با تشکر|با سپاس|ارادتمند|ممنون|Regards|Thanks),?،?\s*/i, '')
  return /^\p{L}+(?: \p{L}+){0,2}$/u.test(last) ? last : undefined
}
