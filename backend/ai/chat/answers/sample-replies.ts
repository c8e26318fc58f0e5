import { readFileSync } from 'node:fs'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { Answer, Answerer } from './answer.ts'
import { phrases } from './sayings.ts'

interface SampleReply extends Pick<Answer, 'followUps' | 'insight' | 'sources'> {
  title: string
  /** What it is about: one of each is asked for. */
  about: string[][]
  /** What else may stand beside that; any other word asks for something else. */
  others: string[]
  /** Also goes on from another one that names its subject. */
  after?: string
}

const asking = phrases(
  'سلام، لطفا، یک، یه، این، را، رو، به، در، با، از، برای، برایم، برام، من، ما، و، یا، هم، خوب، کوتاه، می‌خوام، می‌خواهم، بنویس، بنویسید، بده، بدید، بگو، بگید، پیشنهاد، پیشنهاد بده، کن، کنید، کنم، بچین، بریز، چطور، چطوری، چگونه، چی، چه، چیه، است، دارم، امشب، امروز، کمکم کن، میشه',
)

const sources = [
  { index: 1, url: 'https://fa.wikipedia.org/wiki/اصفهان', title: 'اصفهان، ویکی‌پدیا', domain: 'fa.wikipedia.org' },
  { index: 2, url: 'https://whc.unesco.org/en/list/115/', title: 'Meidan Emam, Esfahan', domain: 'whc.unesco.org' },
]

/** Texts in "replies" that stand ready for their own questions, and for no others. */
const replies = {
  hotels: {
    title: 'هتل در اصفهان',
    about: [phrases('هتل، اقامت'), ['اصفهان']],
    after: 'اصفهان',
    others: phrases('کجا، بمونیم، بمانیم، نزدیک، میدان، نقش جهان'),
    followUps: ['هزینهٔ سفر را حساب کن'],
  },
  costs: {
    title: 'هزینهٔ سفر به اصفهان',
    about: [phrases('هزینهٔ، هزینه، خرج'), ['اصفهان']],
    after: 'اصفهان',
    others: phrases('سفر، دو نفر، حساب، چقدر، میشه، می‌شود، سه روز، سه‌روزه'),
  },
  isfahan: {
    title: 'برنامهٔ سفر سه‌روزه به اصفهان',
    about: [['اصفهان'], phrases('سفر، برنامه، برنامهٔ، سه‌روزه، ۳ روزه، سه روز، ۳ روز')],
    others: phrases('جاهای دیدنی، دیدنی، کجا، بریم، برویم، برم، ببینیم'),
    followUps: ['هتل خوب هم پیشنهاد بده', 'هزینهٔ سفر را حساب کن'],
    insight: 'پاییز و اوایل بهار بهترین زمان سفر به اصفهان است.',
    sources,
  },
  shiraz: {
    title: 'سفر دوروزه به شیراز',
    about: [['شیراز'], phrases('سفر، برنامه، برنامهٔ، دوروزه، دو روزه، ۲ روزه، دو روز، ۲ روز')],
    others: phrases('جاهای دیدنی، دیدنی، کجا، بریم، برویم، برم، ببینیم'),
  },
  'language-plan': {
    title: 'برنامهٔ هفتگی یادگیری زبان',
    about: [phrases('برنامه، برنامه‌ی، برنامهٔ'), ['زبان']],
    others: phrases('مطالعه، مطالعه‌ی، مطالعهٔ، هفتگی، هفتگی‌ای، یادگیری، انگلیسی، خواندن'),
  },
  business: {
    title: 'متن معرفی کسب‌وکار',
    about: [phrases('معرفی'), phrases('کسب و کارم، کسب‌وکارم، کسب و کار، کسب‌وکار')],
    others: phrases('متن، حرفه‌ای'),
  },
  phones: {
    title: 'مقایسهٔ iPhone 16 و Galaxy S25',
    about: [phrases('iphone، آیفون'), phrases('galaxy، گلکسی، سامسونگ')],
    others: phrases('16، s25، اس 25، بخرم، بهتره، بهتر، کدوم، کدام، مقایسه، گوشی'),
  },
  shop: {
    title: 'راه‌اندازی فروشگاه اینترنتی',
    about: [phrases('فروشگاه اینترنتی، فروشگاه آنلاین، فروشگاه')],
    others: phrases(
      'اینترنتی، آنلاین، کمترین هزینه، راه بیندازم، راه بندازم، راه اندازی، راه‌اندازی، بزنم، بسازم، شروع، کوچک، مراحل',
    ),
  },
  dinner: {
    title: 'شام با مرغ و سیب‌زمینی',
    about: [['مرغ'], ['سیب‌زمینی']],
    others: phrases('شام، ناهار، غذا، بپزم، درست کنم، چی بپزم، ساده، دستور، طرز تهیه'),
  },
  python: {
    title: 'مرتب کردن عکس‌ها با Python',
    about: [phrases('پایتون، python'), phrases('عکس‌های، عکس‌ها، عکس'), ['تاریخ']],
    others: phrases('گوشی، گوشیم، بر اساس، براساس، مرتب، کد، اسکریپت'),
  },
  interview: {
    title: 'Preparing for an interview',
    about: [['interview']],
    others: phrases('how، do، can، should، i، prepare، for، a، an، the، job، in، english، my، to، me، help، please'),
  },
} satisfies Record<string, SampleReply>

type Name = keyof typeof replies

const sampleReply = (name: Name): Answer & { title: string } => {
  const { title, followUps, insight, sources }: SampleReply = replies[name]
  const text = readFileSync(new URL(`../replies/${name}.md`, import.meta.url), 'utf8').trim()
  return { text, title, followUps, insight, sources }
}

export const sampleAnswer: Answerer = ({ text, earlierReplies }) => {
  const words = readWords(text)
  const found = (Object.entries(replies) as [Name, SampleReply][]).find(([, { about, others, after }]) => {
    const goesOn = after !== undefined && earlierReplies.some((reply) => readWords(reply).has(after))
    return (
      about.every((names) => words.says(...names) || (goesOn && names.includes(after))) &&
      words.isAllOf([...about.flat(), ...others, ...asking])
    )
  })
  return found && sampleReply(found[0])
}
