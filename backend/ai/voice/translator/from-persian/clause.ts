/*
 * Searches for every way to read a run of Persian tokens as a clause, and gives each reading a
 * cost. The inner read function tries the words at a position as a verb, time, manner, phrase or
 * quality, and calls itself behind them with a new state, so that rival readings never disturb
 * each other. At a verb, end tries compound verbs as well and filledBy turns the gathered parts
 * into clauses; endBeing does so for words with "to be" attached. relativesAt starts the same
 * search behind «که» and puts the English text into the noun it tells about. Readings share just
 * the result list and the count of tries.
 */
import { countAt } from '../grammar/amounts.ts'
import { englishThing } from '../grammar/english-things.ts'
import type { Thing } from '../grammar/meaning.ts'
import { verbFormOf } from '../grammar/persian-verbs.ts'
import { isSign, type Token } from '../grammar/tokens.ts'
import type { Person, VerbForm } from '../grammar/verb-form.ts'
import { timeAt } from '../phrases/when.ts'
import { readWords } from '../words/read-words.ts'
import { earlyAdverbs } from '../words/small-words.ts'
import { adverbWords, withLate } from './behind-verb.ts'
import { Discourse } from './discourse.ts'
import { fillBefore, filledBy } from './fillings.ts'
import { framesOf, isOneOf } from './frames.ts'
import { phrasesAt } from './noun-phrases.ts'
import { type Clause, isBareNoun, type Part, type State, soFar, type Verb } from './parts.ts'
import { isAskedFor, joinedAt, withsAt } from './prepositions.ts'
import { say } from './say.ts'
import { askingWords, manners, modeWords, openingWords, veryWords } from './small-words.ts'
import { edgeAt, fixedAt, howLongAt, longerAt, longest, perAt, soFarAt, untilEdgeAt } from './spans.ts'
import { isPartOfVerb, verbsAt } from './verbs-at.ts'
import { readingsAt } from './word-readings.ts'

const selves: Record<string, string> = {
  خودم: 'myself',
  خودت: 'yourself',
  خودتان: 'yourself',
  خودتون: 'yourself',
  خودمان: 'ourselves',
  خودمون: 'ourselves',
}

const earlyWords = readWords(earlyAdverbs, 'fa')

/**
 * Tested when read is entered, so a reading of exactly 7 still goes on. Some steps cost less than
 * nothing, so a cost can also fall along the way.
 */
const mostCost = 7

/**
 * Counts the calls of read within one clausesAt; a relative clause starts its own count. When it
 * is used up, the clauses found so far are still returned. The search goes deep first, so what is
 * tried first uses up the tries first.
 */
const mostTries = 6000

/** All clauses that begin here, wherever they end. `gap` is what a relative clause tells more about. */
export function clausesAt(tokens: readonly Token[], start: number, gap?: Thing): Clause[] {
  const found: Clause[] = []
  let tries = 0

  const read = (at: number, state: State): void => {
    // Running out of tokens yields nothing by itself: a clause is only stored through end, when a
    // verb has been read.
    if (state.cost > mostCost || ++tries > mostTries || at >= tokens.length) return
    // Copies the state and the list of parts, so the next alternative at this position starts from
    // the same parts.
    const go = (next: number, part: Part, cost = 0) =>
      read(next, { ...state, parts: [...state.parts, part], cost: state.cost + cost })

    const verbs = verbsAt(tokens, at)
    for (const verb of verbs) {
      // Frames with a slot "v" take another verb. They use what they need of the parts so far, and
      // the rest goes to the verb that follows.
      const outer = verb.frames.filter(({ slots }) => slots.some(({ name }) => name === 'v'))
      for (const frame of outer) {
        const filled = fillBefore(frame, state.parts, verb)
        // «از من خواست بیایم» asks, and doesn't want.
        if (
          frame.text.startsWith('want') &&
          filled?.rest.some(({ key, thing }) => key === 'از' && thing?.person !== undefined)
        )
          continue
        // The outer verb is stacked in before and reading goes on behind it, past a «که» if there
        // is one. As the last word it has no verb to wait for.
        if (filled && verb.next < tokens.length)
          read(tokens[verb.next]!.plain === 'که' ? verb.next + 1 : verb.next, {
            ...state,
            parts: filled.rest.map((part) => (part.as === 'when' ? { ...part, isOuter: true } : part)),
            before: [...state.before, { verb, frame, filled: filled.filled, subject: filled.subject }],
          })
        // "پدرم نمی‌گذارد بروم": he lets, and I go.
        const who = filled?.rest.find(
          ({ as, thing, isObject }) => as === 'thing' && !isObject && thing!.person === undefined,
        )
        // Tried beside the reading above, for a third-person verb without a subject of its own.
        // The noun becomes the subject here and leaves the parts, or the father would also be the
        // one who goes.
        if (filled && who && !filled.subject && /^[25]$/.test(`${verb.form.person}`) && verb.next < tokens.length)
          read(tokens[verb.next]!.plain === 'که' ? verb.next + 1 : verb.next, {
            ...state,
            parts: filled.rest.filter((part) => part !== who),
            before: [...state.before, { verb, frame, filled: filled.filled, subject: who.thing }],
            cost: state.cost + 0.1,
          })
      }
      // The verb may also close the clause, even when it could take another verb.
      end(verb, state)
    }
    const token = tokens[at]!
    if (isSign(token)) {
      // "راستش، …", "امروز، …"
      const isFront =
        state.parts.length > 0 &&
        state.parts.every(
          // «وسط جلسه‌ام، …» tells where I am.
          ({ as, isFront, thing }) =>
            !isFront &&
            /^(when|opening|with)$/.test(as) &&
            !(thing?.owner?.person === 0 && /^(وسط|سر|تو|توی|در|پشت)$/.test(tokens[start]!.plain)),
        )
      // The comma is passed over once the phrases before it are marked as front, which keeps
      // othersText from placing them beside the verb. A phrase marked so already bars a second
      // comma.
      if (token.plain === ',' && isFront)
        read(at + 1, {
          ...state,
          parts: state.parts.map((part) => (part.as === 'with' ? { ...part, isFront: true } : part)),
          cost: state.cost + 0.1,
        })
      // No reading runs across any other sign.
      return
    }
    // «دارم می‌آیم»
    const helper = verbFormOf(token.plain)
    // The helper is skipped and remembered for the verb to come. The search also goes on below, so
    // the word is not bound to this reading.
    if (helper?.infinitive === 'داشتن' && !helper.isNegative && /^(present|past)$/.test(helper.tense))
      read(at + 1, { ...state, isOngoing: helper, cost: state.cost + 0.3 })
    const mode = joinedAt(tokens, at, modeWords)
    // «گفتند باید بروم»: it is I who must.
    if (mode && !state.mode && state.before.length === 0) read(mode.next, { ...state, mode: mode.value })
    const opening = joinedAt(tokens, at, openingWords)
    // The return keeps these words from being read as a time, a manner or a noun below.
    if (opening) {
      go(opening.next, { as: 'opening', en: opening.value })
      return
    }

    // "چند وقت است اینجا کار می‌کنی؟"
    const long = howLongAt(tokens, at)
    if (long)
      read(long.next, {
        ...state,
        cost: state.cost + 0.3,
        parts: [...state.parts, { as: 'ask', en: long.text }, { as: 'when', en: soFar }],
      })
    // "همین امشب"
    const same = token.plain === 'همین' ? timeAt(tokens, at + 1, 'fa') : undefined
    // The first reader that finds something wins, and only the last two compete by length. For
    // «همین امشب» the first word is skipped and the time is that of «امشب» alone.
    const time =
      same ??
      fixedAt(tokens, at) ??
      soFarAt(tokens, at) ??
      edgeAt(tokens, at) ??
      untilEdgeAt(tokens, at) ??
      longerAt(tokens, at) ??
      longest(timeAt(tokens, at, 'fa'), perAt(tokens, at))
    const how = joinedAt(tokens, at, manners)
    // "سه روز بعد از نصب"
    const isAfter = time?.text.startsWith('for ') && /^(بعد|قبل|پس|پیش)$/.test(tokens[time.next]?.plain ?? '')
    // "for three days" before «بعد از نصب» gives "three days after the installation" as one time.
    // Taking off 0.3 puts it ahead of a duration with a separate phrase behind it.
    for (const { part, next, being, cost } of isAfter ? withsAt(tokens, time!.next) : [])
      if (part.thing && being === undefined)
        go(
          next,
          { as: 'when', en: `${time!.text.slice(4)} ${part.en} ${englishThing(part.thing, 'object', true)}` },
          cost - 0.3,
        )
    // A manner that reaches as far as the time or farther is preferred, and the time is then not
    // tried.
    if (time && !(how && how.next >= time.next)) go(time.next, { as: 'when', en: time.text })
    const asking = joinedAt(tokens, at, askingWords)
    // "تعطیلات عید کجا می‌روید؟"
    if (token.plain === 'تعطیلات')
      for (const { thing, next, isObject, being } of phrasesAt(tokens, at))
        if (!isObject && being === undefined)
          go(next, { as: 'when', en: `during ${englishThing(thing, 'object', true)}` }, 0.1)
    // "سه بر یک بردند"
    const ours = countAt(tokens, at, 'fa')
    const theirs = ours && tokens[ours.next]?.plain === 'بر' ? countAt(tokens, ours.next + 1, 'fa') : undefined
    if (theirs) go(theirs.next, { as: 'how', en: `${ours!.pair.en} to ${theirs.pair.en}` }, -0.2)
    // "چند روز" asks how many.
    const isCount = token.plain === 'چند' && asking?.next === at + 1 && !verbFormOf(tokens[at + 1]?.plain ?? '')
    // Before a noun, «چقدر» mostly asks for an amount of it, so standing alone as a question word
    // costs 0.6 there.
    const isMuch = token.plain === 'چقدر' && readingsAt(tokens, at + 1).some(({ as }) => as === 'noun')
    if (asking && !isCount) go(asking.next, { as: 'ask', en: asking.value }, isMuch ? 0.6 : 0)
    // «خودم می‌آورم»
    const self = selves[token.plain]
    // «با پول خودم» is with one's own.
    const before = state.parts.at(-1)
    const isOwned = before?.thing && !before.isObject && !before.thing.owner && before.thing.person === undefined
    // Behind a noun that could own it, «خودم» costs 0.7 instead of 0.1, which favours "my own
    // money" over doing it oneself.
    if (self) go(at + 1, { as: 'how', en: self }, isOwned ? 0.7 : 0.1)
    // "کسی خانه نیست"
    if (
      token.plain === 'خانه' &&
      !state.parts.some(({ as }) => as === 'quality') &&
      verbFormOf(tokens[at + 1]?.plain ?? '')?.infinitive === 'بودن'
    )
      go(at + 1, { as: 'how', en: 'at home' }, -0.3)
    // «دیگه بزرگ شدی»
    if (token.plain === 'دیگر' && at === start) go(at + 1, { as: 'when', en: 'now', isFirst: true }, 0.2)
    // Tried only where no manner begins. These parts are marked isEarly, so othersText leaves them
    // out of its list.
    const early = how ? undefined : joinedAt(tokens, at, earlyWords)
    if (early) go(early.next, { as: 'how', en: early.value.en, isEarly: true, isFirst: state.parts.length === 0 })
    // «دکتر خوب» is one who is good.
    const isOfNoun = how?.value === 'well' && state.parts.at(-1)?.as === 'thing' && !state.parts.at(-1)!.isObject
    // A manner of several words costs -0.2 and a single one 0.3. «خوب» right behind a noun comes
    // to 0.3 + 0.6 = 0.9, so it is rather read as the noun's quality.
    if (how)
      go(
        how.next,
        { as: 'how', en: how.value, isEarly: /^(also|just|ever|both|still|finally|never)$/.test(how.value) },
        (how.next > at + 1 ? -0.2 : 0.3) + (isOfNoun ? 0.6 : 0),
      )
    const adverb = how ? undefined : joinedAt(tokens, at, adverbWords)
    // "یکم آرام‌تر"
    const little = joinedAt(tokens, at, veryWords)
    // Looks for an adverb behind the word of degree. It must be a comparative, as in "a little
    // slower", or one of a few that go with "very".
    const slow = little && !adverb ? joinedAt(tokens, little.next, adverbWords) : undefined
    if (
      slow &&
      (/^more |er$/.test(slow.value.en) ||
        (little!.value === 'very' && /^(fast|loudly|slowly|easily|soon)$/.test(slow.value.en)))
    )
      go(slow.next, { as: 'how', en: `${little!.value} ${slow.value.en}` }, 0)
    if (adverb && !/^(upstairs|downstairs)$/.test(adverb.value.en))
      go(adverb.next, { as: 'how', en: adverb.value.en }, 0.1)

    // "با قارچ و بدون فلفل"
    const isBehindWith = token.plain === 'و' && state.parts.at(-1)?.as === 'with'
    // Marks the phrase as joined, and othersText then writes "and" before it.
    for (const { part, next, cost, being } of isBehindWith ? withsAt(tokens, at + 1) : [])
      if (being === undefined && part.as === 'with') go(next, { ...part, isJoined: true }, cost + 0.2)
    for (const { part, next, cost, being } of withsAt(tokens, at)) {
      // being is a person, and 0 is the first person, so it must be compared with undefined and
      // not tested for truth. If it is set, the word holds its own verb and the clause ends there.
      if (being === undefined) go(next, part, cost)
      else endBeing(being, next, { ...state, parts: [...state.parts, part], cost: state.cost + cost })
    }
    // "خیلی گران است", "چقدر بزرگ است؟"
    const very = joinedAt(tokens, at, veryWords)
    const place = very?.next ?? at
    for (const quality of place < tokens.length ? readingsAt(tokens, place) : []) {
      // A quality that is owned or marked as an object stands for a thing, and is left to
      // phrasesAt below.
      if (quality.as !== 'quality' || quality.owner !== undefined || quality.isObject) continue
      const part: Part = {
        as: 'quality',
        en: [very?.value, quality.en].filter(Boolean).join(' '),
        isAsked: very?.value === 'how',
        key: quality.fa,
      }
      // "در پوشهٔ آبی است": what stands behind a thing mostly belongs to it.
      const isBehind =
        !very &&
        quality.degree !== 'more' &&
        state.parts.at(-1)?.thing?.qualities.length === 0 &&
        /^(with|thing)$/.test(state.parts.at(-1)?.as ?? '') &&
        state.parts.at(-1)?.thing?.owner?.person === undefined &&
        state.parts.at(-1)?.thing?.person === undefined
      // In "in the blue folder" the colour could also be what something is. Read apart from the
      // folder it costs 0.6 more, so it tends to stay with it.
      const cost =
        quality.cost + (isBehind && (state.parts.at(-1)!.as === 'with' || state.parts.at(-1)!.thing?.place) ? 0.6 : 0)
      // "مهربان و صبور"
      for (const other of tokens[quality.next]?.plain === 'و' && quality.being === undefined
        ? readingsAt(tokens, quality.next + 1)
        : []) {
        if (other.as !== 'quality' || other.owner !== undefined || other.isObject || other.being === 1) continue
        // Both words go into one part, "kind and patient", so they fill one place in the sentence
        // together.
        const both: Part = { ...part, en: `${part.en} and ${other.en}` }
        if (other.being === undefined) go(other.next, both, cost + other.cost + 0.1)
        else
          endBeing(other.being, other.next, {
            ...state,
            parts: [...state.parts, both],
            cost: state.cost + cost + other.cost,
          })
      }
      if (quality.being === undefined) go(quality.next, part, cost + 0.1)
      else {
        endBeing(quality.being, quality.next, { ...state, parts: [...state.parts, part], cost: state.cost + cost })
        // «راضیم»: it may ask for more.
        const frames = very ? undefined : framesOf(`${quality.fa} بودن`)
        // The quality is not added to the parts here, because the frame already has the word in
        // it. At 0.3 less, this reading goes ahead of plain "to be".
        if (frames) endBeing(quality.being, quality.next, { ...state, cost: state.cost + cost - 0.3 }, frames)
      }
    }
    const bare = state.parts.filter(({ as }) => as === 'thing').length
    // With three bare things no further noun phrase is tried. The return comes last, so the other
    // readings of this word have had their turn.
    if (bare > 2) return
    for (const { thing, next, cost, isObject, being, isAsked } of phrasesAt(tokens, at)) {
      // "به این ایمیل پیوست کردم": the last word is part of the verb.
      // «یک لیوان آب بدهید» waters nothing.
      const isWhole = thing.en === 'what' || thing.label !== undefined
      if (next > at + 1 && !isObject && being === undefined && !isWhole && isPartOfVerb(tokens, next)) continue
      // "پرداخت کردم" is paying, and does no payment.
      if (verbs.some(({ elements }) => elements && next === at + elements)) continue
      const part: Part = { as: 'thing', en: '', thing, isObject, isAsked: isAsked || isAskedFor(thing) }
      // "هفتهٔ دیگر" is when, and nothing that does something.
      const isWhen = time && next <= time.next ? 1.5 : 0
      // Of two nouns side by side the second mostly belongs to the first.
      const last = state.parts.at(-1)
      // Tells whether the noun before could still be owned by this one. A pronoun, an object with
      // its marker or a noun with a personal owner is already closed.
      const isOpen =
        /^(thing|with)$/.test(last?.as ?? '') &&
        last?.thing &&
        !last.isObject &&
        last.thing!.person === undefined &&
        last.thing!.owner?.person === undefined &&
        !last.thing!.isKept
      // A second bare noun costs 0.35 more when it could belong to the one before. «تو جیب» with
      // «کتت» apart usually costs 0.5 + 0.1 = 0.6, so the pocket of your coat wins. A noun inside
      // a time costs 1.5 more.
      const isVerb =
        isWhen +
        // «تو جیب کتت»: it is its pocket.
        (last?.as === 'with' && isOpen && thing.owner?.person !== undefined && !isObject ? 0.5 : 0) +
        (isOpen ? (thing.person === undefined && (last!.as === 'thing' || thing.isKept) ? 0.35 : 0.1) : 0)
      if (being === undefined) go(next, part, cost + isVerb)
      else {
        endBeing(being, next, { ...state, parts: [...state.parts, part], cost: state.cost + cost + isVerb })
        // As with qualities, the noun is in the frame and must not be a part as well. The discount
        // is 0.3 for person 2 and 1 for the others.
        const frames = isBareNoun(thing) ? framesOf(`${thing.fa} بودن`) : undefined
        // «دعوتید» is no noun with its verb.
        if (frames) endBeing(being, next, { ...state, cost: state.cost + cost - (being === 2 ? 0.3 : 1) }, frames)
      }
      // Inside a relative clause that has a gap no further one is opened, which keeps the searches
      // from nesting without end.
      if (tokens[next]?.plain !== 'که' || gap || thing.person !== undefined || being !== undefined) continue
      for (const { text, next: end } of relativesAt(tokens, next + 1, thing)) {
        // A «را» behind the relative clause marks the whole noun as the object. It is skipped
        // here, or the reading would stop at it.
        const isMarked = /^(را|رو)$/.test(tokens[end]?.plain ?? '')
        // «کسی که زنگ زد»
        const who = thing.en === 'anyone' ? { en: 'person', isKept: false } : {}
        // The spread of who must follow that of thing to replace its English: "anyone" with "who
        // called" becomes a certain "person". The relative text is stored as the place of the
        // noun.
        const told: Thing = { ...thing, ...who, isOne: false, isCertain: true, place: text }
        go(isMarked ? end + 1 : end, { ...part, thing: told, isObject: isObject || isMarked }, cost + 0.2)
      }
    }
  }

  /** «معلمم», «خوبه»: the word before has its verb in it. */
  const endBeing = (person: Person, next: number, state: State, frames = framesOf('بودن')!) => {
    const form: VerbForm = { infinitive: 'بودن', tense: 'present', person, isNegative: false }
    // isBeing compares arrays by identity, so framesOf must return the same array for «بودن» each
    // time. Frames made with a noun or quality give false.
    end({ frames, form, time: 'present', isBeing: frames === framesOf('بودن'), written: 'است', next }, state)
  }

  const end = (read: Verb, state: State) => {
    // «تبش رفته بالا»
    const [high] = /^(بالا|پایین|دور|بیرون)$/.exec(tokens[read.next]?.plain ?? '') ?? []
    const more =
      high && !read.elements && /^(رفتن|آمدن|بردن|آوردن|انداختن|ریختن)$/.test(read.form.infinitive)
        ? framesOf(`${high} ${read.form.infinitive}`)
        : undefined
    const ofThings = more?.filter(({ subjectWords, slots }) => subjectWords || slots.length > 0)
    // «رفته بالا» is read as «بالا رفتن», with the word behind the verb used up. Setting elements
    // to 1 stops this call from looking for a compound again; the plain reading is tried as well.
    if (ofThings?.length) end({ ...read, frames: ofThings, elements: 1, next: read.next + 1 }, state)
    // «اگر بتوانم، …»: something else would follow.
    const isAlone = read.next === tokens.length || tokens[read.next]!.plain === ','
    const verb = isAlone ? read : { ...read, frames: read.frames.filter(({ text }) => text !== 'can') }
    // "درخواست بورسیه دادم" is applying for one.
    const last = state.parts.at(-1)
    // «درخواست» and «دادن» form a verb, and «بورسیه», the owner, is what it is about. A personal
    // owner is excepted, and so is a verb that already has its noun.
    const whole =
      last?.thing?.owner &&
      last.thing.fa !== 'بو' &&
      !last.isObject &&
      last.thing.owner.person === undefined &&
      !verb.elements
        ? framesOf(`${last.thing.fa} ${verb.form.infinitive}`)
        : undefined
    // "نیاز به مترجم دارم"
    const split =
      verb.elements || verb.isBeing
        ? undefined
        : state.parts.find(
            ({ as, thing, isObject }, place) =>
              as === 'thing' &&
              (state.parts[place + 1]?.as === 'with' || state.parts[place + 1]?.isObject) &&
              thing &&
              !isObject &&
              (isBareNoun(thing) || (thing.before?.en === 'a lot of' && isBareNoun({ ...thing, before: undefined }))) &&
              (!thing.isOne || /^(زنگ|نگاه|سر|خبر|دوش|چرت)$/.test(thing.fa)) &&
              thing.fa &&
              thing.fa !== 'کار' &&
              framesOf(`${thing.fa} ${verb.form.infinitive}`),
          )
    // «نیاز» leaves the parts and joins «داشتن», though «به مترجم» stands between them. If it had
    // "a lot of" before it, that stays on as the manner "a lot".
    if (split)
      end(
        { ...verb, frames: framesOf(`${split.thing!.fa} ${verb.form.infinitive}`)!, elements: 1 },
        {
          ...state,
          parts: state.parts.flatMap((part): Part[] =>
            part !== split ? [part] : part.thing!.before ? [{ as: 'how', en: 'a lot' }] : [],
          ),
        },
      )
    // The owner takes the place of the noun that went into the verb, so the scholarship is left as
    // a part of its own.
    if (whole && !verb.isBeing)
      end(
        { ...verb, frames: whole, elements: 1 },
        { ...state, parts: [...state.parts.slice(0, -1), { ...last!, thing: last!.thing!.owner! }] },
      )
    // «بچه‌هایی که مریض هستند در خانه می‌مانند»: what follows belongs to the whole sentence.
    const places = gap ? [{ parts: state.parts, next: verb.next, cost: 0 }] : withLate(tokens, verb, state.parts)
    // Each set of late words gives its own end and cost, and filledBy may make several clauses of
    // each, or none.
    for (const { parts, next, cost } of places)
      for (const clause of filledBy({ ...verb, next }, { ...state, parts, cost: state.cost + cost }, gap))
        found.push(clause)
  }

  // This call must stay below endBeing and end: they are constants, and read would fail if it
  // reached them before they were set.
  read(start, { parts: [], before: [], cost: 0 })
  return found
}

/** "کفشی که خریدم": all that is told of it, in English. */
function relativesAt(tokens: readonly Token[], at: number, thing: Thing): { text: string; next: number }[] {
  // Keeps one text for each end position, as the noun may go on from each of them.
  const found = new Map<number, { text: string; next: number; cost: number }>()
  // "آخرین باری که دیدمش": nothing is missing in it.
  const isTime = /^(time|day|week|month|year|moment|place)$/.test(thing.en)
  for (const clause of clausesAt(tokens, at, isTime ? undefined : thing)) {
    // An equal cost keeps the clause found first. A clause that say gives no text for is not
    // stored, so a dearer one with the same end can still take its place.
    if ((found.get(clause.next)?.cost ?? 99) <= clause.cost) continue
    // A new Discourse keeps what the relative clause mentions apart from the sentence around it.
    const text = say(clause, { isQuestion: false, isIndirect: true }, new Discourse())
    if (text)
      found.set(clause.next, {
        text: isTime ? text : `${isOneOf(thing, ['person']) ? 'who' : 'that'} ${text}`,
        next: clause.next,
        cost: clause.cost,
      })
  }
  return [...found.values()]
}
