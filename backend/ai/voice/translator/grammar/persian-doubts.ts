import { plainPersian } from '../words/read-words.ts'
import { lasting } from '../words/verbs.ts'
import { isOfKind } from './company.ts'
import { isSeveral, isSomebody } from './english-things.ts'
import type { Clause } from './meaning.ts'
import type { State } from './persian-state.ts'
import { englishOf } from './persian-verbs.ts'
import { adjectiveOf } from './persian-words.ts'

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
  if (isOpening && extras.some(({ preposition }) => /^(in|near|opposite|behind|next to)$/.test(preposition ?? '')))
    return true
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
  // "خیلی کوتاه کرد" made it very short.
  const made = / (کردن|شدن)$/.test(infinitive) ? adjectiveOf(plainPersian(infinitive.replace(/ \S+$/, ''))) : undefined
  if (made && hasExtra(/^a (lot|little)$/) && !/^(increase|decrease|reduce|get well|get better|improve)$/.test(en))
    return true
  // "ضامن کارمند می‌خواهند": of one nobody says that "they" do it.
  const [first] = bare
  const isOne = first?.person === undefined && !first?.isKept && first && isSomebody(first.en) && !isSeveral(first)
  if (isOne && !first.owner && form.person === 5 && bare.length > 1) return true
  // "رنگ در ماشین": the color of its door?
  if (first?.en === 'color' && extras.some(({ preposition }) => preposition === 'in')) return true
  // "چای می‌خوری؟" offers it.
  const isYou = form.person === 1 || form.person === 4
  if (
    infinitive === 'خوردن' &&
    clause.isQuestion &&
    !clause.question &&
    isYou &&
    form.tense === 'present' &&
    !clause.mode &&
    extras.length === 0
  )
    return true
  // "کتاب را اشتباهی فرستادند": the wrong one, or nobody wanted any?
  if (hasExtra(/^by mistake$/) && /^(send|bring|deliver|give)$/.test(en) && form.person !== 0) return true
  // "وقتم را برای شنبه عوض کردم": to Saturday.
  if (en === 'change' && hasExtra(/^for /)) return true
  // "به دخترم قول دادم برایش عروسک بخرم", "از من خواست بیایم": whom belongs to which verb?
  const whom = extras.filter(
    ({ preposition, thing }) =>
      /^(to|for|from)$/.test(preposition ?? '') && thing && (thing.person !== undefined || isSomebody(thing.en)),
  )
  if (whom.length > 1 || (clause.mode === 'want' && whom.some(({ preposition }) => preposition === 'from'))) return true
  if (clause.aim === 'promise' && whom.length > 0) return true
  // "بچه سالم به دنیا آمد" was born healthy.
  if (/be born|give birth/.test(en) && first?.qualities.some(({ en }) => /healthy|sick|early|late/.test(en)))
    return true
  // "چند روز مرخصی می‌خواهی؟"
  if (/^how many (days|hours)$/.test(clause.question?.en ?? '') && /^(want|need|have|get|take)$/.test(en)) return true
  // "برای کمک به مادرم رفتم": to help her.
  if (
    extras.some(
      ({ preposition, thing }) => preposition === 'for' && /^(help|visit|care|support)$/.test(thing?.en ?? ''),
    )
  )
    return true
  if (en === 'congratulate' && whom.length > 0) return true
  // "در اتاق قفل است" is locked.
  if (en === 'be' && /^(lock|package)$/.test(first?.en ?? '') && extras.some(({ preposition }) => preposition === 'in'))
    return true
  if (en === 'be installed' && extras.some(({ preposition }) => preposition === 'for')) return true
  // "نامه به مدیر رسید": he got it.
  if (en === 'arrive' && whom.length > 0) return true
  // "صدای دعوا می‌آید": one hears it.
  if (en === 'come' && form.tense === 'present' && /^(sound|noise|smell)$/.test(first?.en ?? '')) return true
  // "قبض زیاد آمده" is high.
  if (en === 'come' && hasExtra(/^a lot$/)) return true
  // "قیمت را بالا گفت" said a high one.
  if (/^(say|tell|write|buy|sell)$/.test(en) && hasExtra(/^(up|down)stairs$/)) return true
  // "تو جشن مدرسه آهنگ خواند": no school sings.
  const isPerson =
    !first || first.person !== undefined || first.isKept || isSomebody(first.en) || isOfKind(first.en, 'animal')
  if (!isPerson && /^(sing|eat|drink|sleep|laugh|cry|walk|wear|cook|read|sit|dance)$/.test(en) && form.person === 2)
    return true
  if (extras.some(({ preposition, thing }) => preposition === 'instead of' && thing?.en === 'lesson')) return true
  if (en === 'take a taxi' && hasExtra(/^for /)) return true
  // "روی کیک بنویسید تولدت مبارک"
  if (
    en === 'write' &&
    clause.isRequest &&
    !object &&
    bare.length === 0 &&
    extras.some(({ preposition }) => preposition === 'on')
  )
    return true
  // "در کلاس دوست ندارد": likes it there, or has no friend?
  if (infinitive === 'دوست داشتن' && !object && bare.length < 2 && extras.some(({ thing }) => thing)) return true
  // "تا کی باید خالی کنیم؟": by when.
  if (clause.question?.en === 'until when' && !lasting.test(en) && !/^(be|stay|wait|keep)$/.test(en)) return true
  // "برای چهارشنبه وقت دارم": an appointment.
  if (en === 'have' && object?.en === 'time' && hasExtra(/^for (\w+day|tomorrow|today|\d)/)) return true
  // "ساعت چهار به جای پنج"
  if (
    extras.some(
      ({ preposition, thing }) =>
        preposition === 'instead of' && /^(\d|two|three|four|five|six|seven|eight|nine|ten$)/.test(thing?.en ?? ''),
    )
  )
    return true
  // "دندان‌پزشکی دارد" has to go there.
  if (en === 'have' && object?.en === 'dentistry') return true
  // "یک رنگ دیگر"
  if (hasExtra(/^anymore$/) && !clause.isNegative) return true
  if (hasExtra(/^at all$/) && !clause.isNegative) return true
  // "دو سال است که …" tells what still goes on.
  if (extras.some(({ isSoFar }) => isSoFar) && (clause.mode || !/^(present|perfect)$/.test(clause.tense))) return true
  // "دوروزه می‌رسد": it takes two days.
  const isQuick =
    clause.tense === 'present' &&
    /^(arrive|send|deliver|finish|fix|repair|prepare|be ready|write|sign|extend|renew)$/.test(en)
  if (isQuick && extras.some(({ isSoFar }) => isSoFar)) return true
  // "به‌جای ساعت ۹" is no hour that has a number.
  if (extras.some(({ thing }) => thing?.en === 'hour' && thing.label)) return true
  // "برای لغو ۲۰ درصد کم می‌شود": nothing decreases in order to do something.
  if (/^(decrease|increase|reduce|be deducted)$/.test(en) && hasExtra(/^to /)) return true
  // "ما بار را بالا نمی‌آوریم": nobody feels sick together.
  if (/^(vomit|throw up)$/.test(en) && form.person > 2) return true
  // "گوشی‌ام دوماهه خراب شده": for two months.
  const isAged = first?.qualities.some(({ en }) => /-(day|month|year)$/.test(en))
  if (isAged && ['device', 'vehicle', 'furniture'].some((kind) => isOfKind(first!.en, kind))) return true
  // "یک روز بروم" is some day.
  if (hasExtra(/^for one day$/) && /^(go|come|see|learn|buy|become|tell|return)$/.test(en)) return true
  // "هم برای دانشگاه هم برای سفر"
  return extras.filter(({ en }) => en === 'also').length > 1
}

/** What people and things become; «بزرگ شدن» is growing up, «آشنا شدن» getting to know somebody. */
const becoming =
  /^(.+ )?(sick|ill|tired|angry|happy|sad|upset|hungry|thirsty|cold|warm|hot|cool|expensive|cheap|full|empty|dark|busy|crowded|dirty|clean|wet|dry|red|black|white|yellow|beautiful|weak|strong|tight|loose|polluted|famous|rich|poor|slow|difficult|easy|quiet|unemployed|interested|pregnant|worse|wilted|salty|sour|soft|hard|stale|rotten|spoiled|blind|deaf|single|sticky|greasy|messy|damp|swollen|dizzy|numb|.+er)$/
