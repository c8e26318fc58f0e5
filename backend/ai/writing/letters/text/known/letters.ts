import { say } from '#backend/ai/hub/text-tools/say.ts'
import { nounAsWritten } from '../as-written.ts'
import type { Form } from '../forms/form.ts'
import { absenceIn } from './absence.ts'
import { clausesOf, duration, type Facts, factsOf, type Kind, time } from './facts.ts'
import { eventIn } from './invitation.ts'
import { wishIn } from './wishes.ts'

interface Known extends Kind {
  write: (facts: Facts) => Form | undefined
}

const leaving = new RegExp(
  `^(?:لطفاً )?(?:من )?(?:(?:آخرین روز(?:م| کار[^\\s]*)?|روز آخرم) )?((?:از )?${time}) (?:(?:دیگر|روز آخرم) )?(?:نمی‌آیم|می‌روم|می‌مانم|هستم|هست|باشد|است)\\.$`,
  'u',
)
const worked = new RegExp(
  `^(?:من )?(${duration}) (?:است که )?(?:(?:اینجا|آنجا|در شرکت|با شما) )?(?:کار کردم|کار کرده‌ام|بودم|هستم|کار می‌کنم)\\.$`,
  'u',
)

/** The first of the sentences that says so, and the others. */
function taken(told: readonly string[], pattern: RegExp): [string | undefined, string[]] {
  const found = told.find((sentence) => pattern.test(sentence))
  return [found && pattern.exec(found)![1], told.filter((sentence) => sentence !== found)]
}

/** Says when the last day is, wherever that was told. */
export function resignation({ reader, when, why, where, because, told }: Omit<Facts, 'what'>): Form {
  const [last = when, others] = taken(told, leaving)
  const [years, further] = taken(others, worked)
  return {
    reader,
    subject: 'استعفا',
    core: [
      say`بدین‌وسیله ${because ? `چون ${because}،` : why} استعفای خود را ${where?.replace(/^در/, 'از')} اعلام می‌کنم.`,
      ...further,
      ...(last ? [`همکاری من با شما ${last.replace(/^تا /, '')} پایان می‌یابد.`] : []),
      `از همراهی شما در این ${years ?? 'مدت'} سپاسگزارم.`,
    ],
    more: `خواهشمندم با آن موافقت فرمایید و دستور دهید کارهای اداری و تسویه‌حساب انجام شود.${last ? '' : '\nآخرین روز کاری: […]'}`,
    mood: 'news',
  }
}

const isActivity = /(?:گی|ری|سی|وزی|نی|بی|شی|زی|فی)$|نظافت|محتوا/u

/** For a job that has a name, or any. */
export function application({ reader, what, told }: Pick<Facts, 'reader' | 'what' | 'told'>): Form {
  const job = nounAsWritten(what)
  const wanted = !job
    ? 'همکاری با شما'
    : /^کار/.test(job)
      ? job
      : isActivity.test(job)
        ? `شغل ${job}`
        : `همکاری به عنوان ${job}`
  return {
    reader,
    subject: `درخواست ${job ? wanted : 'همکاری'}`,
    core: [`متقاضی ${wanted} هستم.`, ...told],
    more: 'خواهشمندم درخواست مرا بررسی فرمایید.',
    mood: 'request',
  }
}

const known: Known[] = [
  {
    sign: 'مصاحبه(?:‌م|‌ای)?',
    beside:
      /(?<![\p{L}‌])(?:(?:ایمیل|نامه|پیام) )?(?:پیگیری|پیگیر|نتیجهٔ?|(?<=● .*)(?:دادم|داشتم|رفتم|کردم|بودم)|(?:بعد|پس) از(?= +●))(?![\p{L}‌])/gu,
    says: /^(?:ولی |اما )?(?:هنوز )?(?:(?:هیچ )?(?:خبری|جوابی|جواب) (?:نشد|نداد|نیومد)\S*|(?:می‌خوام (?:ببینم|بدونم) )?نتیجه(?:‌?ش)? چی شد|(?:یه|یک)? ?(?:ایمیل|نامه|پیام) پیگیری(?: می‌خوام| بنویس)?|(?:ازشون )?پیگیری کن)$/u,
    write: ({ reader, what, when, why, where, told }) => {
      const company = what.replace(/^مصاحبه(?:‌ام|‌ای)? ?(?:شغلی|کاری|حضوری)? ?/, '')
      return {
        reader,
        subject: 'پیگیری نتیجهٔ مصاحبه',
        core: [
          say`${when} ${why} ${company ? `در ${company}` : (where ?? (reader ? '' : 'با شما'))} مصاحبه کردم و هنوز از نتیجهٔ آن خبر ندارم.`,
          ...told,
        ],
        more: 'همچنان به این همکاری علاقه‌مندم و خواهشمندم نتیجه را به من اطلاع دهید.',
        mood: 'request',
      }
    },
  },
  {
    sign: '(?:تشکر|قدردانی) (?:بعد|پس) از مصاحبه(?: (?:کاری|شغلی))?',
    write: ({ reader, when, where, told }) => ({
      reader,
      subject: 'سپاس برای مصاحبه',
      core: [say`از وقتی که ${when} برای مصاحبه ${where} گذاشتید سپاسگزارم.`, ...told],
      more: 'به همکاری با شما علاقه‌مندم و منتظر خبرتان هستم.',
      mood: 'warm',
    }),
  },
  {
    sign: 'پیگیری',
    beside: /(?<=که .*)(?:دادم|فرستادم|دادیم|فرستادیم|کردم|کردیم|ثبت کردم)(?![\p{L}‌])/gu,
    write: ({ reader, what, when, why, where, told }) => {
      const matter = say`${what.replace(/^پیگیری ?/, '')} ${why} ${where}`
      return matter === '' || /^نامه |مصاحبه/.test(matter)
        ? undefined
        : {
            reader,
            subject: `پیگیری ${matter}`,
            core: [
              when
                ? `${when} ${matter}${/^درخواست/.test(matter) ? '' : ' را'} فرستادم و هنوز از نتیجهٔ آن خبر ندارم.`
                : `پیگیر ${matter} هستم.`,
              ...told,
            ],
            more: 'خواهشمندم نتیجه را به من اطلاع دهید.',
            mood: 'request',
          }
    },
  },
  {
    sign: 'توصیه[ ‌]?نامه(?:‌ای)?',
    write: (facts) => ({
      reader: facts.reader,
      subject: 'درخواست توصیه‌نامه',
      core: [
        say`${facts.why} به توصیه‌نامهٔ شما نیاز دارم و خواهشمندم در صورت امکان آن را برایم بنویسید.`,
        ...(facts.because ? [`${facts.because}.`] : []),
        ...facts.told,
      ],
      more: 'اگر رزومه یا مدرک دیگری لازم است، با کمال میل می‌فرستم.',
      mood: 'request',
    }),
  },
]

/** What is asked for by its name, in whatever order: «از مدیرم یه هفته مرخصی می‌خوام». */
const wanted: Kind = {
  sign: '(?:مرخصی|گواهی(?:‌نامه)?(?: (?:اشتغال(?: به (?:کار|تحصیل))?|کسر از حقوق|حسن انجام کار|سابقهٔ? کار))?|تأییدیهٔ?|پیش[ ‌]?فاکتور|فیش حقوقی\\S*|ریز[ ‌]?نمرات|کارنامهٔ?|(?:پرینت|گردش) حساب\\S*|صورت[ ‌]?حساب\\S*|وام|مساعده|تسهیلات|(?:افزایش|اضافه کردن|زیاد کردن|بالا بردن) حقوق(?:م)?)',
  isForPurpose: true,
}

/** «شنبه» is «برای روز شنبه» where something is wanted then. */
export const forDay = (when: string | undefined) =>
  when && (/^(?:از|تا) | تا /.test(when) ? when : /^(?:\S*شنبه|جمعه)$/.test(when) ? `برای روز ${when}` : `برای ${when}`)

/** Such a request as everybody writes it, and what is told besides. */
export function requestIn(
  request: string,
): { text: string; reader?: string; reason?: string; told: string[] } | undefined {
  const clauses = clausesOf(request)
  const facts = clauses && factsOf(clauses, wanted)
  if (!facts) return undefined
  const what = facts.what.replace(
    /^(?!.*به مبلغ)(وام|مساعده)( .+?)? ((?:[\d۰-۹]+|\S+) (?:هزار|میلیون|میلیارد)(?!ی).*)$/u,
    '$1$2 به مبلغ $3',
  )
  const text = say`درخواست ${what} ${forDay(facts.when)} ${facts.why} ${facts.where}`
  return { text, reader: facts.reader, reason: facts.because, told: facts.told }
}

/** A whole letter of a kind that many people ask for. */
export function knownLetterIn(request: string): Form | undefined {
  const letter = eventIn(request) ?? absenceIn(request)
  if (letter) return letter
  const clauses = clausesOf(request)
  if (!clauses) return undefined
  for (const kind of known) {
    const facts = factsOf(clauses, kind)
    const form = facts && kind.write(facts)
    if (form) return form
  }
  return wishIn(clauses)
}
