import { Senses } from '../grammar/company.ts'
import { people } from '../grammar/english-things.ts'
import { endings } from '../grammar/persian-endings.ts'
import type { Person } from '../grammar/verb-form.ts'
import { readWords } from '../words/read-words.ts'
import { numbers } from '../words/small-words.ts'
import { adverbial, trailing } from './behind-verb.ts'
import { purpose } from './deeds.ts'
import { isOneOf } from './frames.ts'
import type { Clause, Noun, Telling } from './parts.ts'
import { planOf } from './plans.ts'
import { polished } from './polished.ts'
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
const ageText = new RegExp(`^(?:بیش از |زیر |حداقل |دست‌کم )?${anyNumber}$`)

const isOther = (thing: Noun) => isOneOf(thing, ['person']) && !/^[0134]$/.test(`${thing.person}`)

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

/** "drivers", whoever they are */
const isAnybody = (noun: Noun) =>
  noun.isPlural === true &&
  !(noun.isCertain || noun.count || noun.owner || noun.before || noun.label || noun.more || noun.also) &&
  noun.qualities.length === 0 &&
  isOneOf(noun, ['person']) &&
  noun.person === undefined

/** A clause in Persian; nothing where a word has no sure meaning. */
export function say(clause: Clause, telling: Telling = {}): string | undefined {
  // "There is a spider in the bath": «در حمام عنکبوتی هست»
  // "They are looking for drivers": «دنبال راننده می‌گردند»
  const sought =
    /^(look|need|hire|want|search)$/.test(clause.group.verb) && (clause.slots.get('X') ?? clause.slots.get('O'))?.thing
  if (sought && isAnybody(sought)) {
    const slot = clause.slots.has('X') ? 'X' : 'O'
    return say(
      { ...clause, slots: new Map([...clause.slots, [slot, { thing: { ...sought, isPlural: false } }]]) },
      telling,
    )
  }
  const found = clause.isThere ? clause.slots.get('O')?.thing : undefined
  const where = found?.label?.fa ?? ''
  if (found && !found.isCertain && /^(در|روی|زیر|پشت|کنار|نزدیک|داخل|جلوی|بالای|بیرون|برای) /.test(where)) {
    const slots = new Map([...clause.slots, ['O', { thing: { ...found, label: undefined } }] as const])
    return say({ ...clause, slots, adjuncts: [{ kind: 'time', text: where }, ...clause.adjuncts] }, telling)
  }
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
  const group = isNone && !clause.group.isNegative ? { ...clause.group, isNegative: true } : clause.group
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
  const doer =
    clause.subject &&
    inSense(clause.subject, [verbName, state, quality?.[0]?.en, group.isPassive ? undefined : object?.en])
  const own: Person = doer?.fa === 'کسی' ? 1 : person
  // "I gave him a book for his birthday", "The doctor gave my mother tablets for her heart": whose?
  const ownBeside = (noun: Noun | undefined): Person => {
    // "She baked a cake for his birthday"
    const whose = `${clause.subject?.en} ${noun?.owner?.en}`
    const isBeside = [...slots.values()].some(
      ({ thing }) => thing && thing !== noun && thing !== clause.subject && isOther(thing),
    )
    // "Her father doesn't like her boyfriend"
    const isSameOwner = /^(his|her)$/.test(noun?.owner?.en ?? '') && clause.subject?.owner?.en === noun?.owner?.en
    return isSameOwner || /^(she his|he her)$/.test(whose) || (isBeside && (person === 2 || person === 5)) ? 1 : own
  }

  let direct = ''
  let isDirectLate = false
  let late = ''
  const bound: string[] = []
  for (const { before, slot, after } of plan.parts) {
    const given = slots.get(slot)
    if (!given) return undefined
    // «می‌توان بلیت‌ها را عوض کرد»
    const isTopic = isPossible && slot === 'O' && given.thing && !given.thing.isOne
    const filled = isTopic ? { ...given, thing: { ...given.thing!, isCertain: true } } : given
    if (group.isPassive && isPassiveDirect && slot === 'O') continue
    // "Give me two": «دو تا»
    // «به عنوان پرستار»
    if (before === 'به عنوان' && filled.thing) filled.thing = { ...filled.thing, isOne: false }
    const isCount = !before && !isBeing && filled.thing?.isKept && numberText.test(filled.thing.fa)
    let text = filledText(isCount ? { thing: { ...filled.thing!, fa: `${filled.thing!.fa} تا` } } : filled, {
      clause,
      slot,
      own: ownBeside(filled.thing),
      isBare: clause.isThere || before !== '' || after !== '' || isBeing,
      isBeing: isBeing && !before,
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
    if (isBeing && clause.subject?.fa === 'it' && numberText.test(text)) text = `ساعت ${text}`
    if (isAge && slot === 'O') text = group.time === 'future' ? age! : `${age} سال`
    const isObject = !before && !after && !isBeing && filled.thing !== undefined
    const isSought =
      /^(need|want|look|find|know)$/.test(group.verb) &&
      filled.thing &&
      !isDefinite({ ...filled.thing, isCertain: /^کسی|چیزی/.test(filled.thing.fa) ? false : filled.thing.isCertain })
    const more = filled.thing?.more
    const wished = isSought && group.verb !== 'find' && group.verb !== 'know' ? filled.thing?.moreWished : undefined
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
  // "Do you have a room for two nights?"
  if (/^(have|need|want|like|book|reserve|rent)$/.test(group.verb) && group.time !== 'past')
    for (const [at, time] of times.entries()) times[at] = time.replace(/^به مدت /, 'برای ')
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
        ownBeside(adjunct.thing),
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
      } else if (/^(before|after|during|until)$/.test(adjunct.preposition!))
        times.push([adjunct.text, text].filter(Boolean).join(' '))
      else places.push(text)
    }
    if (adjunct.kind === 'purpose') {
      const text = purpose(
        adjunct,
        clause.isThere || group.mode === 'must' || /^(need|use|write|call)$/.test(group.verb),
      )
      if (!text) return undefined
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
  const others = times.filter((time) => !soFar || span.exec(time)?.[1] !== soFar)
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
    isSoFar: soFar !== undefined || /^چند /.test(asked ?? '') || times.some((time) => time.startsWith('از ')),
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
        // "It has already broken"
        (group.time === 'perfect' && !object && !slots.has('X')) ||
        (telling.isQuestion === true && !isNone))) ||
    (word === 'هنوز' && telling.isQuestion === true && !group.isNegative && manners.includes(word))
  const early = group.early.filter((word) => !isSpare(word) && !(word === 'تقریباً' && isNearly(group)))
  // "The exam is on Monday"
  const isOnlyTime = infinitive === 'بودن' && slots.size === 0 && places.length === 0 && manners.length === 0
  // «با دوستش به مهمانی آمد»
  const isTogether =
    !isBeing && bound.length === 1 && /^با /.test(bound[0]!) && places.some((place) => /^به /.test(place))
  if (isTogether) places.unshift(bound.pop()!)
  const [first = '', second = ''] = places
  if (/^(به|در) /.test(first) && /^با /.test(second)) places.splice(0, 2, second, first)
  const isTight = bound.some((text) => /^(وارد|سوار|عضو|عاشق|متوجه|مزاحم|دنبال|بوی) /.test(text))
  // «اینجا خوب رشد می‌کند», «دیر به خانه برگشت»
  const rankOf = (word: string) => (/^(اینجا|آنجا|همه‌جا|بیرون|داخل)$/.test(word) ? 0 : word === 'به خانه' ? 2 : 1)
  const ways = manners
    .filter((word) => word !== 'فقط' && !isEarlyOne(word) && !(word === 'هم' && isDirectLate && direct))
    .sort((one, other) => rankOf(one) - rankOf(other))
  // «دیر به خانه برگشت»
  const isEarlyWay =
    ways.length > 0 &&
    ways.every((word) => /^(دیر|زود|دیرتر|زودتر|مستقیم|پیاده|تنها|به‌تنهایی|در اسرع وقت|هرچه زودتر)$/.test(word))
  // "It is the first door on the left"
  const isSide = isBeing && !quality && ways.length > 0 && ways.every((word) => word.startsWith('سمت '))
  const isFirstWay = isTight || (isEarlyWay && /(برگشتن|رسیدن|رفتن|آمدن)$/.test(infinitive))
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
  const isToo = early.includes('هم')
  const isState = isBeing || infinitive === 'بودن'
  const text = [
    polite,
    opening,
    soFar ? `${soFar === 'مدت زیادی' ? 'خیلی وقت' : soFar} است که` : '',
    ...others.filter((time) => isDay.test(time) && !isOnlyTime),
    asked === 'چرا' ? asked : '',
    who || (isToo && clause.subject?.person !== undefined ? pronouns[person] : ''),
    isToo ? 'هم' : '',
    isFirst ? (group.time === 'perfect' && /^چند /.test(how) ? `${how} است که` : how) : '',
    // "We usually eat at seven"
    ...early.filter((word) => often.test(word)),
    ...others.filter((time) => !isDay.test(time) || isOnlyTime),
    // "I have just finished"
    ...early
      .filter((word) => !/^(هم|لطفاً)$/.test(word) && !often.test(word))
      .map((word) => (word === 'فقط' && group.time === 'perfect' ? 'تازه' : word)),
    ...manners.filter((word) => isEarlyOne(word) && !isSpare(word)),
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
    ...ways,
    ...((isState && !isSide) || isFirstWay ? bound : []),
    !isFirst && !helper && how !== 'چرا' ? how : '',
    isDirectLate ? direct : '',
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
    // Its ending tells who it is.
    // "I do the dishes, and he cleans"
    const isOther = doer.person === 2 && /^[034]$/.test(`${telling.before?.person}`)
    if (doer.fa === 'it' || (telling.before && !isOther)) return ''
    return doer.person === 2 || (doer.person === 5 && doer.en !== 'it') ? pronouns[doer.person]! : ''
  }
  // «قیمت‌ها بالا می‌روند»
  return nounText(doer.isPlural ? { ...doer, isCertain: true } : doer, 1)
}
