import { isThingOfKind } from '../grammar/kinds.ts'
import { isBareNoun, type Part, type State, type Verb } from './parts.ts'
import { readingsOf } from './word-readings.ts'

const placing =
  /^(around|outside|in|on|under|next to|behind|in front of|opposite|near|between|at|with|from|for|without|like|on behalf of)$/

interface Said {
  said?: Part
  /** «نیست»: another verb says it. */
  instead?: 'be missing' | 'be there'
  cost: number
}

/** What is said of somebody or something: how, what or where it is; nothing where it can't be said so. */
export function saidOf(verb: Verb, isOptional: boolean, state: State, rest: readonly Part[]): Said | undefined {
  const quality = rest.findLast(({ as }) => as === 'quality')
  const bare = rest.filter(({ as, isObject }) => as === 'thing' && !isObject)
  // "جلسه فرداست", but no house is now.
  const isTimed =
    bare[0]?.thing &&
    (bare[0].thing.isKept ||
      isThingOfKind(bare[0].thing.en, 'event') ||
      /(flight|birthday|deadline|turn|holiday|time|day|hours|anniversary|vehicle|train|bus)$/.test(bare[0].thing.en))
  // "بچه‌ها در حیاط هستند" tells where, "حیوان خانگی هست؟" only that there is one.
  const isPlaced = rest.some(
    ({ as, en }) =>
      (as === 'with' && placing.test(en)) ||
      as === 'ask' ||
      (as === 'how' && !/^(also|only|still|first)$/.test(en)) ||
      (as === 'when' && isTimed),
  )
  const only = bare[0]?.thing
  const isNew =
    only &&
    only.owner?.person === undefined &&
    !only.isKept &&
    !/^(this|that)/.test(only.before?.en ?? '') &&
    only.person === undefined
  const isThere =
    verb.isBeing &&
    bare.length === 1 &&
    (isPlaced || only?.before?.en === 'a lot of' || (isNew && /^(ن?(هست|بود)ند?|نیست)$/.test(verb.written)))
  // «خونه نزدیک مدرسه هست؟» asks where it is.
  if (
    isThere &&
    isNew &&
    /^(هست|نیست)/.test(verb.written) &&
    state.parts[0]?.thing === only &&
    rest.some(({ en }) => en === 'near')
  )
    return undefined
  const noun = isThere ? undefined : bare.at(-1)
  // «بسته بود» was closed, and hardly a package.
  const isQuality =
    !quality &&
    noun?.thing?.fa !== undefined &&
    isBareNoun(noun.thing) &&
    readingsOf(noun.thing.fa).some(({ as }) => as === 'quality')
  const said = quality ?? noun
  if (!said && !isOptional && !(verb.isBeing && (isThere || isPlaced))) return undefined
  // "کنترلش نیست" is missing.
  if (
    !quality &&
    noun?.thing?.owner?.person !== undefined &&
    !noun.thing.before &&
    bare.length === 1 &&
    verb.written === 'نیست' &&
    !isPlaced
  )
    return { instead: 'be missing', cost: 0 }
  // «آقای احمدی هستند؟»
  if (
    !quality &&
    (noun?.thing?.isKept || noun?.thing?.isCertain) &&
    bare.length === 1 &&
    /^ن?(هست|یست)/.test(verb.written) &&
    /^(Mr|Ms|Dr|Professor|Engineer)\b|^(doctor|engineer|teacher|professor|manager)$/.test(noun.thing.en) &&
    !rest.some(({ as }) => as === 'ask')
  )
    return { instead: 'be there', cost: 0 }
  return { said, cost: isQuality ? 0.6 : 0 }
}
