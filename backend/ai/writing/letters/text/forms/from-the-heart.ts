import { say } from '#backend/ai/hub/text-tools/say.ts'
import { nounAsWritten } from '../as-written.ts'
import type { Form } from './form.ts'

/** Whom a text is for, and how that one's occasion is told. */
interface Told {
  reader: string
  /** «که کنکور داره» */
  told: string
  /** Without «که», «برای» and the like. */
  rest: string
  request: string
}

/** «سکته کرده و بیمارستانه بنویس زود خوب بشه» */
const ill =
  /^(?:که )?(?:خیلی )?(?:(?:تو |توی |در )?(?:مریض|بیمار|بستری|بیمارستان)(?:ه|ه‌)?(?: (?:است|شده|بستریه|هست))?|سکته کرده|تصادف کرده|(?:\S+ش ر[وا] )?عمل(?: \S+)? (?:کرده|شده|داشته)|(?:(?:فردا|جمعه|\S*شنبه) )?عمل دار[هد]|سرما خورده|(?:پا|دست)ش شکسته)(?: و (?:بیمارستانه|بستریه|مریضه|تو بیمارستانه|خونه‌ست))?(?: (?:بنویس|بگو))?(?: (?:آرزوی سلامتی|ایشالا|ان‌شاءالله|انشالله|امیدوارم|آرزو می‌کنم))*(?: (?:زودتر|زود|هرچه زودتر|زود زود))?(?: (?:خوب (?:بشه|شه|بشن|بشود)))?$/u

/** «طلاق گرفته و حالش بده» */
const hardTimes =
  /^(?:که )?(?:(?:از \S+ )?(?:طلاق گرفته|جدا شده)|نامزدیش (?:به ?هم|بهم) خورده|(?:از کار )?(?:بیکار|اخراج) شده|(?:کار|شغل)ش(?: ر[وا])? از دست داده|(?:تو |توی |در )?(?:کنکور|آزمون\S*|امتحانش?) (?:قبول نشده|رد شده|خراب کرده)|ورشکست شده|افسرده شده|حالش (?:بده|خوب نیست))(?: و (?:حالش (?:بده|خوب نیست)|(?:خیلی )?ناراحته|تنهاست|افسرده شده))?$/u

/** «همکارم که داره از شرکت میره» */
const leaves =
  /^(?:که )?(?:داره |دارد )?(?:از (?:شرکت|اینجا|اداره|تیم|مدرسه|پیش ما) )?(?:می‌ره|می‌رود|منتقل می‌شه|منتقل شده|جدا می‌شه|رفته)$/u
/** «پسرم که کنکور داره» */
const examined = /^(?:که )?(?:فردا |شنبه |این هفته )?(کنکور|امتحان|مسابقه|مصاحبه|آزمون)(?: \S+)? دار(?:ه|د)$/u
const mourned = /^(?:پدر|مادر|مامان|بابا|برادر|خواهر|همسر|عمو|عمه|خاله|دایی)/
const married = /^(?:همسر|شوهر|خانم|زن|نامزد)/
const parents = /^(?:پدر|مادر|مامان|بابا)/
const farAway = /^(?:تو|توی|در) (?:یه )?(?:شهر|کشور)ی? ?(?:دیگه|دیگر|خارج)\S*$/u
const thankful = /^(?:تشکر|قدردانی|سپاس)(?: از)?(?: همه[ٔ‌ی]*)?(?: (?:زحمت|محبت|مهرب[او]نی|لطف)\S*)?$/u

const warm = (subject: string, core: string[], more?: string): Form => ({ subject, core, more, mood: 'warm' })

/** Nobody asks for these in a noun that fits a sentence. Each says only what is true for everybody who asks for it. */
export function fromTheHeart({ reader, told, rest, request }: Told): (Form & { isToNobody?: boolean }) | undefined {
  if (/^(?:که )?خوش ?‌?آمد(?: ?‌?گویی)?$/u.test(told) || (told === '' && /خوش ?‌?آمد/u.test(request)))
    return warm(
      'خوش آمدید',
      ['به جمع ما خوش آمدید.'],
      'از آشنایی با شما خوشحالیم. اگر کمکی لازم داشتید، با کمال میل در کنارتان هستیم.',
    )
  const suffered = told.replace(/^آرزوی سلامتی /, '')
  if (ill.test(suffered)) {
    const [, part = ''] = /(\S{2,}?)(?:‌?ا)?ش ر[وا] عمل/u.exec(suffered) ?? []
    const what = /عمل/.test(suffered)
      ? say`عمل ${nounAsWritten(part).replace(/[او]$/u, '$&ی')}`
      : /تصادف/.test(suffered)
        ? 'تصادف'
        : 'بیماری'
    return warm('آرزوی سلامتی', [
      `از ${what} شما باخبر شدم و از صمیم قلب آرزو می‌کنم هرچه زودتر سلامتی خود را به دست آورید.`,
    ])
  }
  if (leaves.test(told))
    return warm(
      'خداحافظی',
      ['از همراهی با شما خوشحال بودم و جای شما میان ما خالی خواهد بود.'],
      'برایتان آرزوی موفقیت دارم.',
    )
  const [, exam] = examined.exec(told) ?? []
  if (exam)
    return warm(
      `آرزوی موفقیت در ${exam}`,
      [`برای ${exam} شما آرزوی موفقیت دارم.`],
      'به تلاش و توانایی شما ایمان دارم؛ با آرامش و امید پیش بروید.',
    )
  if (hardTimes.test(told))
    return warm(
      'کنارتان هستم',
      ['می‌دانم روزهای سختی را می‌گذرانید. کنار شما هستم و هر کمکی از دستم برآید انجام می‌دهم.'],
      'امیدوارم به‌زودی روزهای بهتری از راه برسد.',
    )
  const [, day] = /^(سالگرد|چهلم|هفتم) ?(?:فوت|درگذشت|مرگ)?$/u.exec(rest) ?? []
  if (day && mourned.test(reader)) {
    const subject = `${day} درگذشت ${nounAsWritten(reader)}`
    const core = [`در ${subject}، یاد و خاطرهٔ او را گرامی می‌داریم.`]
    return { subject, core, more: 'روحش شاد و یادش گرامی.', mood: 'sad', isToNobody: true }
  }
  const isLoving = /عاشقانه|قشنگ|زیبا|احساسی|محبت/.test(request) && (rest === '' || farAway.test(rest))
  const isAnniversary = /^سالگرد ازدواج(?:مون|مان)$/.test(rest)
  if (married.test(reader) && (isLoving || isAnniversary))
    return warm(
      isAnniversary ? 'سالگرد ازدواجمان' : 'برای شما',
      [...(isAnniversary ? ['سالگرد ازدواجمان مبارک.'] : []), 'دوستتان دارم و از اینکه همراه زندگی من هستید خوشحالم.'],
      'امیدوارم سال‌های زیادی در کنار هم، سالم و شاد باشیم.',
    )
  if (parents.test(reader) && (isLoving || thankful.test(rest)))
    return warm(
      'سپاس از شما',
      ['از همهٔ مهربانی‌ها و زحمت‌های شما سپاسگزارم و دوستتان دارم.'],
      'برایتان سلامتی و شادی آرزو می‌کنم.',
    )
  return undefined
}
