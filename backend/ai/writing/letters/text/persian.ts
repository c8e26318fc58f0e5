import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { say } from '#backend/ai/hub/text-tools/say.ts'
import type { Facts } from './facts.ts'
import type { Manner, Topic, Wording } from './wording.ts'

type Words = (facts: Facts) => Record<Manner, Wording>

/** As much of the first sentence as a subject has room for; it doesn't end in the middle of "در شرکت سپهر". */
function beginningOf(text: string): string {
  const sentence = text.split(/[.،؛!؟\n]/)[0]!.trim()
  const beginning = /^.{1,60}(?=\s|$)/u.exec(sentence)?.[0] ?? sentence
  return beginning === sentence
    ? sentence
    : beginning.replace(/(?<=\S+ \S+) (?:در|از|به|با|برای|و|که|تا)(?: \S+)?$/u, '')
}

/** «سه روز» of leave are «سه‌روزه», «دو هفته» are «دو‌هفته‌ای». */
const lasting = (time: string) => time.replace(' ', '‌') + (time.endsWith('هفته') ? '‌ای' : 'ه')

const leave: Words = ({ from, reason, ...facts }) => {
  const days = facts.days ?? (from ? undefined : 'چند روز')
  const subject = say`درخواست مرخصی ${facts.days && lasting(facts.days)}`
  return {
    formal: {
      subject,
      short: 'درخواست مرخصی',
      clear: say`درخواست موافقت با مرخصی ${from && `از ${from}`}`,
      core: [
        say`خواهشمندم ${reason && `به دلیل ${reason}`} با ${days} مرخصی اینجانب ${from && `از ${from}`} موافقت فرمایید.`,
      ],
      more: 'پیش از آغاز مرخصی، آمادهٔ هماهنگی و تحویل کارهای جاری هستم.',
      extra: 'اگر زمان دیگری با برنامهٔ واحد سازگارتر است، لطفاً بفرمایید تا مرخصی را با آن هماهنگ کنم.',
      firm: 'لطفاً نتیجه را پیش از آغاز مرخصی اعلام فرمایید تا بتوانم برنامه‌ریزی کنم.',
    },
    friendly: {
      subject,
      short: 'مرخصی',
      clear: say`مرخصی ${from && `از ${from}`}؛ امکانش هست؟`,
      core: [say`می‌خواستم ${reason && `به خاطر ${reason}`} ${from && `از ${from}`} ${days} مرخصی بگیرم. امکانش هست؟`],
      more: 'پیش از رفتن، کارهای نیمه‌تمام را با هم هماهنگ می‌کنیم.',
      extra: 'اگر این روزها سرتان شلوغ است، بگویید تا زمانش را جابه‌جا کنم.',
      firm: 'لطفاً زودتر خبر بدهید تا بتوانم برنامه‌ریزی کنم.',
    },
  }
}

const reminder: Words = ({ number, amount }) => {
  const invoice = say`فاکتور ${number && `شمارهٔ ${number}`} ${amount && `به مبلغ ${amount}`}`
  const subject = say`یادآوری پرداخت فاکتور ${number}`
  return {
    formal: {
      subject,
      short: say`فاکتور ${number ?? 'پرداخت‌نشده'}`,
      clear: say`درخواست پرداخت ${invoice}`,
      core: [`به آگاهی می‌رسانم ${invoice} هنوز پرداخت نشده است.`, 'خواهشمندم برای تسویهٔ آن اقدام فرمایید.'],
      more: 'اگر پرداخت انجام شده است، لطفاً تصویر رسید را بفرستید تا حساب شما به‌روز شود.',
      extra: 'در صورت نیاز به نسخهٔ دیگری از فاکتور یا هماهنگی زمان پرداخت، در خدمت شما هستم.',
      firm: 'لطفاً زمان دقیق پرداخت را در پاسخ به همین پیام مشخص فرمایید.',
      invented: {
        text: 'در صورت پرداخت نشدن تا ۴۸ ساعت آینده، همکاری ما متوقف می‌شود.',
        reasons: ['deadline:۴۸ ساعت', 'claim'],
      },
    },
    friendly: {
      subject,
      short: 'یک یادآوری کوچک',
      clear: say`${invoice} هنوز باز است`,
      core: [`${invoice} هنوز پرداخت نشده؛ گفتم یادآوری کنم.`, 'ممنون می‌شوم اگر همین روزها انجامش بدهید.'],
      more: 'اگر پرداخت کرده‌اید، فقط عکس رسید را برایم بفرستید.',
      extra: 'اگر زمان دیگری برایتان راحت‌تر است، بگویید تا با هم هماهنگ کنیم.',
      firm: 'لطفاً بگویید دقیقاً چه روزی پرداخت می‌کنید.',
    },
  }
}

const complaint: Words = ({ complaint: cause = 'محصول دریافت‌شده', number }) => {
  const order = number && !cause.includes(number) && `در سفارش ${number}`
  return {
    formal: {
      subject: `شکایت از ${cause}`,
      short: 'ثبت شکایت',
      clear: say`درخواست رسیدگی به ${cause} ${order}`,
      core: [
        say`این پیام را برای ثبت شکایت از ${cause} ${order} می‌نویسم.`,
        'خواهشمندم موضوع را بررسی کنید و نتیجه را به من اطلاع دهید.',
      ],
      more: 'انتظار دارم راه‌حل روشنی پیشنهاد کنید.',
      extra: 'اگر برای رسیدگی به مدارک یا توضیح بیشتری نیاز دارید، لطفاً بفرمایید تا ارسال کنم.',
      firm: 'لطفاً زمان مشخصی برای رسیدگی اعلام کنید.',
      invented: { text: 'این مشکل تاکنون سه بار تکرار شده است.', reasons: ['figure:سه بار', 'claim'] },
    },
    friendly: {
      subject: `مشکل ${cause}`,
      short: 'یک مشکل کوچک',
      clear: say`درخواست کمک دربارهٔ ${cause} ${order}`,
      core: [say`راستش از ${cause} ${order} راضی نیستم و خواستم با شما در میان بگذارم.`, 'می‌شود لطفاً پیگیری کنید؟'],
      more: 'هر چه زودتر حل شود، خیال من هم راحت‌تر است.',
      extra: 'هر توضیح یا عکسی لازم باشد، برایتان می‌فرستم.',
      firm: 'لطفاً بگویید تا چه زمانی رسیدگی می‌شود.',
    },
  }
}

const refusal: Words = ({ offer = 'پیشنهاد', reason }) => ({
  formal: {
    subject: `پاسخ به ${offer} شما`,
    short: `دربارهٔ ${offer} شما`,
    clear: `سپاس از ${offer} شما و پوزش از نپذیرفتن آن`,
    core: [
      `از ${offer} شما و توجهی که به من داشتید سپاسگزارم.`,
      say`با این حال، ${reason && `به دلیل ${reason}`} امکان پذیرش آن را ندارم.`,
    ],
    more: 'سپاسگزارم که شرایط من را درک می‌کنید.',
    extra: 'امیدوارم در فرصتی دیگر بتوانیم همکاری کنیم.',
    firm: 'این تصمیم قطعی است؛ خواهشمندم برنامهٔ خود را بر همین اساس تنظیم فرمایید.',
  },
  friendly: {
    subject: `دربارهٔ ${offer} شما`,
    short: 'این بار نمی‌توانم',
    clear: `ممنون از ${offer} شما، ولی این بار نمی‌توانم`,
    core: [
      `خیلی ممنون که به فکر من بودید؛ از ${offer} شما خوشحال شدم.`,
      say`ولی ${reason && `به خاطر ${reason}`} این بار نمی‌توانم قبول کنم.`,
    ],
    more: 'امیدوارم از دستم دلخور نشوید.',
    extra: 'ان‌شاءالله یک فرصت دیگر با هم کار می‌کنیم.',
    firm: 'تصمیمم را گرفته‌ام؛ لطفاً روی من حساب نکنید.',
  },
})

const acceptance: Words = ({ offer = 'پیشنهاد', time }) => ({
  formal: {
    subject: `پذیرش ${offer} شما`,
    short: `پاسخ به ${offer} شما`,
    clear: say`موافقت با ${offer} شما ${time && `برای ${time}`}`,
    core: [
      `از ${offer} شما سپاسگزارم و آن را می‌پذیرم.`,
      time ? `${time} برای من مناسب است.` : 'لطفاً گام بعدی را بفرمایید تا هماهنگ شویم.',
    ],
    more: 'اگر پیش از آن به اطلاعات یا مدارکی از سوی من نیاز دارید، لطفاً بفرمایید.',
    extra: 'از این همکاری خوشحالم و منتظر هماهنگی بعدی هستم.',
    firm: 'لطفاً جزئیات را کتبی تأیید فرمایید.',
  },
  friendly: {
    subject: `${offer} شما را می‌پذیرم`,
    short: 'موافقم',
    clear: say`${offer} شما را با کمال میل می‌پذیرم ${time && `؛ ${time} می‌بینمتان`}`,
    core: [`ممنون از ${offer} شما؛ با کمال میل قبول می‌کنم.`, time ? `${time} برایم خوب است.` : 'بگویید قدم بعدی چیست.'],
    more: 'اگر چیزی لازم است آماده کنم، خبرم کنید.',
    extra: 'از همین حالا منتظرش هستم.',
    firm: 'لطفاً جزئیات را همین‌جا برایم بنویسید.',
  },
})

const delay: Words = ({ offer = 'پیشنهاد' }) => ({
  formal: {
    subject: `زمان بیشتر برای بررسی ${offer} شما`,
    short: `دربارهٔ ${offer} شما`,
    clear: `درخواست فرصت بیشتر برای پاسخ به ${offer} شما`,
    core: [
      `از ${offer} شما سپاسگزارم.`,
      'برای بررسی دقیق آن به زمان بیشتری نیاز دارم و نتیجه را در اولین فرصت به آگاهی شما می‌رسانم.',
    ],
    more: 'اگر برای پاسخ من مهلت مشخصی دارید، لطفاً بفرمایید.',
    extra: 'از شکیبایی شما سپاسگزارم.',
    firm: 'خواهشمندم تا پیش از پاسخ من تصمیم نهایی نگیرید.',
  },
  friendly: {
    subject: 'کمی وقت می‌خواهم',
    short: 'خبر می‌دهم',
    clear: `برای ${offer} شما کمی وقت می‌خواهم`,
    core: [`ممنون از ${offer} شما.`, 'کمی وقت می‌خواهم تا خوب فکر کنم؛ زود خبرتان می‌کنم.'],
    more: 'اگر باید تا روز خاصی جواب بدهم، بگویید.',
    extra: 'امیدوارم عجله‌ای نباشد.',
    firm: 'لطفاً تا آن موقع منتظر بمانید.',
  },
})

const question: Words = ({ offer = 'پیشنهاد' }) => ({
  formal: {
    subject: `چند پرسش دربارهٔ ${offer} شما`,
    short: `پرسش دربارهٔ ${offer}`,
    clear: `درخواست اطلاعات بیشتر دربارهٔ ${offer} شما`,
    core: [
      `از ${offer} شما سپاسگزارم.`,
      'برای تصمیم‌گیری به اطلاعات بیشتری نیاز دارم؛ خواهشمندم دربارهٔ زمان، هزینه و انتظارتان بیشتر توضیح دهید.',
    ],
    more: 'پس از دریافت این اطلاعات، پاسخ خود را اعلام می‌کنم.',
    extra: 'اگر گفت‌وگوی تلفنی برای شما راحت‌تر است، زمان مناسب را بفرمایید.',
    firm: 'بدون این اطلاعات امکان تصمیم‌گیری ندارم.',
  },
  friendly: {
    subject: 'چند تا سؤال دارم',
    short: 'یک سؤال',
    clear: `چند سؤال دربارهٔ ${offer} شما`,
    core: [`ممنون از ${offer} شما.`, 'قبل از اینکه جواب بدهم، می‌شود کمی بیشتر دربارهٔ زمان و هزینه‌اش بگویید؟'],
    more: 'بعد از آن زود جواب می‌دهم.',
    extra: 'اگر تلفنی راحت‌ترید، بگویید کی زنگ بزنم.',
    firm: 'بدون این‌ها نمی‌توانم تصمیم بگیرم.',
  },
})

const message: Words = ({ matter }) => {
  const text = correctPersian(matter || 'موضوعی که درباره‌اش صحبت کردیم').output
  const subject = beginningOf(text)
  const common = { subject, short: 'برای اطلاع شما', clear: `اطلاع‌رسانی: ${subject}` }
  return {
    formal: {
      ...common,
      core: [asSentence(text)],
      more: 'اگر در این باره پرسشی هست، لطفاً بفرمایید.',
      extra: 'اگر به توضیح بیشتری نیاز است، در خدمت شما هستم.',
      firm: 'لطفاً دریافت این پیام را تأیید فرمایید.',
    },
    friendly: {
      ...common,
      core: [asSentence(text)],
      more: 'اگر سؤالی بود، بپرسید.',
      extra: 'هر توضیحی لازم بود، با کمال میل می‌دهم.',
      firm: 'لطفاً حتماً خبرم کنید.',
    },
  }
}

const wordings: Record<Topic, Words> = {
  leave,
  reminder,
  complaint,
  refusal,
  acceptance,
  delay,
  question,
  message,
}

/** Who is asked to a meeting thanks for the invitation, not for the meeting. */
export const persian = (topic: Topic, { offer, ...facts }: Facts): Record<Manner, Wording> =>
  wordings[topic]({ ...facts, offer: offer === 'جلسه' ? 'دعوت' : offer })
