import { inReadyWords, isTold, type Tone } from './sentences.ts'

const digits =
  '[\\d۰-۹]{1,2}|[*#]|(?:صفر|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه)(?= ر[او])|(?<=(?:عدد|کلید|شمارهٔ?) )(?:صفر|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ستاره|مربع)'
const pressed =
  '(?:(?:وارد|شماره[\\s\\u200c]?گیری|انتخاب) (?:کن(?:ید|ین)|نمایید|فرمایید)|بزن(?:ید|ین)?|فشار (?:دهید|ب?دید|بدهید|بدین))'
/** «برای فروش عدد ۱ (را بزنید)», «اگه با فروش کار دارین ۱ رو بزنین», also as one of several. */
const choice = new RegExp(
  `[\\s،؛]*(?:و )?(?:لطفاً? )?(?:(?:برای|برا|جهت|واسه|به منظور) (?<named>[^\\d۰-۹.،؛!؟]{2,50}?)|(?:اگر|اگه) (?:با )?(?<wanted>[^\\d۰-۹.،؛!؟]{2,40}?) (?:کار(?:ی)? )?(?:دارید|دارین|داری))،? (?:داخلی (?<extension>[\\d۰-۹]{2,4})|(?:(?:عدد|کلید|دکمهٔ?|شمارهٔ?) )?(?<key>${digits}))(?: (?:را|رو))?(?: ${pressed})?(?=[\\s،؛.!]|$)`,
  'uy',
)

/** What a sentence that is a menu offers, each in a sentence of its own; nothing for any other sentence. */
function choicesIn(sentence: string): string[] | undefined {
  const choices: string[] = []
  choice.lastIndex = 0
  for (let end = 0; /[^\s.!]/.test(sentence.slice(end)); end = choice.lastIndex) {
    const { named, wanted = '', key, extension } = choice.exec(sentence)?.groups ?? {}
    const topic = (named ?? wanted).replace(/ ?(?<!\p{L})(?:لطفاً?|همین (?:الان|حالا)|هم[\s\u200c]?اکنون)$/u, '')
    if (!(key ?? extension) || isTold(topic)) return undefined
    const press = key ? `${/[*#]|ستاره|مربع/.test(key) ? 'علامت' : 'عدد'} ${key}` : `داخلی ${extension}`
    choices.push(`برای ${topic}، ${press} را بزنید.`)
  }
  return choices
}

/** «صحبت با منشی» is the secretary. */
const goal = /(?<=^برای )(?:دریافت|اطلاع از|آگاهی از|صحبت(?: کردن)? با|گفت[\s\u200c]?و[\s\u200c]?گو با|تماس با) /u

/** Where a sentence ends without a full stop: «… خوش آمدید برای فروش عدد یک …», «… را فشار دهید با تشکر». */
const runOn =
  /(?<=(?:خوش (?:آمدید|اومدید|اومدین)|تماس گرفته[\s\u200c]?اید)) (?=(?:لطفاً? )?(?:برای|جهت|واسه) )|(?<=(?:دهید|بزنید|کنید|نمایید|فرمایید|بدید|بزنین|بدین)) (?=با تشکر|ممنون|متشکر|سپاس)/gu

/** «مشترک گرامی، جهت …»: what stands before the choices, and they themselves. */
const opening = /^([^.!؟]*?[^\s،])، (?=(?:لطفاً? )?(?:برای|جهت|واسه) )/u

/** Says the menus of a line, in whatever words they stand there, as the ready texts do in this tone. */
export const withReadyMenus = (line: string, tone: Tone): string =>
  line
    .replace(runOn, '. ')
    .split(/(?<=[.!؟])\s+/)
    .flatMap((sentence) => {
      const [begun = '', before = ''] = choicesIn(sentence) ? [] : (opening.exec(sentence) ?? [])
      const rest = begun ? choicesIn(sentence.slice(begun.length)) : undefined
      return rest && rest.length > 1 ? [`${before}.`, sentence.slice(begun.length)] : sentence
    })
    .map((sentence) => {
      const choices = choicesIn(sentence)
      if (tone !== 'brief') return (choices ?? [sentence]).map((said) => inReadyWords(said, tone) ?? said).join(' ')
      return (
        choices?.map((said) => inReadyWords(said.replace(goal, '').replace(/ خود(?=،)/, ''), tone) ?? said).join(' ') ??
        sentence
      )
    })
    .join(' ')
