import { sentencesOf } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { withCommas } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { composeText, problemOf, readAny } from '#backend/ai/writing/letters/text/compose.ts'
import { isClose } from '#backend/ai/writing/letters/text/readers.ts'
import { speaksPastReader } from '#backend/ai/writing/letters/text/unfit.ts'
import { type Answerer, free, quoted } from './answer.ts'
import { wishIn } from './going-on.ts'

const letterWriter = 'نامه‌نویس'

/** Which tool makes what, by the words that ask for it; the first that is named counts. */
const tools: readonly (readonly [words: string, tool: string])[] = [
  ['رزومه، رزومم، سی وی، cv، resume', 'رزومه‌ساز'],
  ['پاورپوینت، اسلاید، ارائه، پرزنتیشن، powerpoint', 'ساخت پاورپوینت'],
  ['کپشن، caption، پست اینستاگرام، استوری', 'کپشن‌ساز اینستاگرام'],
  ['سناریو، ریلز', 'سناریونویس ریلز'],
  ['تبلیغ، تبلیغاتی، آگهی، شعار', 'متن تبلیغاتی'],
  ['توضیحات محصول، توضیح محصول، معرفی محصول', 'توضیحات محصول'],
  ['ایمیل، email', 'ایمیل‌نویس'],
  [
    'نامه، پیام، پیامک، تسلیت، تبریک، دعوت، دعوت‌نامه، درخواست، استعفا، مرخصی، شکایت، عذرخواهی، اطلاعیه، گروه، بفرستم، letter',
    letterWriter,
  ],
  ['تحقیق، پژوهش', 'نوشتن تحقیق'],
  ['مقاله، انشا، مطلب، متن، article، essay', 'نوشتن مقاله'],
  ['فلش کارت، فلشکارت', 'فلش‌کارت‌ساز'],
  ['آزمون، نمونه سوال، نمونه سؤال، سوال تستی، کوییز', 'سؤال‌ساز و آزمون‌ساز'],
  ['ویدیو، ویدئو', 'ساخت ویدئو'],
  ['صدا، گویندگی', 'تبدیل متن به صدا'],
  ['ترجمه', 'ترجمهٔ فارسی و انگلیسی'],
]

const making =
  'بنویس، بنویسید، بنویسین، بنویسی، بنویسم، بنویسه، بساز، بسازید، بسازی، بسازم، درست کن، درست کنی، درست کنید، درست کنم، می‌خوام، می‌خواهم، پیام بده، پیام بدم، پیام بدید، بفرست، آماده کن، تهیه کن، مرقوم بفرمایید، بفرمایید، بزنم، بذارم، لازم دارم، خلاصه کن، write، make، create'.split(
    '، ',
  )

const relative = 'پدر|مادر|همسر|شوهر|خانم|برادر|خواهر|پسر|دختر|پدربزرگ|مادربزرگ|عمو|عمه|دایی|خاله'
/** «پدر همکارم آقای رضایی فوت کرده یه پیام تسلیت بنویس براش بفرستم» */
const lossOf = new RegExp(
  `^(${relative}) (\\p{L}+م(?: (?:آقای|خانم) \\p{L}+)?) (?:فوت (?:کرد|شد)\\p{L}*|مرده|به رحمت خدا رفته?)(?=.*تسلیت).*`,
  'u',
)

/** What the letter writer makes of a request: «پدر همکارم فوت کرده یه پیام تسلیت بنویس». */
function letterFor(request: string, tone: 'friendly' | 'formal'): string | undefined {
  const own = { incoming: '', mustInclude: [], mustAvoid: [], attempt: 0 } as const
  const asked = request.trim().replace(lossOf, 'یه پیام تسلیت برای $2 که $1ش فوت کرده بنویس')
  // What isn't in words of ours is another's to write (`ownMessage`).
  if (!readAny(asked).points.every(({ matter, form }) => matter || form)) return undefined
  const brief = { request: asked, tones: [tone], length: 'short', language: 'fa', ...own } as const
  if (problemOf(brief)) return undefined
  const { greeting, body, closing } = composeText(brief)
  return [greeting, body, closing].filter(Boolean).join('\n')
}

/** Whoever wants something written or made gets a letter, or learns which tool does it. */
export const namedTool: Answerer = ({ text }) => {
  const words = readWords(text)
  // «پیام داده برنده شدی کد بفرست» tells what somebody else wrote.
  if (!words.says(...making) || /پیام(?:ک)? (?:داد|اومد|آمد|می ?د)/u.test(text)) return undefined
  const found = tools.find(([names]) => words.says(...names.split('، ')))
  if (!found) return undefined
  const [, tool] = found
  // «دیگه نمیام. دلیل هم نمیخوام بگم» would stand in it as it is.
  const isSimple = sentencesOf(text).length === 1 && !/نمی[\u200c ]?خوا/u.test(text)
  const letter = tool === letterWriter && isSimple ? letterFor(text, 'formal') : undefined
  if (letter) return { text: quoted(letter) }
  return free(`این کار را ابزار **${tool}** در بخش «هوش مصنوعی» انجام می‌دهد؛ همین درخواست را آنجا بنویسید.`)
}

/** «بیاد دنبالم»: the reader would have to be told «بیا»; «یخچالم رو بفروشم» is a wish of the writer's. */
const isForSomebody = (text: string) =>
  // «خواهرم که باهام قهره»
  /باهام|باهم |قهر/u.test(text) ||
  (/(?<!\p{L})ب(?!اید|ود|رای|ه )\p{L}{2,}م(?=[\s.،]|$)/u.test(text) && !/باید|تون|توان|خوا|می|تا /u.test(text)) ||
  speaksPastReader(inWrittenPersian(text)) ||
  /(?<!\p{L})(?:ب(?!ای|ود)|ن(?!می))\p{L}+(?:اد|ه)(?=[\s.،!]|$)/u.test(text)

const ownStart = /^> ((?:با )?سلام.*?)( ممنون\.| سپاسگزارم\.| با سپاس\.)?\n/u
const formalTool = 'نامهٔ رسمی‌اش را ابزار **نامه‌نویس** می‌نویسد.'

/** The message that was written last, whatever couldn't be answered after it. */
function lastMessage(replies: readonly string[]): { message: string; thanks: string } | undefined {
  const last = replies.findLast((reply) => ownStart.test(`${reply}\n`))
  const [, message, thanks = ''] = ownStart.exec(`${last}\n`) ?? []
  return message ? { message, thanks } : undefined
}

/** «یکم محترمانه‌تر», and «بگو چون حقوقم عقب افتاده» goes on with the message that was written before it. */
export const moreOfMessage: Answerer = ({ text, earlierReplies }) => {
  const last = lastMessage(earlierReplies)
  if (!last) return undefined
  const { message, thanks } = last
  if (wishIn(text) === 'formal') {
    const polite = inWrittenPersian(
      message.replace(/^(?:با )?سلام(?:، وقت بخیر|، خسته نباشید)?[.،]?/u, 'با سلام و احترام،'),
    )
    return { text: `${quoted(`${polite} با سپاس.`)}\n\n${formalTool}` }
  }
  const [, more] =
    /^(?:حالا |اینم |و )?(?:بگو|بنویس|اضافه کن|بهش بگو)(?: هم)?(?: که)? (.{6,120})$/u.exec(text.trim()) ?? []
  // «مادرم نمیتونه از پله بره» names who is meant.
  if (!more || /[؟?]/.test(more) || (isForSomebody(more) && !/^\p{L}{2,}م /u.test(more))) return undefined
  const isFormal = /^(?:با سلام|سلام، وقت)/.test(message)
  const parted = withCommas(more).text
  const said = (isFormal ? inWrittenPersian(parted) : parted).replace(/[.،]?$/, '.')
  const whole = /^(?:چون|تا|که) /.test(said) ? `${message.replace(/\.$/, '،')} ${said}` : `${message} ${said}`
  return { text: `${quoted(`${whole}${thanks}`)}\n\n${formalTool}` }
}

/** «پیام به صاحبخونه که لوله خرابه»: a short message says it in the user's own words. */
export const ownMessage: Answerer = ({ text }) => {
  if (
    !/(?<!\p{L})(?:پیام|پیامک|متن(?=.* به )|(?:بنویس|بگو) که)(?!\p{L})/u.test(text) ||
    /[؟?]|(?<!\p{L})(?:چطور|چی|چه)(?!\p{L})/u.test(text) ||
    /(?<!\p{L})برای (?:دلداری|همدردی|تشکر|تبریک|تسلیت|عذرخواهی|معذرت|آشتی|خداحافظی)/u.test(text)
  )
    return undefined
  const { reader, points, problem, wantsEnglish } = readAny(text)
  const said = points.map((point) => point.text.trim())
  const isOwn = points.every(({ matter }) => !matter) && !said.some((one) => !one || isForSomebody(one))
  // What was told in several sentences was hardly ever put together rightly.
  if (!reader || problem || wantsEnglish || points.length !== 1 || !isOwn) return undefined
  const [greeting, thanks] = isClose(reader) ? ['سلام،', ''] : ['سلام، وقت بخیر.', ' ممنون.']
  const written = isClose(reader) ? said : said.map((one) => inWrittenPersian(one))
  const message = `${greeting} ${written.map((one) => one.replace(/[.،]?$/, '.')).join(' ')}${thanks}`
  return free(`${quoted(message)}\n\n${formalTool}`)
}
