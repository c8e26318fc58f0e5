import { isAdjective, isEntry, isNoun, isWritten } from '../words/dictionary.ts'
import { isPastStem, isVerb } from '../words/verbs.ts'
import { wordList, wordPairs } from '../words/word-table.ts'
import { stiffWordsIn } from './friendly-words.ts'
import { asWord, type Wording } from './reworded.ts'
import { pastStems, presentStems } from './spoken-verbs.ts'

// Written words as friends type them. What isn't surely spoken otherwise stays as it is written.

/** What has the same on both sides would be taken for a verb, or for something expensive. */
const others = wordPairs(`
درآمد=درآمد درآمدم=درآمدم درآمدت=درآمدت درآمدش=درآمدش گرانش=گرانش آن=اون او=اون همان=همون کدام=کدوم نیز=هم چنانچه=اگه باشد=باشه نباشد=نباشه باشند=باشن نباشند=نباشن دارد=داره دارند=دارن ندارد=نداره ندارند=ندارن هستند=هستن نیستند=نیستن
کنند=کنن شوم=بشم شوی=بشی شود=بشه شویم=بشیم شوید=بشید شوند=بشن دهم=بدم دهد=بده دهیم=بدیم دهید=بدید دهند=بدن بشویید=بشورید بشوییم=بشوریم
کودک=بچه یکدیگر=همدیگه همدیگر=همدیگه فرزندم=بچه‌م فرزندانم=بچه‌هام خودرو=ماشین خودروی=ماشین خودروها=ماشین‌ها خودروهای=ماشین‌های بدهی=بدهی ایشان=ایشون چگونه=چطور مانند=مثل کودکم=بچه‌م عمویم=عموم دایی‌ام=داییم خداوند=خدا پزشک=دکتر پزشکم=دکترم آرام=آروم کوچک=کوچیک تاکنون=تا_حالا سپس=بعد پاسخ=جواب پاسخی=جوابی سرانجام=آخرش نخستین=اولین هنگام=موقع ناگهان=یهو برخی=بعضی ایستاده=ایستاده آویزان=آویزون کارتان=کارتون کارمان=کارمون حالتان=حالتون
می‌ایستد=می‌ایسته می‌ایستند=می‌ایستن مرا=من_رو جایشان=جاشون جایش=جاش آنجا=اونجا اندکی=یه_کم غذایش=غذاش پشیمان=پشیمون مهمان=مهمون برایم=برام برایت=برات برایش=براش برایمان=برامون برایتان=براتون برایشان=براشون
`)

/** «گران» is spoken «گرون», and «تهران» as it is written. */
const withUn = new RegExp(
  `^(${wordList('ن بار خیاب مهرب زمست تابست ارز گر آس مید دند آسم جو پنه تم شیط دند گلد استخ مهم ساختم').join('|')})ان(?=‌|[یهمتش]?$|ها|تر)`,
)

/** «توان» is spoken «تون»; of several ways the first one counts. */
const spokenStems = new Map([...presentStems].reverse().map(([spoken, written]) => [written, spoken]))
/** Behind «ب» and «ن» some stems begin otherwise: «بیاید», «بیفتد». */
const joinedStems = wordPairs('یای=یا یاور=یار یفت=یفت یانداز=نداز ینداز=نداز نشین=شین')
const endings = wordPairs('یم=یم ید=ید ند=ن م=م ی=ی د=ه')

/** «می‌ماند» and «نخورد» are also what somebody did. */
const mayBePast = (stem: string, ending: string, isWish: boolean) =>
  ending === 'د' && !isWish && (isPastStem(`${stem}د`.replace('آ', 'ا')) || /(?<!^(?:تو|د))ان$/.test(stem))

/** «بگویند» as «بگن», «می‌آید» as «میاد» */
function spokenPresent(word: string): string | undefined {
  const [, before = '', rest = ''] = /^(بر(?=گرد)|(?:بر|در|باز)?(?:ن?می‌|[بن]))(.+)$/.exec(word) ?? []
  for (const [ending, its] of endings) {
    if (!rest.endsWith(ending)) continue
    const stem = rest.slice(0, -ending.length)
    const spoken = (/[بن]$/.test(before) ? joinedStems.get(stem) : undefined) ?? spokenStems.get(stem)
    // «می‌روید» is also what plants do.
    if (!spoken || word === 'می‌روید' || mayBePast(stem, ending, before.endsWith('ب'))) continue
    const isJoined = /^(?:ا|فت|ندا)/.test(spoken)
    return (isJoined ? before.replace('‌', '') : before) + spoken + (ending === 'د' && /ا$/.test(spoken) ? 'د' : its)
  }
  return undefined
}

/** Friends type «گذاشتم», too. */
const spokenPast = new Map([...pastStems].map(([spoken, written]) => [written, spoken]))
spokenPast.delete('گذاشت')
const past = new RegExp(`^((?:بر|در)?ن?(?:می‌)?)(${[...spokenPast.keys()].join('|')})(م|ی|یم|ید|ند|ه|ن)?$`)
/** «گرفته‌اند» is spoken like «گرفتند»; «نوشته‌ای» may be a text. */
const perfect = /^(.+)ه‌(ا?(?:م|ی|یم|ید|ند))$/

/** «کرده‌ای», but «نوشته‌ای» may be a text. */
const youDid = /^(ن?(?:کرد|رفت|آمد|آورد|شد|گرفت|خورد|دید|داد|خرید|گذاشت|فرستاد|خواند|زد))ه‌ای$/

/** Of «رنجید» and the like there is no list. */
const isTold = (stem: string) => isPastStem(stem) || /..ید$|^کند$/.test(stem)

/** «ماندند» is spoken «موندن». */
function spokenPastOf(word: string): string | undefined {
  const [, done = '', who = ''] = perfect.exec(word.replace(youDid, '$1ه‌ی')) ?? []
  const told = done && isTold(done.replace(/^نی?(?=ا)|^ن/, '').replace('آ', 'ا')) ? done + who.replace('ا', '') : word
  const spoken = told.replace(past, (all, before, stem, ending) =>
    // «نماند» may be a wish.
    /ن|می/.test(before) && !ending && /ان?د$/.test(stem) ? all : before + spokenPast.get(stem) + (ending ?? ''),
  )
  const shorter =
    /[تد]ند$/.test(spoken) && (spoken !== word || isVerb(word.replace('آ', 'ا')) || word.endsWith('یدند'))
      ? spoken.slice(0, -1)
      : spoken
  return shorter === word ? undefined : shorter
}

/** «کتابتان», but «دوستان» */
function withSpokenOwner(word: string): string {
  const [, thing = '', owner] = /^(.+?)‌?([متش])ان$/.exec(word) ?? []
  const isOwned = isNoun(thing) || (thing.length > 3 && isWritten(thing)) || /^(?:خود|برای|.+ها?ی?)$/.test(thing)
  if (!isOwned || isNoun(word) || isNoun(thing + owner)) return word
  return `${word.slice(0, -2)}ون`.replace(/های(?=.ون$)/, 'ها')
}

/** A written word as friends type it; the word itself where it is spoken as it is written. */
function spokenWord(written: string): string {
  // «بازمی‌گردم»
  const word = written.replace(/^باز(?=(?:ن?می‌)?گ(?:رد|شت))/, 'بر')
  const known = others.get(word) ?? spokenPresent(word) ?? spokenPastOf(word)
  if (known) return known
  if (/^(?:آشپز|دارو|کتاب|کار|صاحب‌?)?خانه(?:$|ٔ|‌(?:[اهمتشس]))/.test(word))
    return withSpokenOwner(word).replace('خانه', 'خونه')
  return (
    withSpokenOwner(word)
      .replace(withUn, '$1ون')
      // «کتاب‌هایم», «پایم»
      .replace(/^(.+ا)ی([متش])$/, (all, thing, owner) =>
        (isNoun(thing.replace(/‌?ها$/, '')) && thing.endsWith('ها')) || (isNoun(thing) && !isEntry(all))
          ? thing + owner
          : all,
      )
  )
}

/** What will be is told like what is. */
const present = wordPairs(`
کرد=می‌کن شد=می‌ش داد=می‌د گرفت=می‌گیر رفت=می‌ر رسید=می‌رس پرداخت=می‌پرداز فرستاد=می‌فرست زد=می‌زن ماند=می‌مون گفت=می‌گ خواند=می‌خون خرید=می‌خر فروخت=می‌فروش دید=می‌بین نوشت=می‌نویس
ساخت=می‌ساز گذاشت=می‌ذار توانست=می‌تون دانست=می‌دون برد=می‌بر آمد=میا آورد=میار افتاد=میفت داشت=دار کشید=می‌کش پخت=می‌پز بست=می‌بند شست=می‌شور پوشید=می‌پوش خوابید=می‌خواب فهمید=می‌فهم پذیرفت=می‌پذیر بخشید=می‌بخش شناخت=می‌شناس
نشست=می‌شین شنید=می‌شنو پرسید=می‌پرس انداخت=مینداز برداشت=برمی‌دار برگشت=برمی‌گرد بازگشت=برمی‌گرد خورد=می‌خور
`)
const being = wordPairs('م=هستم ی=هستی د=هست یم=هستیم ید=هستید ند=هستن')

/** «نخواهند داشت» is «ندارن»; a future without a known present stays written. */
function spokenFuture(all: string, no: string, ending: string, done: string): string {
  if (done === 'بود') return (no + being.get(ending)!).replace('نه', 'نی')
  if (done === 'یافت') return `پیدا ${no}می‌کن${endings.get(ending)}`
  const stem = present.get(done)
  return stem ? no + stem + (stem === 'میا' && ending === 'د' ? 'د' : endings.get(ending)!) : all
}

const isPast = (word: string) =>
  !/^ن?می|[تد]ن$/.test(word) && isVerb(word) && isPastStem(word.replace('آ', 'ا').replace(/^ن|(?:ی?م|ی|ید|ند)$/g, ''))

/** «می‌خواهد پزشک شود و درس می‌خواند»: beside what is now, «می‌خواند» is no past either. */
function asNow(sentence: string): string {
  const words = sentence.match(/[\p{L}‌]+/gu) ?? []
  const isNow =
    words.some(
      (word) =>
        /^(?:ن?دارد|شود|باشد|کند|دهد|است|سال‌?ه|ماهه|روزه)$/.test(word) ||
        (/^ن?می‌.*د$/.test(word) && spokenPresent(word)),
    ) && !words.some(isPast)
  return isNow
    ? sentence.replace(/(?<![\p{L}‌])(ن?می‌)(خور|بر|آور|مان|خوان|رسان)د(?![\p{L}‌])/gu, (_, may, stem) =>
        stem === 'آور' ? `${may.slice(0, -1)}اره` : `${may}${spokenStems.get(stem)}ه`,
      )
    : sentence
}

const selves = wordPairs('یم=خودمون ید=خودتون ن=خودشون م=خودم')

/** Whose it is the verb says: «رسید خود را نگه دارید» is «رسید خودتون». */
function ownSelf(after: string): string {
  const saysWho = (part: string) => isVerb(part.trim().split(' ').at(-1)!) || /(?:^| )(?:در|بر)?آور\S+$/.test(part)
  const clause = after.split(/[،؛:]| (?:و|تا|که|ولی|اما|یا) /).find(saysWho) ?? ''
  if (!clause) return 'خود'
  const [, will] = / خواه(ند|ی?[مد]) \S+$/.exec(clause) ?? []
  if (will) return selves.get(will.replace('ند', 'ن')) ?? 'خودش'
  const verb = clause.trim().split(' ').at(-1)!
  // «شنید» and «کرد» have no ending.
  if (isPastStem(verb.replace('آ', 'ا').replace(/^ن/, ''))) return 'خودش'
  return selves.get(/(?:ی?[مد]|ن)$/.exec(spokenWord(verb))?.[0] ?? '') ?? 'خودش'
}

/** What things and people have; of anything else «او» and «آن» may begin something new. */
const belongings =
  'قیمت|کیفیت|رنگ|شهریه|هزینه|اندازه|وزن|طعم|مزه|بو|نام|اسم|شماره|آدرس|نشانی|شرایط|تعداد|ارزش|مبلغ|معنی|دلیل|علت|نتیجه|بقیه|تمدید|خرید|فروش|تعمیر|نصب|حقوق|حال|خانه|اتاق|صدا|حرف|نظر|کنار|دست|چشم|لباس|رفتار|اخلاق|سن|شغل|مراسم|جشن|تولد|عروسی|پدر|مادر|ماشین|گوشی'

const people = wordPairs('کودکان=بچه‌ها فرزندان=بچه‌ها مهمانان=مهمون‌ها پزشکان=دکترها همسایگان=همسایه‌ها')

/** «همسایگان عزیز» are «همسایه‌های عزیز»; whether a noun behind them belongs to them nobody can tell. */
function spokenPeople(all: string, many: string, next: string | undefined): string {
  const spoken = people.get(many)!
  if (!next || isVerb(next) || /^(?:ر[او]|و|که|باید|نباید|در|به|از|با|تا|هم|هنوز|ساعت|همه)$/.test(next)) return spoken
  return /^(?:من|ما|شما|این|آن|اون|خود\S*|[\d۰-۹]+)$/.test(next) || isAdjective(next) ? `${spoken}ی` : all
}

/** «به او» */
const withHim = wordPairs('به=بهش از=ازش با=باهاش برای=براش')

export const spokenForms: Wording[] = [
  [/(?<![\p{L}‌])(خسته|آماده|زنده|گرسنه|تشنه|شرمنده|وابسته)‌اند(?![\p{L}‌])/gu, '$1‌ن'],
  // «مهربان‌اند»
  [/(?<![\p{L}‌])(\p{L}+[^ه\P{L}])‌اند(?![\p{L}‌])/gu, (_, how) => `${spokenWord(how!)}ن`],
  [new RegExp(`${asWord(`(${[...people.keys()].join('|')})`)}(?= ([\\p{L}‌]+)|)`, 'gu'), spokenPeople as Wording[1]],
  [/(?<![\p{L}‌])(به|از|با|برای) او(?![\p{L}‌]| که)/gu, (_, with_) => withHim.get(with_!)!],
  // «پنجره را شکسته است», but «پنجره شکسته است»
  [/(?<=(?<!\p{L})ر[او] [^.،!؟\n]*\p{L}ه) است(?![\p{L}‌])/gu, ''],
  [/(?<![\p{L}‌])تمام(?= (?:ن?می‌|شد|کرد|کن|بش|نش|نک|خواه))/gu, 'تموم'],
  [new RegExp(asWord('(آرام|کوچک) است'), 'gu'), (_, how) => `${others.get(how!)}ه`],
  [/(?<=[\p{L}‌،] )خود(?= (?:رو|به|در|با|از|برای|نگه)(?!\p{L})([^.!؟\n]*))/gu, (_, after) => ownSelf(after!)],
  [
    new RegExp(asWord(`(${belongings}) (?:او|آن)(?= (?!رو (?!به )))`), 'gu'),
    (_, thing) => `${thing}${thing!.endsWith('ه') ? '‌' : ''}ش`,
  ],
  // «ظرف‌ها را بشویم»
  [/(?<=(?<!\p{L})ر[او] )(ب|ن?می‌)شوی([مد])(?!\p{L})/gu, (_, may, ending) => `${may}شور${endings.get(ending!)}`],
  [/(?<=(?<!\p{L})(?:سال|ماه|روز|ساعت)) است(?= که(?!\p{L}))/gu, 'ه'],
  [/[^.!؟\n]+/g, asNow],
  // «باید منتظر نماند»: only there it is surely no past.
  [
    /(?<=(?<!\p{L})(?:باید|نباید|تا|اگ[هر]|شاید|بگ\S+|ممکن\S*|می‌?خوا\S+|امیدوار\S+)(?!\p{L})[^.!؟،\n]{0,40} )ن(خور|بر|یاور|مان|خوان|رسان)د(?!\p{L})/gu,
    (_, stem) => `ن${{ یاور: 'یار' }[stem!] ?? stem!.replace('ان', 'ون')}ه`,
  ],
  // «کند» is also slow.
  [/(?<!(?:خیلی|بسیار|زیادی|کمی|سرعت\S*) )(?<![\p{L}‌])کند(?![\p{L}‌]| (?:بود|است|شد|ن?می‌?ش|هست|و آهسته|پیش))/gu, 'کنه'],
  // «نگه خواهد داشت»
  [/(?<=(?<!\p{L})(?:نگه|بر|باز|وا) )(ن?)خواهد داشت(?!\p{L})/gu, '$1می‌داره'],
  // «جداگانه است», «زیبا است», «ساخت ایران است»
  [new RegExp(asWord('(\\p{L}+اه) است'), 'gu'), '$1ه'],
  [new RegExp(asWord('(\\p{L}{2,}ه) است'), 'gu'), '$1‌ست'],
  [new RegExp(asWord('(\\p{L}+ا) است'), 'gu'), '$1ست'],
  [
    new RegExp(asWord('([\\p{L}‌]+[^اوه]) است'), 'gu'),
    // «این نام است» is no «نامه».
    (_, thing) =>
      isAdjective(thing!) || /ی$|^(?:پایان|قطع|وصل|شب)$/.test(thing!) || !isWritten(`${thing}ه`)
        ? `${thing}ه`
        : `${thing} هست`,
  ],
  [
    /(?<![\p{L}‌])(ن?)خواه(م|ی|د|یم|ید|ند) ([\p{L}]+)|[\p{L}\p{M}‌]+/gu,
    (all, no, ending, done) =>
      done === undefined
        ? spokenWord(all)
        : isPastStem(done.replace('آ', 'ا'))
          ? spokenFuture(all, no!, ending!, done)
          : all,
  ],
]

/** Written forms that are still there once all that is surely spoken otherwise has changed: «خواهند آموخت». */
export const writtenWordsIn = (text: string): string[] => [
  ...stiffWordsIn(text),
  ...(text.match(/[\p{L}\p{M}‌]+/gu) ?? []).filter(
    (word) =>
      /^(?:ن?خواه(?:م|ی|د|یم|ید|ند)|است|گردید|نمود|می‌باشد|خود)$/.test(word) ||
      /..ه‌اند$/.test(word) ||
      (/ه‌ا(?:م|ید|یم)$/.test(word) && isPastStem(word.replace(/ه‌.*/, '').replace('آ', 'ا'))) ||
      (/^ن?می‌.+ند$|[تد]ند$/.test(word) && isVerb(word.replace('آ', 'ا')) && !/ستند$/.test(word)),
  ),
]
