import { wordPairs } from '../words/word-table.ts'
import type { Wording } from './reworded.ts'

/** The past and the present stem of the verbs that official and everyday wordings end with. */
const stems = wordPairs(`
شد=شو کرد=کن داد=ده گرفت=گیر رسید=رس رساند=رسان رفت=رو آمد=آی آورد=آور برد=بر فرستاد=فرست گذاشت=گذار پرداخت=پرداز خرید=خر فروخت=فروش یافت=یاب
ماند=مان زد=زن گفت=گوی نوشت=نویس خواند=خوان خواست=خواه دانست=دان دید=بین شنید=شنو پرسید=پرس فهمید=فهم دزدید=دزد کشت=کش کشید=کش خورد=خور
ساخت=ساز بست=بند افتاد=افت انداخت=انداز پیوست=پیوند پذیرفت=پذیر انجامید=انجام گذشت=گذر گشت=گرد گرداند=گردان داشت=دار بخشید=بخش سپرد=سپار
شناخت=شناس طلبید=طلب نهاد=نه گزید=گزین جست=جوی پوشاند=پوشان کاشت=کار ورزید=ورز شست=شوی کاست=کاه افزود=افزای
`)
/** Nobody is «رسیده شده». */
const intransitive = /^(?:رسید|رفت|آمد|افتاد|ماند|پیوست|انجامید|گذشت|گشت|داشت)$/

/** What offices say for «کرد», «شد» and «رساند». */
const official: Record<string, [past: string, present: string]> = {
  کرد: ['کرد|نمود|فرمود|ورزید(?=ه)', 'کن|نمای|فرمای|ورز'],
  شد: ['شد|گردید', 'شو|گرد'],
  رساند: ['رساند|رسانید(?=ه)', 'رسان'],
}

const infinitive = new RegExp(`^(.* |بر|)(${[...stems.keys()].join('|')})ن$`, 'u')
/** «پس» and «داد» of «پس دادن». */
type Verb = [beside: string, past: string]
const verbOf = (words: string) => infinitive.exec(words)?.slice(1) as Verb | undefined

/** «نیاورد», «بیاورید», but «نمی‌آورد» */
const prefixed = (prefix: string, stem: string) =>
  /^[بن]$/.test(prefix) ? prefix + stem.replace(/^آ/, 'یا').replace(/^ا(?!ی)/, 'ی') : prefix + stem

/**
 * «اخذ کردن», «گرفتن»: all forms of the one as the same forms of the other, the passive ones too. Nothing where one of them is
 * no verb.
 */
export function inPlainVerbs(from: string, to: string, patternOf: (words: string) => RegExp): Wording[] {
  const [words = from, context = ''] = /^(.+?)(\(\?<?[=!].*)?$/u.exec(from)!.slice(1)
  const [said, plain] = [verbOf(words), verbOf(to)]
  if (!said || !plain) return []
  const [beside, past] = plain
  const done: Verb = /^(?:کرد|شد)$/.test(past) ? [beside, 'شد'] : [`${beside}${past}ه `, 'شد']
  return [
    formsOf(said, plain, context, patternOf),
    ...(said[1] === 'کرد' && !intransitive.test(past) ? [formsOf([said[0], 'شد'], done, context, patternOf)] : []),
  ]
}

/** «می‌تواند آن را در بورس …», with no other verb in between */
const wish =
  /(?<!\p{L})(?:ن?می‌تواند|بتواند|ن?باید|می‌بایست|(?:موظف|مکلف|متعهد|ملزم|مجاز|لازم|بهتر) است|حق دارد|تعهد می‌(?:کند|نماید))(?!\p{L})[^.؛:!؟\n]*$/u

function formsOf(
  [beside, from]: Verb,
  [plainly, to]: Verb,
  context: string,
  patternOf: (words: string) => RegExp,
): Wording {
  // «به عمل نیامد»
  const [past, present] = (official[from] ?? [from, stems.get(from)!]).map((stem) =>
    stem.replace(/^آ/, '(?:آ|یا)').replace(/^ا/, '[ای]'),
  )
  // «می‌آورد» is «می‌آور» and «د».
  const often = from === `${stems.get(from)}د` ? '' : 'می\u200c|'
  /** «دارد» is now, as «می‌کند» is; «بگیرید», but «پس دهید» and «خودداری کنید». */
  const presentOf = (prefix: string) => {
    const no = prefix.startsWith('ن') ? 'ن' : ''
    if (to === 'داشت') return no
    if (prefix.endsWith('می\u200c') || from === 'داشت') return `${no}می\u200c`
    return no || (/^(?:کرد|شد)$/.test(to) || (plainly && to === 'داد') ? '' : 'ب')
  }
  /** «رساند» is what he did, but behind «می‌تواند» what he may do. */
  const mayBeNow = (official[from]?.[1] ?? stems.get(from)!).split('|').some((stem) => `${stem}د` === from)
  return [
    patternOf(
      `${beside}(ن?خواه(?:م|ی|د|یم|ید|ند) )?(?:(ن?)(${often})(?:${past})(ه(?:\u200c\\p{L}+)?|ن|م|یم|ید|ند|)|(ن?می\u200c|ن|ب|)(?:${present})(م|د|یم|ید|ند))${context}`,
    ),
    (found, will = '', no, often, end, now, who, ...place) => {
      const [at, text] = place.slice(-2) as unknown as [number, string]
      const isWished = mayBeNow && !will && !often && end === '' && wish.test(text.slice(0, at)) && found.endsWith('د')
      if (isWished) return `${plainly}${prefixed(presentOf(no!), stems.get(to)!)}د`
      return (
        plainly +
        will +
        (now === undefined
          ? prefixed(to === 'داشت' ? no! : no! + often, to) + end
          : prefixed(presentOf(now), stems.get(to)!) + who)
      )
    },
  ]
}
