import { Senses } from '../grammar/company.ts'
import { people } from '../grammar/english-things.ts'
import { endings } from '../grammar/persian-endings.ts'
import type { Person } from '../grammar/verb-form.ts'
import { adverbial, trailing } from './behind-verb.ts'
import { purpose } from './deeds.ts'
import { isOneOf } from './frames.ts'
import type { Clause, Noun, Telling } from './parts.ts'
import { planOf } from './plans.ts'
import { filledText, isDefinite, nounText, placed, pronouns, withCompany } from './say-parts.ts'
import { type Manner, verbText } from './verb-text.ts'

const isDay =
  /^(روز |امروز|فردا|دیروز|امشب|دیشب|پس‌فردا|پریروز|هفتهٔ|ماه |سال |این |هر |شنبه|یکشنبه|دوشنبه|سه‌شنبه|چهارشنبه|پنجشنبه|جمعه|تابستان|زمستان|الان|حالا)/
const toCome = /فردا|آینده|امشب|دیگر$|بعد$|به‌زودی|آخر هفته/
const span = /^(?:به مدت |برای )?((?!این )(?:\S+ ){1,2}(?:سال|ماه|هفته|روز|ساعت|دقیقه))$/

/** People are several, and so are their verbs. */
function personOf({ whose, person, isPlural, before, also, en, fa }: Noun): Person {
  const known = whose ?? person
  if (known !== undefined) return known
  const isSeveral =
    isPlural ||
    (before?.fa === 'چند' && people.test(en)) ||
    (also && people.test(en)) ||
    /^(والدین|کارکنان|مردم|همه|پدربزرگ و مادربزرگ|پدر و مادر)$/.test(fa)
  return isSeveral && !/^هیچ/.test(before?.fa ?? '') ? 5 : 2
}

/** A clause in Persian; nothing where a word has no sure meaning. */
export function say(clause: Clause, telling: Telling = {}): string | undefined {
  const { frame, slots, adjuncts, asked } = clause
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
  const isBeing =
    /(بودن|شدن)$/.test(plan.infinitive) &&
    plan.parts.some(({ before, slot }) => !before && /^[OA]$/.test(slot)) &&
    !group.isPassive
  const quality = slots.get('A')?.quality
  // "You must be over 18"
  const age =
    plan.infinitive === 'بودن' && clause.subject && isOneOf(clause.subject, ['person']) ? object?.fa : undefined
  const isAge = /^(?:بیش از |زیر |حداقل |دست‌کم )?[۰-۹]{1,2}$/.test(age ?? '')
  if (isAge) plan.infinitive = 'داشتن'
  const isPossible = group.isPassive && group.mode === 'can' && !(group.time === 'would' && group.isNegative)
  const isPassiveDirect =
    group.isPassive && !isPossible && plan.parts.some(({ before, slot, after }) => slot === 'O' && !before && !after)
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
    clause.subject && inSense(clause.subject, [verbName, quality?.[0]?.en, group.isPassive ? undefined : object?.en])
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
    const filled = isTopic ? { ...given, thing: { ...given.thing!, isCertain: true } } : given
    if (group.isPassive && isPassiveDirect && slot === 'O') continue
    let text = filledText(filled, {
      clause,
      slot,
      own,
      isBare: clause.isThere || before !== '' || after !== '' || isBeing,
      isBeing: isBeing && !before,
      isPlain: group.isNegative || /^(داشتن|خواستن)$/.test(plan.infinitive),
      inSense: (noun) =>
        inSense(noun, [verbName, ...verbName.split(' '), doer?.en, object === noun ? undefined : object?.en]),
      senses,
      before: telling.before,
    })
    if (text === undefined) return undefined
    if (isAge && slot === 'O') text = `${age} سال`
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
      isDirectLate = !isDefinite(filled.thing!)
    } else if (text) bound.push([withLinkBefore(before), text, after].filter(Boolean).join(' '))
  }

  // "He fixed it in one hour", "The shop opens an hour later"
  const isOver = /^(past|perfect|before)$/.test(group.time)
  const times = adjuncts.flatMap(({ kind, text }) =>
    kind === 'time'
      ? [
          isOver
            ? text!.replace(/^(?:تا )?(.+) دیگر$/, 'در $1')
            : text!.replace(/^(\S+ (?:ساعت|دقیقه)) بعد$/, '$1 دیرتر'),
        ]
      : [],
  )
  // "Do not leave it open at any time"
  if (group.isNegative && times.includes('هر زمان')) times[times.indexOf('هر زمان')] = 'هیچ‌وقت'
  // "Did you get home safely?"
  const isHome = /(رسیدن|برگشتن)$/.test(plan.infinitive)
  const manners = adjuncts.flatMap(({ kind, text }) =>
    kind === 'manner' ? [isHome && text === 'با احتیاط' ? 'به‌سلامت' : text!] : [],
  )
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
        (noun) => inSense(noun, [adjunct.preposition, verbName, object?.en, quality?.[0]?.en]),
        quality !== undefined,
      )
      if (text === undefined) return undefined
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
      const text = purpose(adjunct, clause.isThere || group.mode === 'must' || /^(need|write|call)$/.test(group.verb))
      if (!text) return undefined
      if (text.startsWith('تا ')) aims.push(text)
      else purposes.push(text)
    }
  }

  const soFar = group.time === 'perfect' ? times.map((time) => span.exec(time)?.[1]).find(Boolean) : undefined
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
    isLasting: plan.isLasting || clause.isThere || telling.isDuring === true,
    isWish: telling.isWish === true || clause.isRequest || clause.isToDo === true || isAdvice,
    isQuestion: telling.isQuestion === true,
    isToCome: others.some((time) => toCome.test(time)),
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
  const how = isLong ? 'چقدر' : asked
  const isFirst = how !== undefined && /^(چه زمانی|کی|چه |تا |چند )/.test(how)
  const early = [...group.early]
  // "The exam is on Monday"
  const isOnlyTime = infinitive === 'بودن' && slots.size === 0 && places.length === 0
  const isToo = early.includes('هم')
  const text = [
    polite,
    soFar ? `${soFar} است که` : '',
    ...others.filter((time) => isDay.test(time) && !isOnlyTime),
    asked === 'چرا' ? asked : '',
    who || (isToo && clause.subject?.person !== undefined ? pronouns[person] : ''),
    isToo ? 'هم' : '',
    isFirst ? (group.time === 'perfect' && /^چند /.test(how) ? `${how} است که` : how) : '',
    ...others.filter((time) => !isDay.test(time) || isOnlyTime),
    // "I have just finished"
    ...early
      .filter((word) => !/^(هم|لطفاً)$/.test(word))
      .map((word) => (word === 'فقط' && group.time === 'perfect' ? 'تازه' : word)),
    ...purposes,
    !isFirst && helper && how !== 'چرا' ? how : '',
    helper,
    manners.includes('فقط') ? 'فقط' : '',
    isDirectLate ? '' : direct,
    ...places,
    // «غذا هر دو بار عالی بود»
    ...(isBeing ? [] : bound),
    ...manners.filter((word) => word !== 'فقط'),
    ...(isBeing ? bound : []),
    !isFirst && !helper && how !== 'چرا' ? how : '',
    isDirectLate ? direct : '',
    recalled,
    clause.isThere ? last.replace(/است$/, 'هست') : last,
    late,
    inner,
    ...aims,
  ]
    .filter(Boolean)
    .join(' ')
  return text
    .replace(/برای من(?= (?!و |هم |یا |است|مهم|خیلی|کمی))/g, 'برایم')
    .replace(/(?<=ا) است(?=$| |،)/g, 'ست')
    .replace(/برای (دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده) (?=یک )/, 'برای $1 نفر ')
    .replace(/تعطیل تعطیل/, 'تعطیل بسته')
    .replace(/هرگز قبلاً/, 'تا حالا')
    .replace(/به کار (?=ن?(می‌)?(رفت|آمد|رو|آی)|بیا|نیا|برو|برس)/, 'سر کار ')
    .replace(/(?<=^| )چه است$/, 'چیست')
    .replace(/(?<=^| )کجا است$/, 'کجاست')
    .replace(/(امیدوار|متأسف|خوشحال|مطمئن|منتظر|نگران|متشکر|سپاسگزار|ممنون) هست(?=ی?م(?: |$))/, '$1')
}

/** "حرف شما", "صدای او": nouns that the thing belongs to, beside prepositions. */
const withLinkBefore = (before: string) => before

function subjectText(clause: Clause, doer: Noun | undefined, telling: Telling): string {
  if (!doer || clause.isRequest || clause.frame.isImpersonal || clause.frame.isInverted) return ''
  if (clause.isSubjectHidden && !telling.isNamed) return ''
  if (doer.person !== undefined) {
    if (telling.isNamed) return pronouns[doer.person]!
    // Its ending tells who it is.
    if (doer.fa === 'it' || telling.before) return ''
    return doer.person === 2 || (doer.person === 5 && doer.en !== 'it') ? pronouns[doer.person]! : ''
  }
  return nounText(doer, 1)
}
