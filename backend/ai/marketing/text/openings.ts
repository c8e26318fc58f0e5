import type { Kind, Request } from './read-request.ts'

export interface Opening {
  text: string
  type: 'news' | 'question' | 'invitation' | 'plain'
}

const news = (text: string): Opening => ({ text, type: 'news' })
const question = (text: string): Opening => ({ text, type: 'question' })
const invitation = (text: string): Opening => ({ text, type: 'invitation' })
const plain = (text: string): Opening => ({ text, type: 'plain' })

/** "شمع‌های دست‌ساز": these words also fit into the middle of a sentence. */
const aboutThing: Record<Exclude<Kind, 'advice' | 'news' | 'greeting'>, (thing: string) => Opening[]> = {
  goods: (thing) => [
    question(`دنبال ${thing} هستید؟`),
    plain(`معرفی امروز: ${thing}`),
    invitation(`یک پیشنهاد برای امروز: ${thing}`),
    plain(`${thing}؛ اگر دنبالش هستید، اینجاست`),
    invitation(`به دوستی که ${thing} می‌خواهد خبر بدهید`),
  ],
  service: (thing) => [
    plain(thing),
    news(`خبر خوب: ${thing}`),
    invitation(`برای ${thing} کنار شما هستیم`),
    question(`چه کسی دنبال ${thing} است؟`),
    plain(`معرفی امروز: ${thing}`),
  ],
  place: (thing) => [
    invitation(`با ${thing} آشنا شوید`),
    plain(`${thing} در خدمت شماست`),
    question(`تا حالا به ${thing} سر زده‌اید؟`),
    plain(`معرفی امروز: ${thing}`),
    news(`خبر خوب: ${thing}`),
  ],
  class: (thing) => [
    invitation(`${thing}؛ جای شما خالی نماند`),
    question(`دنبال ${thing} هستید؟`),
    news(`خبر خوب: ${thing}`),
    plain(`یک قدم تازه: ${thing}`),
    invitation(`به دوستی که دنبال یادگیری است خبر بدهید: ${thing}`),
  ],
  event: (thing) => [
    invitation(`دعوتید به ${thing}`),
    news(`خبر خوب: ${thing}`),
    question(`برای ${thing} وقت دارید؟`),
    plain(`یادتان بماند: ${thing}`),
    plain(`یک قرار تازه: ${thing}`),
  ],
  contest: (thing) => [
    invitation(`شما هم شرکت کنید: ${thing}`),
    news(`خبر خوب: ${thing}`),
    plain(thing),
    question(`آماده‌اید؟ ${thing}`),
    invitation(`دوستانتان را هم خبر کنید: ${thing}`),
  ],
  hiring: (thing) => [
    plain(thing),
    question(`دنبال کار هستید؟ ${thing}`),
    invitation(`به جمع ما بپیوندید: ${thing}`),
    plain(`فرصت همکاری: ${thing}`),
    invitation(`به دوستی که دنبال کار است خبر بدهید: ${thing}`),
  ],
}

/** What one is glad to announce. */
const isGoodNews = /(?:رسید|آمد|اومد|شد|داریم|داره|دارد|میدیم|می‌دهیم|می‌دیم|کردیم|آوردیم)$|تخفیف|رایگان|حراج/

/** Around whatever stands for itself. */
function aroundStatement(text: string): Opening[] {
  if (text.endsWith('؟')) return [question(text), question(`یک سؤال: ${text}`), question(`شما هم می‌پرسید؟ ${text}`)]
  const usual = [plain(text), plain(`بدون مقدمه: ${text}`), invitation(`به دوستانتان هم بگویید: ${text}`)]
  return isGoodNews.test(text) ? [news(`خبر خوب: ${text}`), ...usual, question(`خبر دارید؟ ${text}`)] : usual
}

const aroundGreeting = (text: string): Opening[] => [
  plain(text),
  plain(`از ته دل: ${text}`),
  plain(`همراهان عزیز، ${text}`),
]

const aroundNews = (text: string): Opening[] => [
  plain(text),
  news(`اطلاعیه: ${text}`),
  invitation(`همراهان عزیز، ${text}`),
  plain(`قابل توجه شما: ${text}`),
  plain(`لطفاً در نظر داشته باشید: ${text}`),
]

const withoutSubject: Opening[] = [
  news('یک خبر برای شما داریم'),
  invitation('این پست را تا آخر بخوانید'),
  question('چند دقیقه وقت دارید؟'),
  plain('برای شما نوشته‌ایم'),
  invitation('به دوستانتان هم نشان بدهید'),
]

const aboutAdvice = (topic: string): Opening[] =>
  topic.endsWith('؟')
    ? [question(topic), plain(`سؤال امروز: ${topic}`), invitation(`شما هم پرسیده‌اید؟ ${topic}`)]
    : [
        plain(`چند نکته برای ${topic}`),
        invitation(`این پست را نگه دارید: ${topic}`),
        question(`${topic}؛ از کجا شروع کنیم؟`),
        plain(`از تجربه‌ها بگوییم: ${topic}`),
        invitation(`به دوستی که به کارش می‌آید نشان بدهید: ${topic}`),
      ]

/** Where the writer has nothing to teach it asks. */
const askAbout = (topic: string): Opening[] =>
  topic.endsWith('؟')
    ? [question(topic), question(`سؤال امروز: ${topic}`), question(`شما بگویید: ${topic}`)]
    : [
        question(`${topic}؛ شما چه تجربه‌ای دارید؟`),
        question(`سؤال امروز دربارهٔ ${topic}`),
        invitation(`تجربه‌هایتان را بگویید: ${topic}`),
      ]

const aboutSample = (thing: string): Opening[] => [
  plain(thing),
  question(`${thing}؛ نظر شما چیست؟`),
  invitation(`از نزدیک ببینید: ${thing}`),
]

/** First lines, the one that fits best at the beginning. */
export function persianOpenings({ kind, subject, isStatement, facts }: Request): Opening[] {
  if (!subject) return withoutSubject
  if (kind === 'advice') return (facts.length > 0 ? aboutAdvice : askAbout)(adviceTopic(subject))
  if (subject.startsWith('نمونه')) return aboutSample(subject)
  if (kind === 'news') return aroundNews(subject)
  if (kind === 'greeting') return aroundGreeting(subject)
  if (kind === 'hiring' || kind === 'contest' || !isStatement) return aboutThing[kind](subject)
  return aroundStatement(subject)
}

/** "دم کردن قهوه" of "آموزش دم کردن قهوه"; a question stays one. */
export const adviceTopic = (subject: string): string =>
  /^(?:چطور|چگونه|چجوری|چه ?جوری|چرا)/.test(subject)
    ? subject.replace(/؟?$/, '؟')
    : subject.replace(
        /^(?:آموزش|راهنمای|طرز|روش|ترفندهای?|(?:[\d۰-۹]+ |چند |یک )?(?:نکته|ترفند|اشتباه)[\p{L}‌ٔ]*(?: مهم| ساده| کاربردی| رایج)?(?: (?:برای|در مورد|درباره[ٔ‌ی]*|در))?) /u,
        '',
      )

export function englishOpenings({ kind, subject, isStatement }: Request): Opening[] {
  if (!subject) return [news('We have news for you'), invitation('Read this to the end')]
  // Words that have stayed Persian read badly within an English sentence.
  if (/\p{Script=Arabic}/u.test(subject)) return [plain(subject), news(`News: ${subject}`)]
  const openings = [news(`Good news: ${subject}`), plain(subject), invitation(`Tell a friend: ${subject}`)]
  return isStatement || kind !== 'goods' ? openings : [question(`Looking for ${lowerFirst(subject)}?`), ...openings]
}

/** Names such as "Apple Gift Card" keep their capitals. */
const lowerFirst = (text: string) =>
  / [A-Z]/.test(text) ? text : text.replace(/^[A-Z](?=[a-z])/, (letter) => letter.toLowerCase())
