import type { Clause } from './meaning.ts'
import type { State } from './persian-state.ts'
import { englishOf } from './persian-verbs.ts'

/** Whether the words say something else than they seem to, whoever does it. */
export function isDoubtful(state: State, clause: Clause): boolean {
  const { quality, object, extras, bare } = state
  const { en, form, infinitive } = state.verb!
  // "منقضی شدن" has a verb of its own.
  if (infinitive === 'شدن' && (!becoming.test(quality?.en ?? '') || englishOf(`${quality!.fa} شدن`))) return true
  if (state.isOngoing && (!/^(present|past)$/.test(form.tense) || form.isNegative || en.startsWith('be '))) return true
  if (extras.some(({ isDenial }) => isDenial) && !clause.isNegative) return true
  const hasExtra = (pattern: RegExp) => extras.some(({ en }) => pattern.test(en))
  const isGiven = extras.some(({ preposition }) => preposition === 'to')
  if (en === 'give' && object?.owner?.person !== undefined && object.en !== 'answer' && !isGiven) return true
  if (en === 'lend' && !isGiven) return true
  // "در یخچال باز است": is it the fridge's door?
  const isOpening = /^(open|closed|locked|broken|open|close|lock|stay open|be locked)$/.test(quality?.en ?? en)
  if (isOpening && extras.some(({ preposition }) => preposition === 'in')) return true
  // "فشار خون بالا دارد"
  if (en === 'have' && hasExtra(/^(up|down)stairs$/)) return true
  // "از پله بیا" tells how.
  if (
    /^(come|go)$/.test(en) &&
    extras.some(({ preposition, thing }) => preposition === 'from' && thing?.en === 'stair')
  )
    return true
  // "زمستان برف نیامد": no winter snows.
  if (/^(rain|snow)$/.test(en) && bare.length > 0) return true
  // "جایتان خالی بود" misses somebody.
  if (/^(free|empty)$/.test(quality?.en ?? '') && bare.some((thing) => thing.en === 'place' && thing.owner)) return true
  // "یک رنگ دیگر"
  if (hasExtra(/^anymore$/) && !clause.isNegative) return true
  if (hasExtra(/^at all$/) && !clause.isNegative) return true
  // "دو سال است که …" tells what still goes on.
  if (extras.some(({ isSoFar }) => isSoFar) && (clause.mode || !/^(present|perfect)$/.test(clause.tense))) return true
  // "یک روز بروم" is some day.
  if (hasExtra(/^for one day$/) && /^(go|come|see|learn|buy|become|tell|return)$/.test(en)) return true
  // "هم برای دانشگاه هم برای سفر"
  return extras.filter(({ en }) => en === 'also').length > 1
}

/** What people and things become; «بزرگ شدن» is growing up, «آشنا شدن» getting to know somebody. */
const becoming =
  /^(.+ )?(sick|ill|tired|angry|happy|sad|upset|hungry|thirsty|cold|warm|hot|cool|expensive|cheap|full|empty|dark|busy|crowded|dirty|clean|wet|dry|red|black|white|yellow|beautiful|weak|strong|tight|loose|polluted|famous|rich|poor|slow|difficult|easy|quiet|unemployed|interested|pregnant|worse|wilted|salty|sour|soft|hard|stale|rotten|spoiled|blind|deaf|single|sticky|greasy|messy|damp|swollen|dizzy|numb|.+er)$/
