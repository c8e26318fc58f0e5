import { jointBetween } from '#backend/ai/hub/words/compounds.ts'
import { isAdjective, isEntry } from '#backend/ai/hub/words/dictionary.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { isYourDeed, isYours } from './says-you.ts'
import { isAsked } from './unfit.ts'

/** What a formal letter says for «تو» and its like. */
const forms = new Map(
  Object.entries({
    تو: 'شما',
    کن: 'کنید',
    نکن: 'نکنید',
    باش: 'باشید',
    نباش: 'نباشید',
    بیا: 'بیایید',
    نیا: 'نیایید',
    برو: 'بروید',
    نرو: 'نروید',
    بیار: 'بیاورید',
    نیار: 'نیاورید',
    بذار: 'بگذارید',
    نذار: 'نگذارید',
    بده: 'بدهید',
    نده: 'ندهید',
    بگو: 'بگویید',
    ببخش: 'ببخشید',
    نگو: 'نگویید',
    بردار: 'بردارید',
    بخون: 'بخوانید',
    بمون: 'بمانید',
    بشین: 'بنشینید',
    وایسا: 'بایستید',
    بهت: 'به شما',
    ازت: 'از شما',
    باهات: 'با شما',
    برات: 'برای شما',
    برایت: 'برای شما',
    خودت: 'خودتان',
    جایت: 'جایتان',
  }),
)

/** «حقوقم رو ندادی، تا شنبه واریز کن» to somebody to whom one writes formally: «ندادید», «واریز کنید». */
export const politely = (text: string): string =>
  text.replace(/[\p{L}\p{M}‌]+/gu, (word, at: number) => {
    // «بهره برداری»
    const [before] = /\p{L}+(?= $)/u.exec(text.slice(0, at)) ?? []
    if (before && jointBetween(before, word) === '\u200c') return word
    const form = forms.get(word)
    if (form) return form
    if (isAsked(word) || isYourDeed(word) || (/[^ا]ی$/.test(word) && !/^(?:بستری|برگشتی)$/.test(word) && isVerb(word)))
      return word.endsWith('ی') ? `${word}د` : `${word}ید`
    if (/..مت$/.test(word) && isVerb(word.slice(0, -1))) return `${word.slice(0, -1)}تان`
    // «ناراحتت کردم», «آرزوهات»
    const isFelt = /هایت$/.test(word) || (/..ت$/.test(word) && isAdjective(word.slice(0, -1)) && !isEntry(word))
    return (word.endsWith('ت') && isYours(word)) || isFelt ? `${word.slice(0, -1)}تان` : word
  })
