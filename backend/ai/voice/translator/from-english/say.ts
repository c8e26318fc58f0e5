import { Senses } from '../grammar/company.ts'
import { people } from '../grammar/english-things.ts'
import { endings, withOwner } from '../grammar/persian-endings.ts'
import type { Person } from '../grammar/verb-form.ts'
import { readWords } from '../words/read-words.ts'
import { numbers } from '../words/small-words.ts'
import { adverbial, trailing } from './behind-verb.ts'
import { purpose } from './deeds.ts'
import { isOneOf } from './frames.ts'
import type { Clause, Noun, Telling } from './parts.ts'
import { planOf } from './plans.ts'
import { polished } from './polished.ts'
import { namedFirst, rearranged } from './rearranged.ts'
import { filledText, isDefinite, nounText, placed, pronouns, withCompany } from './say-parts.ts'
import { isNearly, type Manner, verbText } from './verb-text.ts'

const isDay =
  /^(روز |امروز|فردا|دیروز|امشب|دیشب|پس‌فردا|پریروز|هفتهٔ|ماه |سال |این |هر |شنبه|یکشنبه|دوشنبه|سه‌شنبه|چهارشنبه|پنجشنبه|جمعه|تابستان|زمستان|الان|حالا)/
const isPastTime = /(گذشته|پیش)$|^(دیروز|دیشب|پریروز|پارسال)/
const often = /^(همیشه|معمولاً|اغلب|گاهی|بعضی وقت‌ها|بیشتر وقت‌ها|به‌ندرت|هرگز|هیچ‌وقت)$/
const toCome = /فردا|آینده|امشب|دیگر$|بعد$|به‌زودی|آخر هفته/
const span =
  /^(?:به مدت |برای )?((?!این |تمام |همهٔ |کل )(?:\S+ ){1,2}(?:سال|ماه|هفته|روز|ساعت|دقیقه)|(?:سال|ماه|هفته|روز|ساعت)‌?ها|مدت زیادی)$/

const anyNumber = `(?:[۰-۹]{1,2}|${[...readWords(numbers, 'en').values()].map(({ fa }) => fa).join('|')})`
const numberText = new RegExp(`^${anyNumber}$`)
const hourText = /^(?:یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده|دوازده|[۰-۹]|[۱۲][۰-۹])(?:$|[ :])/
const ageText = new RegExp(`^(?:بیش از |زیر |حداقل |دست‌کم )?${anyNumber}$`)

/** People are several, and so are their verbs. */
function personOf({ whose, person, isPlural, before, also, en, fa }: Noun): Person {
  const known = whose ?? person
  if (known !== undefined) return known
  if (/^(twins|audience)$/.test(en)) return 5
  // "all of us", "both of you"
  const ours = /^(?:همهٔ|هر دوی) (ما|شما)$/.exec(fa)?.[1]
  if (ours) return ours === 'ما' ? 3 : 4
  // "Ten years went by": «ده سال گذشت»
  if (/^(second|minute|hour|day|week|month|year)$/.test(en)) return 2
  const isSeveral =
    isPlural ||
    (before?.fa === 'چند' && people.test(en)) ||
    (also && people.test(en)) ||
    /^(والدین|کارکنان|مردم|همه|پدربزرگ و مادربزرگ|پدر و مادر)$/.test(fa)
  return isSeveral && !/^هیچ/.test(before?.fa ?? '') ? 5 : 2
}

/** «هزینه‌ها را کاهش دادیم» */
const changed = /^(cut|reduce|lower|raise|increase|ban)$/

/** Whoever is asked to do so has the things before them. */
const handled = /^(wash|clean|peel|remove|separate|rinse|dry|keep|store|chop|cut|slice|iron|recycle|return)$/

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
    const filled =
      given.thing && (isTopic || isKnown) ? { ...given, thing: { ...given.thing, isCertain: true } } : given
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
  // "I haven't paid yet"
  const isEarlyOne = (word: string) => /^(هنوز|قبلاً|دیگر|همیشه|گاهی)$/.test(word) || (word === 'دوباره' && !helper)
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
  const isLong = plan.infinitive.endsWith('طول کشیدن') && asked?.startsWith('چند ')
  // "How long is the film?"
  const isLength = asked === 'چند وقت' && infinitive === 'بودن' && slots.size === 0 && !plan.isLasting
  if (isLength) return undefined
  const how = isLong ? 'چقدر' : asked
  const isFirst = how !== undefined && /^(چه زمانی|کی|چه |تا |چند |هر چند |در آن$)/.test(how)
  // "The shop is already closed", "Have you already eaten?", "Is dinner ready yet?"
  const isNow = group.time === 'present' && !group.mode
  const isSpare = (word: string) =>
    (word === 'قبلاً' &&
      (isNow ||
        // "They were already dead"
        (isBeing && group.time === 'past') ||
        // "It has already broken"
        (group.time === 'perfect' && !object && !slots.has('X')) ||
        (telling.isQuestion === true && !isNone))) ||
    (word === 'هنوز' && telling.isQuestion === true && !group.isNegative && manners.includes(word))
  const isPointing = object?.person !== undefined || object?.fa === 'it'
  const early = group.early.filter((word) => !isSpare(word) && !(word === 'تقریباً' && isNearly(group)))
  // "He didn't come again", "I won't do it again"
  const isAgain = group.isNegative && manners.includes('دوباره') && !group.mode
  const again = isAgain ? (/^(past|present|perfect)$/.test(group.time) && !clause.isRequest ? 'باز هم' : 'دیگر') : ''
  if (isAgain) manners.splice(manners.indexOf('دوباره'), 1)
  // "You only have to charge it once a week": «فقط هفته‌ای یک بار»
  const isOnlyThen =
    early.includes('فقط') &&
    others.length > 0 &&
    group.time !== 'perfect' &&
    (!object || isPointing || /‌?ها$|‌ای |^روزی /.test(others.at(-1)!)) &&
    places.length === 0 &&
    bound.length === 0
  if (isOnlyThen) {
    early.splice(early.indexOf('فقط'), 1)
    others.push(`فقط ${others.pop()}`)
  }
  // "The exam is on Monday"
  const isOnlyTime = infinitive === 'بودن' && slots.size === 0 && places.length === 0 && manners.length === 0
  // «با دوستش به مهمانی آمد»
  const isTogether =
    !isBeing && bound.length === 1 && /^با /.test(bound[0]!) && places.some((place) => /^به /.test(place))
  if (isTogether) places.unshift(bound.pop()!)
  const [first = '', second = ''] = places
  if (/^(به|در) /.test(first) && /^با /.test(second)) places.splice(0, 2, second, first)
  // «در جعبهٔ اصلی به ما پس بفرستید»
  const isToThem = (place: string) => /^(به|برای) (من|شما|او|ما|آن‌ها)$/.test(place)
  places.sort((one, other) => Number(isToThem(one)) - Number(isToThem(other)))
  const isTight = bound.some((text) => /^(وارد|سوار|عضو|عاشق|متوجه|مزاحم|دنبال|بوی) /.test(text))
  // «اینجا خوب رشد می‌کند», «دیر به خانه برگشت»
  const rankOf = (word: string) =>
    /^خود(?:م|ش|مان|تان|شان)$/.test(word)
      ? -1
      : /^(اینجا|آنجا|همه‌جا|بیرون|داخل)$/.test(word)
        ? 0
        : word === 'به خانه'
          ? 2
          : 1
  const ways = manners
    .filter((word) => word !== 'فقط' && !isEarlyOne(word) && !(word === 'هم' && isDirectLate && direct))
    .sort((one, other) => rankOf(one) - rankOf(other))
  // "It is the first door on the left"
  const isSide = isBeing && !quality && ways.length > 0 && ways.every((word) => word.startsWith('سمت '))
  // «فوراً به بیمارستان رفت»
  const isSpoken = infinitive === 'صحبت کردن' && ways.every((word) => /^(روان|خوب|عالی|خیلی خوب)$/.test(word))
  const isFirstWay =
    isTight || (ways.length > 0 && !isSpoken && !ways.includes('هم') && !/(داشتن|بودن|شدن|طول کشیدن)$/.test(infinitive))
  // "The only problem was the noise at night", "My goal is a marathon next year"
  if (isBeing && object && times.length > 0 && /^(problem|goal|plan|dream|reason|wish)$/.test(clause.subject?.en ?? ''))
    return undefined
  // "It is our last day in Istanbul": «آخرین روز ما در استانبول است»
  if (
    isBeing &&
    !quality &&
    /^(it|این|آن)$/.test(clause.subject?.fa ?? '') &&
    object &&
    places.length === 1 &&
    bound.length === 1
  )
    places.unshift(bound.pop()!)
  // "Could you also bring milk?": «شیر هم»
  const isItToo =
    early.includes('هم') && (clause.isRequest || (clause.subject?.person !== undefined && !isPointing)) && direct !== ''
  if (isItToo) direct += ' هم'
  // «به تخت بچه هم نیاز داریم»
  const isBoundToo =
    early.includes('هم') && clause.subject?.person !== undefined && direct === '' && bound.length === 1 && !isBeing
  if (isBoundToo) bound[0] += ' هم'
  // «در سایزهای بزرگ‌تر هم موجود است»
  const isPlaceToo =
    early.includes('هم') &&
    clause.subject?.person === undefined &&
    (quality || group.verb === 'be') &&
    places.length === 1
  if (isPlaceToo) places[0] += ' هم'
  const isToo = early.includes('هم') && !isItToo && !isBoundToo && !isPlaceToo
  // "You should also move more": «همچنین باید …»
  const isMore =
    isToo &&
    ((person === 4 && clause.subject?.person === 4) || (isPointing && clause.subject?.person !== undefined)) &&
    telling.isQuestion !== true
  const isState = isBeing || infinitive === 'بودن'
  // «شب‌ها چند ساعت می‌خوابید؟»
  const isEarlyTime = (time: string) =>
    !isOnlyTime && (isDay.test(time) || who === 'در' || (isFirst && /^(شب|صبح|عصر)‌?ها/.test(time)))
  // «او هر روز به مادرش زنگ می‌زند»
  const isPronoun = pronouns.includes(who)
  const text = [
    polite,
    isMore ? 'همچنین' : '',
    opening,
    isPronoun && !soFar && asked !== 'چرا' ? who : '',
    soFar ? `${soFar === 'مدت زیادی' ? 'خیلی وقت' : soFar} است که` : '',
    ...others.filter((time) => isEarlyTime(time)),
    asked === 'چرا' ? asked : '',
    isPronoun && !soFar && asked !== 'چرا'
      ? ''
      : who || (isToo && !isMore && clause.subject?.person !== undefined ? pronouns[person] : ''),
    isToo && !isMore ? 'هم' : '',
    again,
    isWhat ? 'چه چیزی' : '',
    isFirst ? (group.time === 'perfect' && /^چند /.test(how) ? `${how} است که` : how) : '',
    // "We usually eat at seven"
    ...early.filter((word) => often.test(word)),
    ...others.filter((time) => !isEarlyTime(time)),
    // "I have just finished"
    ...early
      .filter((word) => !/^(هم|لطفاً)$/.test(word) && !often.test(word))
      .map((word) => (word === 'فقط' && group.time === 'perfect' ? 'تازه' : word)),
    ...manners
      .filter((word) => isEarlyOne(word) && !isSpare(word))
      // "Don't open it yet"
      .map((word) => (word === 'هنوز' && clause.isRequest && group.isNegative ? 'فعلاً' : word)),
    ...purposes.filter((text) => !text.startsWith('بدون ')),
    !isFirst && helper && how !== 'چرا' ? how : '',
    helper,
    manners.includes('فقط') ? 'فقط' : '',
    // «نزدیک هتل بانکی هست»
    ...(clause.isThere && !group.isNegative
      ? [...places, isDirectLate ? '' : direct]
      : [isDirectLate ? '' : direct, ...places]),
    // «قرارداد را بدون خواندن آن امضا کرد»
    ...purposes.filter((text) => text.startsWith('بدون ')),
    // «غذا هر دو بار عالی بود», «بی‌سروصدا وارد اتاق شد»
    ...((isState && !isSide) || isFirstWay ? [] : bound),
    ...ways.filter((word) => !(isDirectLate && word === 'رایگان')),
    ...((isState && !isSide) || isFirstWay ? bound : []),
    !isFirst && !helper && how !== 'چرا' ? how : '',
    isDirectLate ? direct : '',
    ...(isDirectLate ? ways.filter((word) => word === 'رایگان') : []),
    // "I don't like fish either": «ماهی هم»
    isDirectLate && direct && manners.includes('هم') ? 'هم' : '',
    recalled,
    clause.isThere ? last.replace(/است$/, 'هست') : last,
    late,
    inner,
    ...aims,
  ]
    .filter(Boolean)
    .join(' ')
  const isBesideHim = [...bound, ...places].some((part) => /^(از|به|با|برای) او$/.test(part))
  // «به او یک کتاب داد»: whoever gives isn't named as well.
  const said = polished(who === 'او' && isBesideHim ? text.replace(/(^| )او /, '$1') : text)
  // "Have you seen my glasses anywhere?"
  return telling.isQuestion && !group.isNegative ? said.replace(/(?<=^| )هیچ‌جا(?= )/, 'جایی') : said
}

function subjectText(clause: Clause, doer: Noun | undefined, telling: Telling): string {
  if (!doer || clause.isRequest || clause.frame.isImpersonal || clause.frame.isInverted) return ''
  if (clause.isSubjectHidden && !telling.isNamed) return ''
  if (doer.person !== undefined) {
    if (telling.isNamed) return pronouns[doer.person]!
    // "Cook the beans until they are soft"
    if (doer.person === 5 && telling.isUntil) return ''
    // Its ending tells who it is.
    // "I do the dishes, and he cleans"
    const isOther = doer.person === 2 && /^[034]$/.test(`${telling.before?.person}`)
    if (doer.fa === 'it' || (telling.before && !isOther)) return ''
    return doer.person === 2 || (doer.person === 5 && doer.en !== 'it') ? pronouns[doer.person]! : ''
  }
  // «قیمت‌ها بالا می‌روند»
  return nounText(doer.isPlural ? { ...doer, isCertain: true } : doer, 1)
}
