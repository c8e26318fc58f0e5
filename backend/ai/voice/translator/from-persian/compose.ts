import type { Thing } from '../grammar/meaning.ts'
import { inside } from '../phrases/known-sentences.ts'
import type { Discourse } from './discourse.ts'
import { isOneOf } from './frames.ts'
import { asksFor, isAsking, isAstray } from './is-astray.ts'
import { initial, type Segment } from './links.ts'
import { type Clause, soFar } from './parts.ts'
import { say } from './say.ts'

const capital = (text: string) => text.replace(/^\p{Ll}/u, (letter) => letter.toUpperCase())

const knows = /^(know|see|ask|wonder)\b/

const requestsOf = (clause: Clause | undefined) =>
  clause?.verb.time === 'wish' &&
  !clause.mode &&
  !clause.subject &&
  clause.before.length === 0 &&
  /^[14]$/.test(`${clause.verb.form.person}`)

/** «می‌توانید بیایید ببینید» */
const invites = (clause: Clause | undefined) =>
  clause?.verb.time === 'wish' &&
  /^[14]$/.test(`${clause.verb.form.person}`) &&
  (clause.mode?.mode === 'can' || clause.before[0]?.frame.text.startsWith('can') === true)

/** «زنگ بزن ببین»: call and see; «فیلم می‌دیدیم که برق رفت»: when it went out. */
const linkOf = ({ link, hasComma, clause }: Segment, last: Segment | undefined): Segment['link'] =>
  link === 'next' &&
  !hasComma &&
  requestsOf(clause) &&
  (requestsOf(last?.clause) || invites(last?.clause)) &&
  !last!.clause!.verb.form.isNegative
    ? 'and'
    : link === 'next' &&
        !hasComma &&
        last?.clause?.frame.text === 'wait' &&
        clause?.verb.time === 'wish' &&
        clause.verb.form.person === 2
      ? 'until'
      : link === 'that' && last?.clause?.verb.time === 'lasting' && clause?.verb.time === 'past'
        ? 'when'
        : link

/** Of whom a sentence tells that is known as a whole: "My son is twelve years old". */
function subjectOf(text: string): Thing | undefined {
  const [, en, verb = ''] =
    /^(?:my|our|your|the|this) (?:\w+ )*?(\w+) (is|are|was|were|has|have|does|do|did|will|can|cannot)\b/i.exec(text) ??
    []
  const isPlural = /^(are|were|have|do)$/.test(verb)
  const called = /^(Mom|Dad|Grandma|Grandpa)\b/.exec(text)?.[1]
  if (called) return { fa: '', en: called, qualities: [] }
  return en ? { fa: '', en: isPlural ? en.replace(/s$/, '') : en, isPlural, qualities: [] } : undefined
}

/** Segments in English, one after the other; nothing where they can't follow each other. */
export function compose(segments: readonly Segment[], isQuestion: boolean, discourse: Discourse): string | undefined {
  let text = ''
  /** A condition waits for what depends on it. */
  let isOpen = false
  let lastWho = ''
  let wasAsked = false
  /** «گفت استراحت کن و …» */
  let wasOrder = false
  if (segments.length === 1 && initial.test(segments[0]!.link)) return undefined
  for (const [at, segment] of segments.entries()) {
    const { hasComma } = segment
    const last = segments[at - 1]
    const link = linkOf(segment, last)
    // «می‌شود بیایم و ببینم؟» asks for both.
    const isBoth =
      link === 'and' &&
      segment.clause?.verb.time === 'wish' &&
      !segment.clause.mode &&
      segment.clause.before.length === 0 &&
      segment.clause.verb.form.person === last?.clause?.verb.form.person
    const following = segments[at + 1]
    // "We were watching a movie when the power went out"
    const isCut =
      segment.clause?.verb.time === 'lasting' &&
      /^(that|when)$/.test(following?.link ?? '') &&
      following!.clause?.verb.time === 'past'
    const clause = isBoth
      ? { ...segment.clause!, mode: last!.clause!.mode, before: last!.clause!.before }
      : isCut
        ? { ...segment.clause!, isOngoing: true }
        : segment.clause
    // «دوش می‌گیرم و میام»: both are yet to come.
    const goes = [segment, following].find(
      (one) => one?.link === 'and' && /^(come|go)\b/.test(one.clause?.frame.text ?? ''),
    )
    const both = goes && [clause, goes === segment ? last?.clause : following?.clause]
    if (
      both?.every(
        (one) =>
          one &&
          !one.mode &&
          one.before.length === 0 &&
          /^[03]$/.test(`${one.verb.form.person}`) &&
          (one.verb.time === 'present' || one.verb.time === 'future') &&
          one.frame.aspect !== 's' &&
          !one.others.some(({ en }) => /every|always|usually|s$/.test(en)),
      )
    )
      clause!.verb = { ...clause!.verb, time: 'future' }
    // "My grandmother broke her leg and is in the hospital"
    const part = last?.clause?.subject
    const patient =
      part && (isOneOf(part, ['body']) || part.en === 'name') && part.owner && part.owner.person === undefined
        ? part.owner
        : undefined
    if (
      link === 'and' &&
      clause &&
      !clause.subject &&
      clause.verb.form.person === 2 &&
      patient &&
      /^(be|have)\b/.test(clause.frame.text)
    ) {
      const who = discourse.pronounFor(patient)
      if (who) clause.subject = { fa: '', en: who, isKept: true, qualities: [] }
    }
    if (isAstray({ segment, clause, link, last, following, isQuestion, wasAsked })) return undefined
    const wantsThat = asksFor(last?.clause, 'that')
    const wantsQuestion = asksFor(last?.clause, 'q')
    const isTold = wantsThat || wantsQuestion
    // "از وقتی دارو می‌خورم"
    if (link === 'since' && clause?.verb.time === 'present') clause.others.push({ as: 'when', en: soFar })
    // "Since you left, the house has been quiet"
    if (isOpen && last?.link === 'since' && clause?.verb.time === 'present' && clause.verb.isBeing)
      clause.others.push({ as: 'when', en: soFar })
    // "به من بگویید چه مدارکی لازم است" tells what to tell.
    if (clause?.frame.text === 'tell {به}' && following?.link === 'next' && !following.hasComma) return undefined
    // "نمی‌دانم مغازه باز است"
    const isUnsure =
      wantsThat &&
      last!.clause!.frame.text.startsWith('know ') &&
      ((last!.clause!.verb.time === 'present' && last!.clause!.verb.form.isNegative) ||
        (isQuestion && link === 'next') ||
        last!.clause!.before[0]?.frame.text.startsWith('want') === true)
    const isIf =
      !isAsking(clause) && (isUnsure || (wantsQuestion && (link === 'if' || knows.test(last!.clause!.frame.text))))
    if (wantsQuestion && !isAsking(clause) && !isIf) return undefined
    // «دیدم شکسته» is that it is.
    if (wantsQuestion && isIf && link !== 'if' && last!.clause!.verb.time === 'past') return undefined
    if (isTold && ((link !== 'that' && link !== 'next' && !isIf) || !clause || hasComma)) return undefined
    // «زنگ زدم که حالت را بپرسم»
    const isPurpose =
      segment.link === 'that' &&
      !isTold &&
      last?.clause?.verb.time === 'past' &&
      clause?.verb.time === 'wish' &&
      !clause.subject &&
      clause.verb.form.person === last.clause.verb.form.person
    if (link === 'that' && !isTold && !isPurpose && last?.clause?.filled.get('p')?.thing?.en !== 'time')
      return undefined
    // «می‌ترسم روشنش کنم»: afraid to do it.
    if (
      wantsThat &&
      /^(be afraid|promise)/.test(last!.clause!.frame.text) &&
      clause?.verb.form.person === last!.clause!.verb.form.person
    )
      return undefined
    // "تا فردا خبر می‌دهم" is by then.
    if (link === 'so that' && (clause?.before[0]?.verb ?? clause?.verb)?.time !== 'wish') return undefined
    // «چند تا نظر دارم» tells that there are some.
    const isSome = [...(clause?.filled.values() ?? [])].some(({ thing }) => thing?.before?.en === 'how many')
    if (isSome && !isQuestion && (link === 'and' || /^[03]$/.test(`${clause!.verb.form.person}`))) return undefined
    const isLast = at === segments.length - 1
    // «رسیدی خبر بده»
    const isThen =
      link !== 'if' &&
      clause?.verb.time === 'past' &&
      following?.link === 'next' &&
      !following.hasComma &&
      following.clause?.before.length === 0 &&
      (/^[14]$/.test(`${clause.verb.form.person}`)
        ? following.clause.verb.time === 'wish'
        : // «رسیدم خانه زنگ می‌زنم»
          /^(arrive|get|finish|come|return)\b/.test(clause.frame.text) &&
          /^[03]$/.test(`${clause.verb.form.person}`) &&
          following.clause.verb.time === 'present')
    const begins =
      isThen ||
      segment.lead !== undefined ||
      (initial.test(link) && !isTold && (at === 0 || hasComma || last!.text !== undefined) && !isLast)
    const isJoined = segments
      .slice(at + 1)
      .every((one) => /^(and|or|that|if|because|when|so that)$/.test(one.link) && !one.hasComma)
    // "می‌خواستم بدانم هنوز خالی است؟" asks only in its second half.
    const isMine =
      /^[03]$/.test(`${clause?.before[0]?.verb.form.person}`) && /^(want|would)/.test(clause!.before[0]!.frame.text)
    const isLeading = !isMine && (asksFor(clause, 'that') || asksFor(clause, 'q'))
    // «گفتن دوباره بیا»: whom they said it to, the reader knows.
    const isOrder: boolean =
      (wantsThat && /^say\b/.test(last!.clause!.frame.text) && requestsOf(clause)) ||
      (wasOrder && link === 'and' && requestsOf(clause))
    wasOrder = isOrder
    const isAim = isPurpose || isOrder || (link === 'so that' && /\btake( (?!the |a )\w+)?$/.test(text))
    // "If he had come, I would have seen him"
    const isUnreal =
      (clause?.verb.time === 'earlier' && link === 'if' && following?.clause?.verb.time === 'lasting') ||
      (isOpen && last?.link === 'if' && last.clause?.verb.time === 'earlier' && clause?.verb.time === 'lasting')
    const asks =
      !isTold &&
      !begins &&
      !/^(if|when|because|so that|after|before|since|although|while|until)$/.test(link) &&
      (isAsking(clause) || (isQuestion && (isLast || isJoined || isLeading)))
    const isCondition =
      isThen ||
      /^(if|when|after|before|until|so that)$/.test(link) ||
      /\b(hope|important)\b/.test(last?.clause?.frame.text ?? '')
    // "(Send it) so that I can pay", "(I am afraid) we will be late"
    if (clause?.verb.time === 'wish' && !clause.mode && !clause.verb.form.isNegative && clause.before.length === 0) {
      if (link === 'so that' && !isAim && /^[03]$/.test(`${clause.verb.form.person}`))
        clause.mode = { mode: 'can', isNegative: false }
      else if (wantsThat && /^(be afraid|think)/.test(last!.clause!.frame.text))
        clause.verb = { ...clause.verb, time: 'future' }
    }
    // "This is the first time I have come here"
    const isFirstTime = link === 'that' && last?.clause?.filled.get('p')?.thing?.en === 'time'
    if (isFirstTime && clause?.verb.time === 'present') clause.verb = { ...clause.verb, time: 'perfect' }
    const said = clause
      ? say(
          clause,
          {
            isQuestion: asks,
            isCondition,
            isIndirect: isTold,
            isAim,
            isUnreal,
            isAhead:
              isCondition &&
              ((begins &&
                segments.slice(at + 1).some((one) => /^(wish|present|future)$/.test(one.clause?.verb.time ?? ''))) ||
                // "Wake me up when we arrive"
                requestsOf(last?.clause) === true),
            isPast: isTold && /^(past|lasting)$/.test(last?.clause?.verb.time ?? ''),
            isDeed: link === 'thanks',
            isUsual: isOpen && last?.link === 'when' && last.clause?.verb.time === 'present',
            isBehindKnown: segments.slice(0, at).some(({ text, isGreeting }) => text && !isGreeting),
            lastWho: link === 'and' && !asks ? lastWho : '',
            onWho: (who) => (lastWho = who),
          },
          discourse,
        )
      : segment.text &&
        inside(link === 'or' && / by \w+$/.test(text) ? segment.text.replace(/^an? /, '') : segment.text)
    if (!said) return undefined
    // Who was spoken of in a sentence that is known as a whole, nobody knows.
    const isWhose = [
      clause?.subject,
      ...[...(clause?.filled.values() ?? []), ...(clause?.others ?? [])].map(({ thing }) => thing),
    ].some((thing) => thing?.person === 2 || thing?.owner?.person === 2)
    if (last?.text && !last.isGreeting && isWhose && !discourse.last()) return undefined
    const known = segment.text && !segment.isGreeting ? subjectOf(segment.text) : undefined
    if (known) {
      discourse.mention([known])
      const who = discourse.pronounFor(known) ?? ''
      lastWho = who === 'they' && !known.isPlural ? 'one' : who
    }
    if (clause)
      // "به معلمش بگویید مریض است": it isn't the teacher who is.
      discourse.mention(
        [
          // «او»
          clause.subject?.person === 2 && !discourse.last() ? { fa: '', en: 'person', qualities: [] } : clause.subject,
          clause.subject?.owner,
          ...[...clause.filled].filter(([name]) => name !== 'به').map(([, { thing }]) => thing),
          ...clause.others.map(({ thing }) => thing),
        ],
        clause.filled.get('به')?.thing,
      )
    // "ببخشید دیر جواب دادم"
    if (last?.isGreeting && clause?.verb.time === 'past') text = text.replace(/^excuse me$/i, 'sorry')
    // "Do not clean it until noon", «می‌شود نگهش دارید تا بیایم»
    const isRequest = clause?.verb.time === 'wish' && clause.verb.form.isNegative && !isCondition && !isTold
    const until = isRequest ? said.replace(/ by (?=noon|\d|tomorrow|tonight|[A-Z])/, ' until ') : said
    const spoken = isOrder && clause!.verb.form.isNegative ? `not ${until}` : until
    const told = link === 'thanks' ? `thank you for ${spoken}` : spoken
    const isGreeting = last?.isGreeting === true
    const opening = isThen
      ? 'when'
      : link === 'so that' && /^(keep|wait|stay|hold)\b/.test(last?.clause?.frame.text ?? '')
        ? 'until'
        : link
    if (at === 0) text = begins ? `${opening} ${told}` : told
    else if (isAim) text = `${text}${isOrder && link === 'and' ? ' and' : ''} ${told}`
    else if (isFirstTime) text = `${text} ${told}`
    else if (isTold) text = `${text} ${isIf ? 'if ' : /important/.test(last!.clause!.frame.text) ? 'that ' : ''}${told}`
    else if (segment.lead) text = `${text}${segment.lead === 'but' ? ',' : ''} ${segment.lead} ${opening} ${told}`
    else if (isOpen && (link === 'next' || link === 'so')) text = `${text}, ${told}`
    else if (
      segment.text &&
      (/^(Mom|Dad|Grandma|Grandpa|my dear)$/i.test(segment.text) ||
        (segment.isGreeting &&
          Object.values(called).includes(
            segment.text.replace(/^Professor|^Doctor|^Sir/, (word) => word.toLowerCase()),
          )))
    )
      text = `${text}, ${told}`
    else if (isGreeting && /^(next|thanks)$/.test(link)) text = `${text}, ${told}`
    else if (begins || (/^(next|thanks)$/.test(link) && !isOpen)) {
      // Two sentences without a sign between them are mostly one that was misread; «باید» or a question begins another.
      const isNew = clause?.mode !== undefined || (isAsking(clause) && !wasAsked && !requestsOf(last?.clause))
      if (link === 'next' && !begins && !hasComma && last?.clause && !isNew) return undefined
      const sign = wasAsked ? '?' : '.'
      text = `${text}${isGreeting ? ',' : sign} ${isGreeting ? '' : ''}${begins ? `${isGreeting ? opening : capital(opening)} ${told}` : /^(next|thanks)$/.test(link) ? capital(told) : told}`
    } else text = `${text}${/^(but|so|then)$/.test(link) ? ',' : ''} ${link === 'thanks' ? '' : `${opening} `}${told}`
    if (!isTold) wasAsked = asks
    isOpen = begins || (isOpen && link === 'and')
  }
  return isOpen
    ? undefined
    : (segments.some(({ clause }) => clause?.verb.form.infinitive === 'خوردن')
        ? text.replace(/^do you (?:have|drink|eat) ([\w ]+ or [\w ]+)$/, 'would you like $1')
        : text) + (wasAsked && !isQuestion ? '?' : '')
}

export const called: Record<string, string> = {
  آقا: 'sir',
  خانم: "ma'am",
  دکتر: 'doctor',
  استاد: 'professor',
  رفیق: 'my friend',
  دوستان: 'everyone',
  رفقا: 'everyone',
  عزیزم: 'dear',
  بچهها: 'everyone',
  مامان: 'Mom',
  بابا: 'Dad',
  داداش: 'brother',
}
