import { beginningOf } from '#backend/ai/hub/text-tools/beginning-of.ts'
import { say } from '#backend/ai/hub/text-tools/say.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import type { Matter } from '#backend/ai/hub/words/orders.ts'
import { sentences, written } from './as-written.ts'
import { wishBehind } from './fuller.ts'
import { time } from './known/facts.ts'
import { type Mood, moodOf } from './mood.ts'
import { politely } from './politely.ts'
import type { Point } from './read-request.ts'
import { saysYou } from './says-you.ts'
import { subjectOf } from './subject.ts'
import type { Decision, Manner, Wording } from './wording.ts'

interface Statement {
  /** Begins the subject. */
  noun: string
  mood: Mood
  formal: (about: string, noun: string) => string
  friendly?: (about: string, noun: string) => string
}

/** «شکایت سروصدا» is one «دربارهٔ سروصدا». */
const towards = (about: string) =>
  /^(?:از|به|بابت|برای|دربارهٔ?|در مورد|نسبت به|راجع به) /.test(about) ? about : `دربارهٔ ${about}`
const withoutTowards = (about: string) => about.replace(/^(?:دربارهٔ?|درباره‌?ی|در مورد|راجع به) /, '')
/** «تبریک برای عروسی» */
const occasion = (about: string) => about.replace(/^(?:برای|بابت|به خاطر|بخاطر|به مناسبت) /, '')
const because = (about: string) => about.replace(/^(?:برای|به خاطر|بخاطر|واسه) /, 'بابت ')

/** «پیگیری بعد از مصاحبه» */
const resultOf = (about: string) => about.replace(/^(?:بعد|پس) از /, '')

/** One accepts an offer, and comes to a wedding. */
const taking = (about: string) =>
  /^(?:عروسی|جشن|تولد|مهمانی|مهمونی|مراسم|جلسه|همایش|شام|ناهار|نهار|کلاس|سفر)(?![\p{L}])/u.test(about)
    ? `حضور در ${about}`
    : `پذیرش ${about || 'آن'}`

/** Makes a sentence of a noun and the user's own words for it. */
const statements: Record<Matter, Statement> = {
  request: {
    noun: '',
    mood: 'request',
    formal: (about) =>
      /^درخواست کمک برای /.test(about)
        ? `${about.replace('درخواست کمک ', '')} از شما درخواست کمک دارم.`
        : /^درخواست (?:گواهی|تأییدیه|پیش‌فاکتور)/.test(about)
          ? `خواهشمندم ${about.replace('درخواست ', '').replace(/(?<=\S{3}ی)م$/u, '‌ام را')} صادر فرمایید.`
          : /^درخواست (?:وام|مساعده|تسهیلات)/.test(about)
            ? `خواهشمندم با پرداخت ${about.replace('درخواست ', '')} موافقت فرمایید.`
            : `خواهشمندم با ${about} موافقت فرمایید.`,
    friendly: (about) => `می‌خواستم دربارهٔ ${about} از شما بپرسم؛ امکانش هست؟`,
  },
  complaint: {
    noun: 'شکایت',
    mood: 'request',
    formal: (about, noun) => `${because(towards(about))} ${noun} دارم و خواهشمندم به آن رسیدگی کنید.`,
    friendly: (about, noun) => `راستش ${towards(about)} ${noun} دارم؛ می‌شود لطفاً پیگیری کنید؟`,
  },
  reminder: {
    noun: 'یادآوری',
    mood: 'request',
    formal: (about) => say`بدین‌وسیله یادآوری می‌کنم${about && `: ${occasion(about)}`}.`,
    friendly: (about) => say`خواستم یادآوری کنم${about && `: ${occasion(about)}`}.`,
  },
  thanks: {
    noun: 'سپاسگزاری',
    mood: 'warm',
    formal: (about) => (/^از /.test(about) ? `${about} سپاسگزارم.` : say`${because(about)} از شما سپاسگزارم.`),
    friendly: (about) => (/^از /.test(about) ? `${about} خیلی ممنونم.` : say`${because(about)} خیلی ممنونم.`),
  },
  apology: {
    noun: 'عذرخواهی',
    mood: 'warm',
    formal: (about) => say`${because(about)} از شما عذر می‌خواهم.`,
    friendly: (about) => say`${because(about)} خیلی عذر می‌خواهم.`,
  },
  congratulation: {
    noun: 'تبریک',
    mood: 'warm',
    formal: (about) => {
      const [what = '', wish] = occasion(about).split(' و آرزوی ')
      const isYours = /^(?:تولد|ازدواج|عروسی|نامزدی|قبولی|ترفیع|بازنشستگی)$/.test(what)
      const said = what ? `${what}${isYours ? ' شما' : ''} را صمیمانه تبریک می‌گویم` : 'صمیمانه به شما تبریک می‌گویم'
      return wish ? `${said} و آرزوی ${wish} دارم.` : `${said}.`
    },
  },
  condolence: {
    noun: 'تسلیت',
    mood: 'sad',
    formal: (about) =>
      about ? `${occasion(about)} را صمیمانه تسلیت می‌گویم.` : 'این غم را صمیمانه به شما تسلیت می‌گویم.',
    friendly: (about) => `${about ? occasion(about) : 'این غم'} را صمیمانه تسلیت می‌گویم.`,
  },
  invitation: {
    noun: 'دعوت',
    mood: 'warm',
    formal: (about) => `شما را دعوت می‌کنم ${about}.`,
  },
  inquiry: {
    noun: 'پیگیری',
    mood: 'request',
    formal: (about) => `پیگیر ${resultOf(about)} هستم و خواهشمندم نتیجه را به من اطلاع دهید.`,
    friendly: (about) => `می‌خواستم ${resultOf(about)} را پیگیری کنم؛ خبری هست؟`,
  },
  declaration: {
    noun: 'استعفا',
    mood: 'news',
    formal: (about, noun) => say`بدین‌وسیله ${noun.replace(/ا$/, 'ای')} خود را ${about} اعلام می‌کنم.`,
  },
  refusal: {
    noun: 'پاسخ دربارهٔ',
    mood: 'news',
    formal: (about) => `با سپاس از شما، ${taking(about)} برایم ممکن نیست.`,
    friendly: (about) => `ممنون که به فکر من بودید، ولی ${taking(about)} برایم ممکن نیست.`,
  },
  acceptance: {
    noun: 'موافقت با',
    mood: 'news',
    formal: (about) => `با ${about || 'آنچه نوشته‌اید'} موافقم.`,
  },
  question: {
    noun: 'پرسش',
    mood: 'question',
    formal: (about) => `خواهشمندم دربارهٔ ${withoutTowards(about)} راهنمایی‌ام کنید.`,
    friendly: (about) => `دربارهٔ ${withoutTowards(about)} سؤال دارم؛ می‌شود راهنمایی‌ام کنید؟`,
  },
  notice: {
    noun: 'اطلاع‌رسانی دربارهٔ',
    mood: 'news',
    formal: (about, noun) =>
      noun === 'اعلام' && !about.includes('،')
        ? `بدین‌وسیله ${withoutTowards(about)} را اعلام می‌کنم.`
        : `به اطلاع شما می‌رسانم: ${withoutTowards(about)}.`,
    friendly: (about) => `خواستم خبر بدهم: ${withoutTowards(about)}.`,
  },
}

/** «درخواست پارکینگ، واحد ۱۲»: what else is told has no place within a sentence; the items of a list do. */
const aside = /^(.+?)، (\S{2,}م \S+|(?:(?!، | و ).)*(?:[\d۰-۹]|شنبه|جمعه|روز|فردا|امروز|امشب|ساعت|صبح|عصر|شب| که ).*)$/u
const isTime = new RegExp(`^${time}$`, 'u')
const endsWithNoun: readonly Matter[] = ['reminder', 'notice', 'invitation', 'thanks', 'declaration']

const roomForSubject = 60

const moodLabels: Record<Mood, string> = {
  request: 'یک درخواست',
  question: 'یک پرسش',
  news: 'برای اطلاع شما',
  warm: 'پیامی برای شما',
  sad: 'برای اطلاع شما',
}

/** What users have written themselves stays as it is, with its mistakes mended. */
function ownWords({ text, isQuoted }: Point, manner: Manner, isNear: boolean): Wording {
  const said = sentences(text, manner)
  const core = manner === 'formal' && !isQuoted && !isNear && saysYou(said) ? politely(said) : said
  const mood = moodOf(core)
  const subject = subjectOf(core)
  const title = subject ?? moodLabels[mood]
  const kind = { request: 'درخواست', question: 'پرسش', news: '', warm: '', sad: '' }[mood]
  return {
    subject: title,
    short: title.replace(/^دربارهٔ /, ''),
    clear: subject && kind ? `${kind} ${subject}` : title,
    core: [core],
    mood,
  }
}

const furtherWords = '(?:،| (?:برای|به خاطر|به دلیل|بابت|چون|که|در|از) )'
const lastPhrase = new RegExp(`(?<=^.{12,})${furtherWords}(?!.*${furtherWords}).*$`, 'su')

/** «… به خاطر خرج بیمارستان پدرم» goes as a whole where there is no room for it. */
function titleOf(title: string): string {
  const shorter = title.length > roomForSubject ? title.replace(lastPhrase, '') : title
  return shorter === title ? beginningOf(title, roomForSubject) : titleOf(shorter)
}

function statement({ matter, text, noun: typed, reason, sender }: Point & { matter: Matter }, manner: Manner): Wording {
  const { noun: usual, mood, formal, friendly = formal } = statements[matter]
  const noun = typed ?? usual
  const sentence = manner === 'friendly' ? friendly : formal
  // «درخواست مساعده، ۵ میلیون», «درخواست بازدید، ۲۵ نفر»
  const said = written(text.replace(/(?<= و )برگشت (?=\S)/u, 'بازپرداخت '), 'formal')
    // The reader is that company.
    .replace(/^(درخواست همکاری) (?:با|از) یک [^،]+?(?=،| به ?‌?عنوان | در |$)/u, '$1')
    .replace(/^(درخواست [^،]+)، (?=[\d۰-۹]+ (?:هزار|میلیون|میلیارد)(?: تومان)?(?:$|،))/u, '$1 به مبلغ ')
    .replace(/^(درخواست [^،]+)، ([\d۰-۹]+ نفر)$/u, '$1 ($2)')
    .replace(matter === 'declaration' ? /^(?:والدین|پدر|مادر|کتبی) (?=برای|از|به|جهت)/u : /(?!)/, '')
    .replace(matter === 'condolence' ? /(?<!\p{L})(?:از دست دادن|مرگ)(?= \S)/u : /(?!)/, 'درگذشت')
  const isDeed = matter === 'apology' && isSaid(said) && !/^(?:که|از|بابت|برای|به خاطر|بخاطر) /.test(said)
  const about = matter === 'invitation' && !/^(?:به|برای) /.test(said) ? `به ${said}` : isDeed ? `که ${said}` : said
  // «عذر می‌خواهم که …»
  const isClause = about.startsWith('که ')
  const within = matter === 'refusal' || matter === 'complaint' ? /^(.+?)، (.+)$/u : aside
  const [, named = about, further] = (!endsWithNoun.includes(matter) && within.exec(about)) || []
  // «انصراف از کلاس و پس گرفتن شهریه»
  // «مرخصی برای فردا صبح، بردن بچه به واکسن»
  const noted = matter === 'request' && !further ? named.replace(/^([^،]+)، ([^،]+)$/u, '$1 ($2)') : named
  const [, left, back] =
    (matter === 'declaration' && /^(.+?) و (?:درخواست )?(?:پس گرفتن|بازپرداخت|برگشت|استرداد) (.+)$/u.exec(named)) || []
  const core = isClause ? `${sentence('', noun).slice(0, -1)} ${about}.` : sentence(left ?? noted, noun)
  // «شکایت از فروشگاه، گوشی که خریدم …»: what is told besides is no part of its name.
  const subject = titleOf(
    isClause ? noun : say`${noun} ${matter === 'complaint' || isSaid(further ?? '') ? named : about}`,
  )
  return {
    subject,
    short: noun || subject,
    clear: `دربارهٔ ${subject.replace(/ دربارهٔ?/, '')}`,
    core: [
      [reason && `چون ${written(reason, 'formal')}`, sender && written(sender, 'formal'), core]
        .filter(Boolean)
        .join('، '),
      ...(back ? [`خواهشمندم ${back} را به من بازگردانید.`] : []),
      ...(further && !isClause ? [`${isTime.test(further) ? 'زمان: ' : ''}${further}.`] : []),
    ],
    // Who thanks others speaks to nobody of «لطف شما».
    more: [matter !== 'thanks' || /شما|ید(?!\p{L})/u.test(core) ? wishBehind(matter, about) : undefined].filter(
      (wish) => wish !== undefined,
    ),
    mood,
  }
}

/** «سه‌شنبه عروسی خواهرمه» has turned out to be a sentence, and fits within none of ours. */
const saysItself = (text: string) =>
  /^(?!که )(?!.* که ).*(?<!\p{L})(?:است|هستند|هستم|را)(?!\p{L})/u.test(written(text, 'formal'))

export const persian = ({ matter, form, ...point }: Point, manner: Manner, isNear = false): Wording =>
  form
    ? { ...form, short: form.subject, clear: `دربارهٔ ${form.subject}`, more: form.more ? [form.more] : [] }
    : matter && !saysItself(point.text)
      ? statement({ ...point, matter }, manner)
      : ownWords(point, manner, isNear)

/** Answers an e-mail that brought an "offer": «دعوت», «پیشنهاد», or only «پیام». */
export function persianDecision(
  decision: Decision,
  { offer, time, isYesOrNo }: { offer: string; time?: string; isYesOrNo: boolean },
  manner: Manner,
): Wording {
  const isFormal = manner === 'formal'
  const thanks = isFormal ? `از ${offer} شما سپاسگزارم.` : `ممنون از ${offer} شما.`
  switch (decision) {
    case 'acceptance':
      return {
        subject: offer === 'پیام' ? 'پاسخ به پیام شما' : `پذیرش ${offer} شما`,
        short: 'موافقم',
        clear: say`موافقت با ${offer} شما ${time && `برای ${time}`}`,
        core: [
          offer === 'پیام'
            ? `${thanks} ${isYesOrNo ? 'پاسخ من مثبت است' : 'با آنچه نوشته‌اید موافقم'}.`
            : `${thanks} آن را با کمال میل می‌پذیرم.`,
          ...(time ? [isFormal ? `${time} برای من مناسب است.` : `${time} برایم خوب است.`] : []),
        ],
        mood: 'news',
      }
    case 'refusal':
      return {
        subject: `پاسخ به ${offer} شما`,
        short: `دربارهٔ ${offer} شما`,
        clear: `سپاس از ${offer} شما و پوزش از نپذیرفتن آن`,
        core: [thanks, isFormal ? 'متأسفانه امکان پذیرش آن را ندارم.' : 'ولی این بار نمی‌توانم قبول کنم.'],
        mood: 'news',
      }
    case 'delay':
      return {
        subject: `زمان بیشتر برای پاسخ به ${offer} شما`,
        short: `دربارهٔ ${offer} شما`,
        clear: `درخواست فرصت بیشتر برای پاسخ به ${offer} شما`,
        core: [thanks, isFormal ? 'برای پاسخ دادن به زمان بیشتری نیاز دارم.' : 'برای جواب دادن کمی وقت می‌خواهم.'],
        mood: 'news',
      }
    case 'question':
      return {
        subject: `پرسش دربارهٔ ${offer} شما`,
        short: 'یک پرسش',
        clear: `درخواست توضیح بیشتر دربارهٔ ${offer} شما`,
        core: [
          thanks,
          isFormal
            ? 'پیش از پاسخ دادن به اطلاعات بیشتری نیاز دارم؛ خواهشمندم بیشتر توضیح دهید.'
            : 'قبل از اینکه جواب بدهم، می‌شود کمی بیشتر توضیح بدهید؟',
        ],
        mood: 'question',
      }
  }
}
