import { Senses } from '../grammar/company.ts'
import { endings, withOwner } from '../grammar/persian-endings.ts'
import type { Person } from '../grammar/verb-form.ts'
import { readWords } from '../words/read-words.ts'
import { numbers } from '../words/small-words.ts'
import { adverbial, trailing } from './behind-verb.ts'
import { purpose } from './deeds.ts'
import { isOneOf } from './frames.ts'
import type { Clause, Noun, Telling } from './parts.ts'
import { planOf } from './plans.ts'
import { namedFirst, rearranged } from './rearranged.ts'
import { filledText, isDefinite, nounText, placed, withCompany } from './say-parts.ts'
import { personOf, subjectText } from './subjects.ts'
import { type Manner, verbText } from './verb-text.ts'
import { inPersianOrder } from './word-order.ts'

const isPastTime = /(گذشته|پیش)$|^(دیروز|دیشب|پریروز|پارسال)/

const toCome = /فردا|آینده|امشب|دیگر$|بعد$|به‌زودی|آخر هفته/

const span =
  /^(?:به مدت |برای )?((?!این |تمام |همهٔ |کل )(?:\S+ ){1,2}(?:سال|ماه|هفته|روز|ساعت|دقیقه)|(?:سال|ماه|هفته|روز|ساعت)‌?ها|مدت زیادی)$/

const anyNumber = `(?:[۰-۹]{1,2}|${[...readWords(numbers, 'en').values()].map(({ fa }) => fa).join('|')})`

const numberText = new RegExp(`^${anyNumber}$`)

const hourText = /^(?:یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده|دوازده|[۰-۹]|[۱۲][۰-۹])(?:$|[ :])/

const ageText = new RegExp(`^(?:بیش از |زیر |حداقل |دست‌کم )?${anyNumber}$`)

/** «هزینه‌ها را کاهش دادیم» */
const changed = /^(cut|reduce|lower|raise|increase|ban)$/

/** Whoever is asked to do so has the things before them. */
const handled = /^(wash|clean|peel|remove|separate|rinse|dry|keep|store|chop|cut|slice|iron|recycle|return)$/

/** "No time", "no lift": but «خبر ندارم» knows of nothing. */
const isMissed = (thing: Noun) =>
  /^(time|money|patience|paper|lesson|class)$/.test(thing.en) ||
  isOneOf(thing, ['person', 'place', 'device', 'vehicle', 'food', 'drink', 'furniture'])

/** A clause in Persian; nothing where a word has no sure meaning. */
export function say(clause: Clause, telling: Telling = {}): string | undefined {
  const other = rearranged(clause)
  if (other) return say(other, telling)
  const named = namedFirst(clause)
  if (named) return say(named, telling)?.replace(/ (?=آن(?:‌ها)? را )/, '، ')
  const { frame, slots, asked } = clause
  // "for a long time" is a time, wherever it was found.
  const adjuncts = clause.adjuncts.map((one) =>
    one.text === 'مدت زیادی' && clause.group.time === 'perfect' ? { ...one, kind: 'time' as const } : one,
  )
  const isNone =
    frame.isNone ||
    [
      clause.isSubjectHidden ? undefined : clause.subject,
      ...[...slots.values(), ...adjuncts].map(({ thing }) => thing),
    ].some((noun) => noun?.before?.en === 'no' || noun?.before?.en === 'none of' || /^هیچ‌/.test(noun?.fa ?? ''))
  const denied = isNone && !clause.group.isNegative ? { ...clause.group, isNegative: true } : clause.group
  // "We are back from our trip": «برگشته‌ایم»
  const isBack =
    (frame.infinitive === 'سرما خوردن' ||
      (denied.verb === 'be' && /^(back|hurt|badly|injured|stolen|lost)$/.test(`${frame.pattern[0]}`))) &&
    denied.time === 'present' &&
    !denied.mode &&
    !telling.isWish &&
    !telling.isArrived
  const isLater = adjuncts.some(({ text }) => toCome.test(text ?? '') || /شنبه|جمعه|ساعت/.test(text ?? ''))
  // "He got up at two every night": «بیدار می‌شد»
  const isHabit =
    denied.time === 'past' && !denied.mode && adjuncts.some(({ text }) => /^هر (?!دو|بار)/.test(text ?? ''))
  const group =
    isBack && !isLater ? { ...denied, time: 'perfect' as const } : isHabit ? { ...denied, isOngoing: true } : denied
  if (frame.adverb) return adverbial(clause, telling)
  const senses = new Senses('en')
  const plan = planOf(clause, senses)
  if (!plan) return undefined
  const verbName = frame.known ?? [group.verb, ...frame.pattern.filter((word) => typeof word === 'string')].join(' ')
  const object = slots.get('O')?.thing
  // "be full of milk" tells of something full.
  const state = group.verb === 'be' && typeof frame.pattern[0] === 'string' ? frame.pattern[0] : undefined
  const isBeing =
    /(?<!بلد )(بودن|شدن|^نام داشتن)$/.test(plan.infinitive) &&
    plan.parts.some(({ before, slot }) => !before && /^[OA]$/.test(slot)) &&
    !group.isPassive
  const quality = slots.get('A')?.quality
  // "You must be over 18"
  const age =
    plan.infinitive === 'بودن' && clause.subject && isOneOf(clause.subject, ['person']) ? object?.fa : undefined
  const isAge = ageText.test(age ?? '')
  // "She is going to be sixty": «شصت ساله می‌شود»
  if (isAge) plan.infinitive = group.time === 'future' ? 'ساله شدن' : 'داشتن'
  // "I am going to be a father", "She wants to be a vet"
  const isToBe = group.time === 'future' || (telling.isWish === true && clause.isSubjectHidden && !clause.isRequest)
  const isNewRole = isToBe && object && !object.isCertain && isOneOf(object, ['person']) && object.person === undefined
  if (plan.infinitive === 'بودن' && isNewRole && clause.subject && isOneOf(clause.subject, ['person']))
    plan.infinitive = 'شدن'
  const isPossible = group.isPassive && group.mode === 'can' && !(group.time === 'would' && group.isNegative)
  const isPassiveDirect =
    group.isPassive &&
    !isPossible &&
    plan.parts.some(({ before, slot, after }) => slot === 'O' && !before && (!after || after === 'را'))
  // "any library": «هر کتابخانه‌ای»
  const isAnyOne = !group.isNegative && telling.isQuestion !== true && !telling.isIf && !clause.isThere
  const inSense = (given: Noun, beside: (string | undefined)[]): Noun => {
    const isAny = isAnyOne && given.isAny && given.qualities.length === 0 && !given.before && !given.count
    // "any branch of the library": «هر شعبهٔ کتابخانه»
    const noun = isAny ? { ...given, before: { fa: 'هر', en: 'any' }, isAny: !given.owner } : given
    return noun.person !== undefined || noun.isKept ? noun : { ...senses.thing(noun, beside), more: noun.more }
  }

  const isWaiting =
    group.isOngoing && plan.infinitive.endsWith('ماندن') && frame.pattern[0] !== 'in' && group.verb === 'wait'
  if (isWaiting) plan.infinitive = plan.infinitive.replace(/ماندن$/, 'بودن')
  const person: Person = clause.isRequest
    ? 4
    : clause.isThere && object?.en === 'people'
      ? 5
      : clause.isThere || frame.isImpersonal || frame.isInverted || (group.isPassive && !isPassiveDirect)
        ? 2
        : clause.subject
          ? personOf(clause.subject)
          : 2
  // «مدرسه‌اش را عوض کرد», and not «مدرسهٔ خود را»
  if (person !== 4)
    plan.infinitive = plan.infinitive.replace(
      /(\S+?)ٔ? خود را /,
      (_, noun: string) => `${withOwner(noun.replace(/(?<=ها)ی$/, ''), person)} را `,
    )
  const doer =
    clause.subject &&
    inSense(clause.subject, [verbName, state, quality?.[0]?.en, group.isPassive ? undefined : object?.en])
  const own: Person = doer?.fa === 'کسی' ? 1 : person
  let direct = ''
  let isDirectLate = false
  let late = ''
  const bound: string[] = []
  for (const { before, slot, after } of plan.parts) {
    const given = slots.get(slot)
    if (!given) return undefined
    // «می‌توان بلیت‌ها را عوض کرد»
    const isTopic = isPossible && slot === 'O' && given.thing && !given.thing.isOne
    // "Keep drinks cold", "Wash dark colors separately": one knows which.
    const isKnown =
      slot === 'O' &&
      given.thing?.person === undefined &&
      !given.thing?.isOne &&
      !given.thing?.before &&
      ((slots.has('A') && !isBeing) ||
        (given.thing?.isPlural && ((clause.isRequest && handled.test(group.verb)) || changed.test(group.verb))))
    // «وقت ندارم», «آسانسور نیست», «بالکن هست؟»
    const isHad = clause.isThere || plan.infinitive === 'داشتن'
    const isMere = given.thing && !given.thing.isPlural && given.thing.qualities.length === 0 && !given.thing.more
    const had =
      isHad && isMere && given.thing!.before?.en === 'no' && isMissed(given.thing!)
        ? { ...given, thing: { ...given.thing!, before: undefined, isAny: false } }
        : clause.isThere && isMere && telling.isQuestion && given.thing!.isOne
          ? { ...given, thing: { ...given.thing!, isOne: false } }
          : given
    const filled = had.thing && (isTopic || isKnown) ? { ...had, thing: { ...had.thing, isCertain: true } } : had
    if (group.isPassive && isPassiveDirect && slot === 'O') continue
    // "Give me two": «دو تا»
    // «به عنوان پرستار»
    if (before === 'به عنوان' && filled.thing) filled.thing = { ...filled.thing, isOne: false }
    const isCount = !before && !isBeing && filled.thing?.isKept && numberText.test(filled.thing.fa)
    let text = filledText(isCount ? { thing: { ...filled.thing!, fa: `${filled.thing!.fa} تا` } } : filled, {
      clause,
      slot,
      own: own,
      isBare: clause.isThere || before !== '' || after !== '' || isBeing,
      isBeing: isBeing && !before,
      isHaving: plan.infinitive === 'داشتن',
      isPlain: group.isNegative || /^(داشتن|خواستن)$/.test(plan.infinitive),
      inSense: (noun) =>
        inSense(noun, [
          verbName,
          ...verbName.split(' '),
          doer?.en,
          (object === noun ? slots.get('X')?.thing : object)?.en,
        ]),
      senses,
      before: telling.before,
    })
    if (text === undefined) return undefined
    // "It is already eleven"
    if (isBeing && clause.subject?.fa === 'it' && numberText.test(text)) {
      // "Last month I paid forty, but now it is sixty"
      if (!hourText.test(text)) return undefined
      text = `ساعت ${text}`
    }
    if (isAge && slot === 'O') text = group.time === 'future' ? age! : `${age} سال`
    const isObject = !before && !after && !isBeing && filled.thing !== undefined
    const isSought =
      /^(need|want|look|find|know)$/.test(group.verb) &&
      filled.thing &&
      !isDefinite({ ...filled.thing, isCertain: /^کسی|چیزی/.test(filled.thing.fa) ? false : filled.thing.isCertain })
    const more = filled.thing?.more
    // "Do you know anyone who can help me?"
    const isDoubted = telling.isQuestion === true || group.isNegative
    const wished =
      isSought && group.verb !== 'find' && (group.verb !== 'know' || isDoubted) ? filled.thing?.moreWished : undefined
    // «یک باغ داریم که …»
    const isLast = slot === plan.parts.at(-1)!.slot
    if (more && text.endsWith(more) && !after && isLast && (isBeing || isSought || !isDefinite(filled.thing!))) {
      late = wished ?? more
      text = text.slice(0, -more.length - 1)
    }
    // «نمی‌توان آن را پس داد»
    if (isObject && !text && isPossible && !telling.isRelative) text = 'آن را'
    if (isObject && !direct) {
      direct = text
      // «یک دوست به مهمانی بیاورم», but «برایش یک نامه نوشتم»
      isDirectLate = !isDefinite(filled.thing!) && !isOneOf(filled.thing!, ['person'])
    } else if (text) bound.push([before, text, after].filter(Boolean).join(' '))
  }

  // «چه چیزی می‌توانم به او بدهم؟»
  const isWhat = direct === 'چه' && bound.length > 0
  if (isWhat) direct = ''
  // "He fixed it in one hour", "The shop opens an hour later"
  const isOver = /^(past|perfect|before)$/.test(group.time)
  let opening = adjuncts.find(({ kind, isFirst }) => isFirst && kind !== 'place')?.text ?? ''
  const times = adjuncts.flatMap(({ kind, text, isFirst }) =>
    kind === 'time' && !isFirst
      ? [
          // "We crossed the border at night"
          isOver && text === 'شب‌ها'
            ? 'شب'
            : isOver
              ? text!.replace(/^(?:تا )?(.+?)ٔ? دیگر$/, 'در $1')
              : text!.replace(/^(\S+ (?:ساعت|دقیقه)) بعد$/, '$1 دیرتر'),
        ]
      : [],
  )
  // "You can walk there in five minutes": «در پنج دقیقه»
  // "The paint dries in two hours"
  const isSpanOf =
    (group.mode === 'can' && /^(walk|reach|get|learn|read|cook|make|finish|do|clean|wash)$/.test(group.verb)) ||
    (group.time === 'present' && /^(dry|charge|boil|cook|heat|dissolve|work)$/.test(group.verb))
  if (isSpanOf)
    for (const [at, time] of times.entries())
      times[at] = time.replace(/^(?:تا )?(\S+ (?:دقیقه|ساعت|روز))ٔ? دیگر$/, 'در $1')
  // "Do you have a room for two nights?"
  if (/^(have|need|want|like|book|reserve|rent)$/.test(group.verb) && group.time !== 'past')
    for (const [at, time] of times.entries()) times[at] = time.replace(/^به مدت /, 'برای ')
  // "At night he put it under his pillow"
  if (group.time === 'past' && !group.isOngoing && times.includes('شب‌ها')) times[times.indexOf('شب‌ها')] = 'شب'
  // "Do not leave it open at any time"
  if (group.isNegative && times.includes('هر زمان')) times[times.indexOf('هر زمان')] = 'هیچ‌وقت'
  // "Did you get home safely?"
  const isHome = /(رسیدن|برگشتن|فرود آمدن)$/.test(plan.infinitive)
  const manners = adjuncts.flatMap(({ kind, text, isFirst }) =>
    kind === 'manner' && !isFirst ? [isHome && text === 'با احتیاط' ? 'به‌سلامت' : text!] : [],
  )
  // "The clock is five minutes fast"
  if (group.verb === 'be' && manners.some((word) => /^(سریع|تند|سخت|خوب|بد|محکم|بلند)$/.test(word))) return undefined
  // "The steak is raw inside"
  if ((quality || group.isPassive) && manners.includes('داخل')) return undefined
  const polite = adjuncts.some(({ kind }) => kind === 'polite') || group.early.includes('لطفاً') ? 'لطفاً' : ''
  const places: string[] = []
  const beside =
    quality?.length === 1 ? adjuncts.find(({ kind, preposition }) => kind === 'place' && preposition) : undefined
  // "She is white with a black tail"
  if (isBeing && quality && beside?.preposition === 'with' && !withCompany(quality[0]!, clause, beside, senses))
    return undefined
  const joined = beside?.thing && withCompany(quality![0]!, clause, beside, senses)
  if (joined && beside?.thing) {
    const text = nounText(inSense(beside.thing, [quality![0]!.en]), own)
    bound.splice(0, bound.length, [joined.before, text, quality![0]!.very, joined.after].filter(Boolean).join(' '))
  }
  const purposes: string[] = []
  const aims: string[] = []
  for (const adjunct of adjuncts) {
    if (adjunct.kind === 'place' && !(joined && adjunct === beside)) {
      const text = placed(
        adjunct,
        own,
        (noun) => inSense(noun, [adjunct.preposition, verbName, group.verb, object?.en, quality?.[0]?.en]),
        quality !== undefined,
      )
      if (text === undefined) return undefined
      if (adjunct.isFirst) {
        opening = text
        continue
      }
      // "after dinner"
      // «این نامه برای کسانی است که …»
      const more = adjunct.thing?.more
      if (more && plan.infinitive === 'بودن' && text.endsWith(more) && !late) {
        late = more
        places.push(text.slice(0, -more.length - 1))
      } else if (/^(before|after|during|until|since)$/.test(adjunct.preposition!))
        times.push([adjunct.text, text].filter(Boolean).join(' '))
      else places.push(text)
    }
    if (adjunct.kind === 'purpose') {
      const text = purpose(
        adjunct,
        clause.isThere || group.mode === 'must' || /^(need|use|write|call)$/.test(group.verb),
      )
      if (!text) return undefined
      // «می‌ترسد تا بیرون برود»: nobody is so in order to do something.
      if (text.startsWith('تا ') && /(ترسیدن|داشتن|بودن)$/.test(plan.infinitive)) return undefined
      if (text.startsWith('تا ')) aims.push(text)
      else purposes.push(text)
    }
  }

  // "Thank you for your help last week" thanks now.
  const isAgainstTime = [opening, ...times].some((time) =>
    isOver ? /^(فردا|پس‌فردا)|آینده$/.test(time) : isPastTime.test(time) && /^(present|future)$/.test(group.time),
  )
  if (isAgainstTime && group.mode !== 'want') return undefined
  const soFar = group.time === 'perfect' ? times.map((time) => span.exec(time)?.[1]).find(Boolean) : undefined
  // «یک سال است که فارسی یاد می‌گیرد», now as well
  const others = times.filter((time) => !soFar || (span.exec(time)?.[1] !== soFar && time !== 'الان'))
  const { infinitive } = plan
  // "Where do I sign?": «کجا امضا کنم؟»
  const isAdvice =
    telling.isQuestion === true &&
    !telling.isInner &&
    asked !== undefined &&
    person === 0 &&
    group.time === 'present' &&
    !group.mode &&
    !plan.isLasting &&
    asked !== 'چرا'
  const manner: Manner = {
    person,
    infinitive,
    // "because he was always late"
    isLasting:
      (group.time === 'past' && group.early.some((word) => /^(همیشه|معمولاً|اغلب)$/.test(word))) ||
      // "I studied law for two years": it is over.
      (plan.isLasting && !(group.time === 'past' && !group.isOngoing && times.some((time) => span.test(time)))) ||
      (clause.isThere && !infinitive.endsWith('شدن')) ||
      telling.isDuring === true,
    isWish: telling.isWish === true || clause.isRequest || clause.isToDo === true || isAdvice,
    isQuestion: telling.isQuestion === true,
    isToCome: [opening, ...others].some((time) => toCome.test(time)),
    isSoFar:
      soFar !== undefined || /^چند /.test(asked ?? '') || [opening, ...times].some((time) => time.startsWith('از ')),
    isArrived: telling.isArrived === true,
    isUnreal: telling.isUnreal === true,
    isDream: telling.isDream === true,
    isBecoming: slots.has('A') && (telling.isArrived === true || telling.isUntil === true),
  }
  const [helper, last] = infinitive === 'یاد آمدن' ? ['', ''] : verbText(group, manner)
  // «یادم نمی‌آید»
  const isRecalled = infinitive === 'یاد آمدن'
  const recalled = isRecalled
    ? `یاد${endings[person]} ${verbText({ ...group, mode: undefined }, { ...manner, person: 2, infinitive: 'آمدن' })[1]}`
    : ''
  const inner = trailing(clause, person)
  if (inner === undefined || !senses.isSure) return undefined
  const who = clause.isThere || (group.isPassive && !isPassiveDirect) ? '' : subjectText(clause, doer, telling)
  return inPersianOrder({
    clause,
    telling,
    plan,
    group,
    person,
    object,
    quality,
    who,
    direct,
    helper,
    last,
    late,
    inner,
    opening,
    polite,
    recalled,
    soFar,
    bound,
    places,
    times,
    others,
    manners,
    purposes,
    aims,
    isBeing,
    isDirectLate,
    isNone,
    isWhat,
  })
}
