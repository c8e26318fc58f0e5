import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { isAdjective } from '#backend/ai/hub/words/dictionary.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { wishedFor } from '#backend/ai/hub/words/orders.ts'
import { nounAsWritten, sentences } from '../as-written.ts'
import { marked } from '../marked.ts'
import { addressed, isOfficial, isSomebody } from '../readers.ts'
import { saidToReader } from '../to-reader/said-to-reader.ts'
import { thirdPerson } from '../to-reader/you-forms.ts'
import { type Form, withoutText } from './form.ts'

const noun = '([^،.؟!:\\n]+?)'
const rest = '(?:(?:،|\\.| و) (.+))?'

interface Errand {
  pattern: RegExp
  /** What else is told speaks of others, or of the writer, and not of the reader. */
  isOfOthers?: boolean
  /** Nothing where the words don't fit after all. */
  form: (words: Slots) => Form | undefined
}

interface Slots {
  /** The nouns that stand in the pattern's places, as they are written. */
  nouns: (string | undefined)[]
  /** What else is told, as it is said to the reader. */
  told: string[]
  /** «ما کیک درست می‌کنیم» */
  areSeveral: boolean
  /** Whether the reader is an office, or leads something. */
  isOfficial: boolean
}

const errand = (pattern: string, form: Errand['form'], isOfOthers = false): Errand => ({
  pattern: new RegExp(`^${pattern}$`, 'su'),
  form,
  isOfOthers,
})

const problem =
  /^(?:(?:خاموش|خراب|کثیف|تاریک|قطع|باز|شلوغ) (?:بودن|شدن)|نداشتن|چاله|خرابی|ترکیدگی|نشت|قطعی|کمبود|نبود|وضع|رفتار|برخورد|بدرفتاری|بی‌احترامی|سر و صدا|سروصدا|آلودگی|بوی|اشتباه|تأخیر|تاخیر|کلاهبرداری|دزدی|سرقت|سگ|زباله|آشغال|سد معبر|گرانی|مزاحمت|بی‌نظمی|کیفیت|ترافیک|فاضلاب|شکستگی|گم شدن|کندی|ضعف|پارک ماشین)/u

/** They ask for nothing, or need a letter of their own. */
const isOtherKind =
  /^(?:تشکر|قدردانی|تقدیر|سپاس|تبریک|تسلیت|عذر|معذرت|پوزش|معرفی|دعوت|استعفا|انصراف|خداحافظی|شکایت|اعتراض|گلایه|یادآوری|اعلام|اطلاع|پیگیری|رد|قبول|موافقت|مخالفت|پاسخ|جواب|سؤال|سوال|پرسش|پیشنهاد|همکاری|توضیح|گزارش|تولد|روز|عید|سالگرد|این|آن|(?:\S+ )?\S{2,}[دت]ن|\S+ شدن|جمع[ ‌]?آوری)(?![\p{L}‌])/u

/** One's own. */
const absence = /^(?:غیبت(?!\S* (?:معلم|استاد|مدیر))|نیامدن|نیومدن|دیر (?:رسیدن|آمدن|اومدن))/u

/** «سالن اجتماعات ساختمان»: there is but one. */
const hall =
  /^((?:سالن|تالار|زمین|باغ|کلاس|استخر|نمازخانه)(?: (?!(?:برای|از|در|به|جمعه|[^\s،]*شنبه|ساعت|فردا|روز)(?: |$))[^\s،]+)*)/u

/** «گوشی که خریدم» is one of many; «همسایه که سگ دارد» needs no more to be known. */
const tellsWhich = /^(?:\S+ ){0,4}(?:خرید|گرفت|فرستاد|سفارش داد|دید|داشت|داد|کرد)ی?م(?:[ ،.]|$)/u

/** Letters that people ask for by their kind. What stands in them is what was typed. */
const errands: Errand[] = [
  errand(`(?:برای |جهت )?رزرو ${noun}${rest}`, ({ nouns: [what], told, areSeveral }) => ({
    subject: `رزرو ${what}`,
    core: [
      `${areSeveral ? 'مایلیم' : 'مایلم'} ${what!.replace(hall, '$1 را')} رزرو ${areSeveral ? 'کنیم' : 'کنم'}.`,
      ...told,
    ],
    more: 'خواهشمندم امکان رزرو و هزینهٔ آن را اعلام فرمایید.',
    mood: 'request',
  })),
  errand(
    `(?:برای |بابت |درباره‌?ی? )?(?:(?:استعلام|پرسیدن|گرفتن|دریافت) )?قیمت ${noun}(?: ر[وا])?(?: (?:بپرس(?:ید)?|بخواه(?:ید)?|بگیر(?:ید)?|می‌خوا(?:ه)?م|می‌خوایم|چنده|چقدره))?${rest}`,
    ({ nouns: [what], told }) => ({
      subject: `استعلام قیمت ${what}`,
      core: [`خواهشمندم قیمت ${what} را اعلام فرمایید.`, ...told],
      mood: 'request',
    }),
  ),
  errand(`(?:برای |جهت )?(?:پرسیدن|دانستن|سؤال دربارهٔ?) ${noun}${rest}`, ({ nouns: [what], told }) => ({
    subject: `پرسش دربارهٔ ${what}`,
    core: [`خواهشمندم دربارهٔ ${what} راهنمایی‌ام کنید.`, ...told],
    mood: 'question',
  })),
  errand('(?:برای |جهت )?(?:پیشنهاد )?همکاری[،:.] (.+)', ({ told, areSeveral }) => ({
    subject: 'پیشنهاد همکاری',
    core: [areSeveral ? 'مایلیم با شما همکاری کنیم.' : 'مایلم با شما همکاری کنم.', ...told],
    more: areSeveral ? 'خوشحال می‌شویم دربارهٔ جزئیات آن گفت‌وگو کنیم.' : 'خوشحال می‌شوم دربارهٔ جزئیات آن گفت‌وگو کنیم.',
    mood: 'request',
  })),
  errand(
    `معرفی خود(?:م|م[او]ن)(?: (به ?‌?عنوان [^،:.]+))?(?:[،:.] (.+))?`,
    ({ nouns: [role = ''], told, areSeveral }) => ({
      subject: 'معرفی و آشنایی',
      core: [
        (areSeveral ? `مایلیم خودمان را ${role} معرفی کنیم.` : `مایلم خودم را ${role} معرفی کنم.`).replace('  ', ' '),
        ...told,
      ],
      more: areSeveral ? 'از آشنایی با شما خوشحالیم.' : 'از آشنایی با شما خوشحالم.',
      mood: 'warm',
    }),
  ),
  errand(
    `خداحافظی(?: (?:بعد|پس) از (\\S+ سال)(?: (?:کار|همکاری|خدمت|کار کردن))?)?(?:(?:،|\\.| و| چون| که)+ (.+))?`,
    ({ nouns: [years], told }) => ({
      subject: 'خداحافظی',
      core: [...told, `${years ? `پس از ${years}، ` : ''}از همراهی شما سپاسگزارم و برایتان آرزوی موفقیت دارم.`],
      mood: 'warm',
    }),
    true,
  ),
  errand(`گزارش ${noun}${rest}`, ({ nouns: [what], told }) => ({
    subject: `گزارش ${what}`,
    core: [`بدین‌وسیله ${what} را گزارش می‌کنم.`, ...told],
    more: 'خواهشمندم به این موضوع رسیدگی فرمایید.',
    mood: 'request',
  })),
  errand(
    `((?:لغو|فسخ) (?:قرارداد|عضویت|اشتراک|سفارش|رزرو|بلی[تط]|ثبت‌نام|بیمه|خط|کارت)|(?:تمدید|صدور|بخشودگی|تقسیط|استرداد|بازپرداخت)) ${noun}${rest}`,
    ({ nouns: [wish, what], told }) => ({
      subject: `درخواست ${wish} ${what}`,
      core: [`خواهشمندم برای ${wish} ${what} اقدام فرمایید.`, ...told],
      mood: 'request',
    }),
  ),
  errand(
    `(?:برای|جهت) (?:درخواست ([^،.؟!:\\n]+?)|((?:${[...wishedFor, 'توصیه‌نامه'].join('|')}) [^،.؟!:\\n]+?))${rest}`,
    ({ nouns: [asked, what = asked], told }) => ({
      subject: `درخواست ${what}`,
      core: [`خواهشمندم با درخواست ${what} موافقت فرمایید.`, ...told],
      mood: 'request',
    }),
    true,
  ),
  errand(
    `(شکایت|اعتراض|گلایه|انتقاد) ((?:از|به|نسبت به) (?!دوست|رفیق|همسر|شوهر|خواهر|برادر|مادر|پدر)${noun.slice(1, -1)}) که (.+)`,
    ({ nouns: [what, whom = ''], told: [told = ''] }) =>
      tellsWhich.test(told)
        ? undefined
        : {
            subject: `${what} ${whom.replace(/(\S{3,})ی$/u, (word, one: string) => (isAdjective(word) ? word : one))}`,
            // «از رستورانی که دیشب رفتیم»
            core: /\S{3}ی$/u.test(whom)
              ? [told.replace(/^([^،.]+)(?:، |\.\s*|$)/u, `${whom} که $1 ${what} دارم. `).trim()]
              : [`${whom} ${what} دارم.`, told],
            more: 'خواهشمندم به این موضوع رسیدگی فرمایید.',
            mood: 'request',
          },
    true,
  ),
  errand(
    `(?:دربارهٔ?|درباره‌?ی?|در ?مورد|راجع به|در خصوص|بابت|برای|از) ${noun}(?:(?:(?<!ی) که|،|\\.) (.+))?`,
    ({ nouns: [what = ''], told }) =>
      absence.test(what)
        ? { subject: what, core: [`بابت ${what} عذر می‌خواهم.`, ...told], mood: 'warm' }
        : problem.test(what)
          ? {
              subject: `رسیدگی به ${what}`,
              core: [`خواهشمندم به ${what} رسیدگی فرمایید.`, ...told],
              mood: 'request',
            }
          : undefined,
  ),
  // Whoever is in charge can see to anything that has a name.
  errand(
    `(برای|جهت|دربارهٔ?|درباره‌?ی?|در ?مورد|در خصوص) ${noun}${rest}`,
    ({ nouns: [why = '', what = ''], told, isOfficial }) =>
      isOfficial && !isOtherKind.test(what)
        ? {
            subject: what,
            core: [
              /^(?:برای|جهت)$/.test(why)
                ? what.includes(' ')
                  ? `خواهشمندم برای ${what} اقدام فرمایید.`
                  : `خواهشمندم با درخواست ${what} موافقت فرمایید.`
                : `خواهشمندم به موضوع ${what} رسیدگی فرمایید.`,
              ...told,
            ],
            mood: 'request',
          }
        : undefined,
  ),
]

/** «به هتل برای رزرو …», «از یه شرکت قیمت …» */
const towards =
  /^(?:به|برای|از|با) ((?:(?!(?:بگو|بنویس|بپرس|بخواه|بده|کن|بزن)(?: |$))[^\s،:]+ ?){1,5}?)(?=[،:]|(?<= )(?:برای|بابت|جهت|درباره|دربارهٔ|در ?مورد|راجع|در خصوص|از|که|رزرو|قیمت|پیشنهاد|شکایت|اعتراض|درخواست|لغو|فسخ) |$)[،:]? ?/u
/** «پیشنهاد همکاری به یک کافه، …» */
const towardsWithin =
  /(?<=^(?:گزارش .+|پیشنهاد همکاری|معرفی خود(?:م|م[او]ن)(?: به ?‌?عنوان .+)?|خداحافظی)) (?:به(?! ?‌?عنوان)|برای|با|از) ([^،:]+?)(?=[،:]| (?:برای|چون|که|(?:بعد|پس) از) |$)/u

/** «کافه», but not «یه شرکت» */
const named = (reader: string | undefined) => (reader && !/^(?:یه|یک|چند) /.test(reader) ? reader : undefined)

/** «…، پولم رو پس بدن» is what the writer wants of those who are complained of. */
function withWish(told: string): string {
  const [, news, wish = ''] = /^(.+)(?:،| و) ([^،]+)$/su.exec(told.replace(/[.!]$/, '')) ?? []
  const verb = inWrittenPersian(wish, true).split(' ').at(-1)!
  return news && thirdPerson(verb)?.mood === 'wish' ? `${news}. خواستهٔ من این است که ${wish}` : told
}

/** «آخر ساله» */
const says = (text: string) => isSaid(text) || isSaid(inWrittenPersian(text, true))

export function errandIn(request: string): Form | undefined {
  // «از همسایه بابت سروصدا عذرخواهی کن»
  if (/(?:عذرخواهی|معذرت[ ‌]خواهی|تشکر|قدردانی|تبریک|تسلیت) (?:کن|بگو)/.test(request)) return undefined
  const bare = withoutText(request).replace(/^(?:برای|جهت) (?=خداحافظی)/u, '')
  const [start = '', first] = towards.exec(bare) ?? []
  const [whole = '', named_ = ''] = towardsWithin.exec(bare) ?? []
  const [within, second] = isSomebody(named_) || /^(?:یه|یک|چند) /.test(named_) ? [whole, named_] : ['', undefined]
  const isFirst =
    first !== undefined &&
    start.length < bare.length &&
    (/^(?:یه|یک|وزیر|معاون|مسئول|نماینده|استاندار|شورا\S*) /.test(first) || addressed(first.trim()))
  const reader = named((isFirst ? first : second)?.trim())
  const text = (isFirst ? bare.slice(start.length) : bare.replace(within, '')).replace(/^که /, '')
  // Without a reader «از …» and «برای …» say too little.
  if (!isFirst && /^(?:از|به|بابت|دربار|در ?مورد|راجع) /u.test(text)) return undefined
  for (const { pattern, form, isOfOthers } of errands) {
    const found = pattern.exec(text)
    if (!found) continue
    // «۱۵ میلیون از من گرفتن»
    const last = found.at(-1)?.replace(/(?<= (?:از|به) (?:من|ما)(?: \S+)? \S+[دت]ن)$/u, 'د')
    const nouns = found.slice(1, -1)
    const isTold = last !== undefined && says(last.split(/ (?:در ?حالی ?‌?که|با اینکه|چون) /u)[0]!)
    // «از آرایشگاه، موهایم را سوزاند شکایت دارم»
    if (last && !isTold && / ر[وا] /.test(last)) continue
    // «رزرو میز، جمعه ساعت ۹»
    if (last && !isTold) nouns.push(`${nouns.pop() ?? ''}${text.endsWith(` و ${last}`) ? ' و' : '،'} ${last}`)
    const apart = isTold ? marked(last) : ''
    const told = apart && (isOfOthers ? withWish(apart) : saidToReader(apart, { reader }))
    if (
      told === undefined ||
      nouns.some(
        (one) => one && !one.startsWith('به عنوان ') && (one.startsWith('،') || isSaid(one.replace(problem, 'مشکل'))),
      )
    )
      continue
    const filled = form({
      nouns: nouns.map((one) => one && nounAsWritten(one)),
      told: told ? [sentences(told, 'formal')] : [],
      isOfficial: reader !== undefined && isOfficial(reader),
      areSeveral: /(?<!\p{L})ما(?!\p{L})|(?:یم|مون)(?!\p{L})/u.test(last ?? ''),
    })
    // «…، چون حقوقمان دیر واریز شد»
    const [because] = told ? (filled?.core ?? []).filter((sentence) => /^چون [^.]+\.$/.test(sentence)) : []
    if (filled && because) {
      const [first, ...others] = filled.core.filter((sentence) => sentence !== because)
      filled.core = [`${because.slice(0, -1)}، ${first}`, ...others]
    }
    if (filled) return { ...filled, reader: reader ?? filled.reader }
  }
  return undefined
}
