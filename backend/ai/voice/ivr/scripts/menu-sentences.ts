import { inReadyWords, isTold, type Tone } from './sentences.ts'

const digits = '[\\d۰-۹]{1,2}|[*#]|(?<=(?:عدد|کلید|شمارهٔ?) )(?:صفر|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ستاره|مربع)'
const pressed =
  '(?:(?:وارد|شماره[\\s\\u200c]?گیری|انتخاب) (?:کن(?:ید|ین)|نمایید|فرمایید)|بزن(?:ید|ین)|فشار (?:دهید|ب?دید|بدهید|بدین))'
/** «برای فروش عدد ۱ (را بزنید)», also as one of several. */
const choice = new RegExp(
  `[\\s،؛]*(?:و )?(?:لطفاً? )?(?:برای|برا|جهت|واسه|به منظور) (?<named>[^\\d۰-۹.،؛!؟]{2,50}?)،? (?:داخلی (?<extension>[\\d۰-۹]{2,4})|(?:(?:عدد|کلید|دکمهٔ?|شمارهٔ?) )?(?<key>${digits}))(?: (?:را|رو))?(?: ${pressed})?(?=[\\s،؛.!]|$)`,
  'uy',
)

/** What a sentence that is a menu offers, each in a sentence of its own; nothing for any other sentence. */
function choicesIn(sentence: string): string[] | undefined {
  const choices: string[] = []
  choice.lastIndex = 0
  for (let end = 0; /[^\s.!]/.test(sentence.slice(end)); end = choice.lastIndex) {
    const { named = '', key, extension } = choice.exec(sentence)?.groups ?? {}
    const topic = named.replace(/ ?(?<!\p{L})لطفاً?$/u, '')
    if (!(key ?? extension) || isTold(topic)) return undefined
    const press = key ? `${/[*#]|ستاره|مربع/.test(key) ? 'علامت' : 'عدد'} ${key}` : `داخلی ${extension}`
    choices.push(`برای ${topic}، ${press} را بزنید.`)
  }
  return choices
}

/** «صحبت با منشی» is the secretary. */
const goal = /(?<=^برای )(?:دریافت|اطلاع از|آگاهی از|صحبت(?: کردن)? با|گفت[\s\u200c]?و[\s\u200c]?گو با|تماس با) /u

/** Says the menus of a line, in whatever words they stand there, as the ready texts do in this tone. */
export const withReadyMenus = (line: string, tone: Tone): string =>
  line
    .split(/(?<=[.!؟])\s+/)
    .map((sentence) => {
      const choices = choicesIn(sentence)
      if (tone !== 'brief') return (choices ?? [sentence]).map((said) => inReadyWords(said, tone) ?? said).join(' ')
      return (
        choices?.map((said) => inReadyWords(said.replace(goal, '').replace(/ خود(?=،)/, ''), tone) ?? said).join(' ') ??
        sentence
      )
    })
    .join(' ')
