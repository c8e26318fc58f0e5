import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { few } from './in-writing.ts'
import { isHome } from './read-parts.ts'
import { isWorkplace } from './roles-and-places.ts'

/** What stays of words when spoken Persian is written: «خونه», «خانه». */
const soundsOf = (text: string): string =>
  latinDigits(text)
    .toLowerCase()
    .replaceAll('ك', 'ک')
    .split(/[\s‌]+/)
    // «آوا» has nothing else.
    .map((word) => word.replace(/[^\p{L}\d]|[اآأوؤیيئهةءى]/gu, '') || (/^(?:ها|های|.?)$/.test(word) ? '' : 'ا'))
    .join('')

/** What stands around names and belongs to none. */
const around = new RegExp(
  `^(?:\\p{N}+|${few}|بیست|سی|چهل|\\S*سال\\S*|ماه\\S*|ازدواج|از|اهل|ساکن|متولد|تا|الی|در|توی?|به|با|برا|برای|واسه|پیش|عنوان|سمت|شغل\\S*|کار\\S?|حرفه\\S*|سابقه|سوابق|تجربه|یه|یک|مدتی?|الان\\S*|(?:هم ?‌?)?اکنون|حالا|امروز|(?:تا)?کنون|حال|حاضر|قبل\\S*|بعد\\S*|سپس|اول\\S*|پارسال|هم|که|من|بنده|اینجانب|اسم\\S?|نام\\S?|سلام|بخیر|نباشید|درود|احترام|تشکر|ممنون\\S*|مرسی|سپاس|خانم|اقای?|ام|مجرد|متاهل|متأهل|ولی|اما|پاره|تمام|نیمه|فصلی|قراردادی|شرکتی|پیمانی|پیمانکاری|هم[اوی]ن\\S*|اون|ان|این|اخر\\S*|مشغول\\S*|فعالیت|خدمت|متقاضی|جویای|دنبال|پروژه\\S*|شیفتی?|شبها|صبحها|ریموت|دورکار\\S*|دکتر|مهندس|حاج|حاجی|سیده?|استاد|اوستا|کربلایی|مشهدی|سرهنگ|سرگرد|شرکت|دیپلم|لیسانس|فوق|مدرک\\S*|تحصیلات\\S*|شماره\\S*|تلفن)$`,
  'u',
)

const isCount = new RegExp(`^(?:${few}|بیست|سی|چهل)$`, 'u')

interface Typed {
  text: string
  sounds: string
  /** Nothing but a space stands before it. */
  isTied: boolean
}

/** A story as it was typed, which knows where in it a name surely begins and ends. */
export class TypedStory {
  readonly #words: Typed[]

  constructor(story: string) {
    this.#words = [...story.matchAll(/([^\p{L}\p{M}\p{N}‌]*)([\p{L}\p{M}\p{N}‌]+)/gu)].map(([, gap = '', text = '']) => ({
      text,
      sounds: soundsOf(text),
      isTied: /^[ \u00a0]*$/.test(gap),
    }))
  }

  /** From where to where it stands there, however it is written. */
  private find(name: string): [from: number, to: number, isSaid: boolean][] {
    const sounds = soundsOf(name)
    return this.#words.flatMap((_, from): [number, number, boolean][] => {
      let heard = ''
      for (let to = from; to < this.#words.length && heard.length < sounds.length; to++) {
        heard += this.#words[to]!.sounds
        // «راننده کامیونم» ends with a verb.
        const ending = heard.startsWith(sounds) ? heard.slice(sounds.length) : '-'
        if (!/^(?:م|س|ست|ن)?$/.test(ending)) continue
        // «مهد ستاره ها»
        while (/^ها[ی]?$/.test(this.#words[to + 1]?.text ?? '')) to += 1
        return [[from, to, ending !== '']]
      }
      return []
    })
  }

  #isAround(at: number): boolean {
    const { text } = this.#words[at]!
    return around.test(text.replace('آ', 'ا')) || isVerb(text) || isHome(text)
  }

  #endsBefore(at: number): boolean {
    const next = this.#words[at]
    if (!next?.isTied) return true
    // «قصابی نمونه هشت سال»
    if (/^(?:سال|ماه)/.test(next.text) && isCount.test(this.#words[at - 1]!.text)) return false
    return next.text === 'و' ? this.#endsBefore(at + 1) : this.#isAround(at) || isWorkplace(`${next.text} _`)
  }

  /** Whether these words, one after the other in any order, are all that stands there between marks, times and verbs. */
  standsAlone(name: string, others: readonly string[] = []): boolean {
    const beside = others.flatMap((other) => this.find(other))
    return this.find(name).some(([from, to, isSaid]) => {
      const isBeside = (at: number) => beside.some(([begin, end]) => begin === at || end === at)
      const begins = from === 0 || !this.#words[from]!.isTied || this.#isAround(from - 1) || isBeside(from - 1)
      return begins && (isSaid || this.#endsBefore(to + 1) || isBeside(to + 1))
    })
  }

  /** «قلم چی», which rewriting took for «قلم چه»; but «کارخانه» for «کارخونه». */
  asTyped(name: string): string {
    if (/[^\p{L}\p{M}\p{N}‌ ]/u.test(name)) return name
    const [[from, to, isSaid] = [0, -1]] = this.find(name)
    const typed = this.#words.slice(from, to + 1).map(({ text }) => text)
    const letters = (text: string) =>
      text
        .replace(/[\s‌]/g, '')
        .replace(/[آأ]/g, 'ا')
        .replaceAll('ؤ', 'و')
        .replace(/و(?=[نم])/g, 'ا')
    if (typed.length === 0 || isSaid || letters(typed.join('')) === letters(name)) return name
    const words = name.split(' ')
    return typed.length === words.length
      ? typed.map((word, at) => (at === 0 || letters(word) === letters(words[at]!) ? words[at] : word)).join(' ')
      : name
  }

  /** Two names with nothing between them, as one; whichever comes first. */
  together(one: string, other: string): string | undefined {
    const [ones, others] = [this.find(one), this.find(other)]
    const isNext = (first: ReturnType<TypedStory['find']>, second: ReturnType<TypedStory['find']>) =>
      first.some(([, end]) => second.some(([begin]) => begin === end + 1 && this.#words[begin]!.isTied))
    return isNext(ones, others) ? `${one} ${other}` : isNext(others, ones) ? `${other} ${one}` : undefined
  }

  /** «گارسون بودم», «پرستارم» */
  isBeing(name: string): boolean {
    return this.find(name).some(
      ([, to, isSaid]) =>
        isSaid || /^(?:بودم|هستم|شدم|ام|باشم|می‌?باشم|بوده‌?(?:ام)?)$/.test(this.#words[to + 1]?.text ?? ''),
    )
  }

  /** «شرکت», which may have been left out before a name. */
  isBehind(name: string, word: string): boolean {
    return this.find(name).some(([from]) => this.#words[from]!.isTied && this.#words[from - 1]?.text === word)
  }
}
