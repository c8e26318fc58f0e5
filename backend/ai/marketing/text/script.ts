import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { type Brief, turn } from './brief.ts'
import { composeCaption, invitationsFor, isForSale, openingsFor, requestOf } from './caption.ts'
import { type Fact, factOf, matterOf } from './facts.ts'
import { filmPlanFor } from './film-plans.ts'
import type { Request } from './read-request.ts'
import { hasVerb, wordCount } from './request-pieces.ts'
import { isGoodsAlone } from './things.ts'

export interface Scene {
  visual: string
  spoken_text: string
  on_screen_text: string
  notes: string
}

export interface WrittenScript {
  title: string
  goal: string
  hook: string
  scenes: Scene[]
  shots: string[]
  bRoll: string[]
  cta: string
  caption: string
}

export type CameraMode = 'auto' | 'on_camera' | 'voice_over'

const goals: Record<Brief['objective'], string> = {
  sales: 'بیننده پیام بدهد',
  awareness: 'بیننده شما را بشناسد و دنبال کند',
  engagement: 'بیننده کامنت بگذارد',
  visit: 'بیننده به شما سر بزند',
}

const offered: Fact['about'][] = ['price', 'offer', 'phone', 'delivery']
const selling =
  /فروش|سفارش|موجود|رسید|آوردیم|جدید|مغازه|پیج|کارگاه|گارانتی|ضمانت|دست ?‌?(?:دوز|ساز|باف)|(?<!\p{L})(?:ما|من)(?!\p{L})|(?:مون|هام)(?!\p{L})/u

/** What a phone can film with a sentence; nobody but its user knows more. */
const pictures: Record<Fact['about'], string> = {
  price: 'همان چیز، با این نوشتهٔ درشت',
  offer: 'همان چیز، با این نوشتهٔ درشت',
  delivery: 'بستهٔ آماده یا پیک',
  place: 'ورودی یا تابلوی آنجا',
  time: 'همین نوشته، درشت روی تصویر',
  phone: 'همین شماره، درشت روی تصویر',
  other: 'همین را از نزدیک نشان بدهید',
}
const facing = 'رو به دوربین'
/** «مشت‌ها رو ببندید» can be seen, «قیمت‌ها عوض شد» is only said. */
const isDone = /(?:ید|ین|یم|کن|بزن|بذار|بریز|ببند)(?:[،.]|$)/u

const pictureOf = ({ text, about }: Fact): string =>
  about === 'other' || wordCount(text) > 6 || hasVerb(text)
    ? hasVerb(text) && !isDone.test(text)
      ? 'رو به دوربین، یا آنچه از آن می‌گویید'
      : pictures.other
    : pictures[about]

const goalOf = ({ objective }: Brief, { kind }: Request) =>
  kind === 'advice' && objective === 'sales'
    ? 'بیننده پست را نگه دارد و برگردد'
    : kind === 'news' || kind === 'sorrow' || kind === 'greeting' || kind === 'moment'
      ? 'بیننده حرف شما را تا آخر بشنود'
      : goals[objective]

const sceneOf = (visual: string, spoken: string, written: string, notes = ''): Scene => ({
  visual,
  // Some scenes are only seen.
  spoken_text: spoken && asSentence(spoken),
  on_screen_text: written,
  notes,
})

const ownSound = 'بگذارید صدای همان‌جا شنیده شود.'

/** «گاوی» is no scene of its own; «جک بزن» is. */
const isShort = (line: string, longest: number): boolean =>
  wordCount(line) <= longest && /^[^\d۰-۹A-Za-z]+(?<![.!؟?])$/.test(line) && !(wordCount(line) > 1 && hasVerb(line))

function withoutShort(texts: readonly string[], longest: number): string[] {
  const lines: string[] = []
  let short = ''
  for (const text of texts) {
    const line = [short, text].filter(Boolean).join('، ')
    short = isShort(line, longest) ? line : ''
    if (!short) lines.push(line)
  }
  if (!short) return lines
  const last = lines.at(-1) ?? ''
  return lines.length < 2 || /[.!؟?]$/.test(last) ? [...lines, short] : [...lines.slice(0, -1), `${last}، ${short}`]
}

/** All that is said, in its order: whoever speaks needs a picture for each thing. */
function linesOf({ subject, facts, kind, isTold }: Request): Fact[] {
  if (kind === 'sorrow') return [factOf(subject), ...facts]
  // «تعویض لاستیک: ماشین رو جای صاف نگه دار، …» names what it is about.
  const [, topic, first] = /^([^:،.؟!\n]{4,60}): (\S.*)$/su.exec(subject) ?? []
  const named = topic ?? (isTold ? undefined : subject)
  const others = [...(first ? [first] : named ? [] : [subject]), ...facts.map(({ text }) => text)]
  const said = isTold
    ? withoutShort(
        others.flatMap((text) => text.split(/[،؛]\s+/u)),
        2,
      )
    : withoutShort(others, 1)
  return [...(named ? [named] : []), ...said].map((text) => facts.find((fact) => fact.text === text) ?? factOf(text))
}

/** What a film is about and says, and what is to be filmed where its user has named nothing but a topic. */
export function filmOf(brief: Brief) {
  const read = requestOf(brief)
  const [first, ...facts] = linesOf(read)
  const plan = filmPlanFor(brief, { ...read, subject: first!.text }, facts)
  const { subject = first!.text.replace(/\.$/, ''), kind: named = read.kind } = plan ?? {}
  // «ساندویچ سرد برای اردو، مرغ، نون باگت» may be anybody's.
  const isSold = selling.test(brief.request) || [first!, ...facts].some(({ text }) => offered.includes(matterOf(text)))
  const kind = named === 'goods' && !isSold ? 'news' : named
  return { plan, request: { ...read, subject, kind, facts: plan ? [...plan.facts] : facts } }
}

const asks = /^(?:چ(?:طور|را|ی|ه|گونه|جوری|طوری|قدر)|کی|کدوم|کدام)(?!\p{L})|(?:چیکار|چکار|چه کار) کن/u

const isCompared =
  /^(?:\S+ (?:تا )?(?:نکته|راه|روش)|فرق|تفاوت|مقایسه|تشخیص|انتخاب|خرید|علائم|نشانه|فواید|مزایا|خطر|عوارض|اشتباه|مراقبت|نگهداری|بعد|قبل|پیش)/u

/** As one begins to speak: «تا کردن تیشرت، قدم به قدم». */
function hookOf({ subject, kind }: Request): string {
  if (kind !== 'advice' || /[؟?]$/.test(subject)) return subject
  return asks.test(subject) ? `${subject}؟` : `${subject}${isCompared.test(subject) ? '' : '، قدم به قدم'}`
}

/** A scene for the beginning, one for each fact or thing to film, and one for the invitation. */
export function composeScript(brief: Brief, camera: CameraMode): WrittenScript {
  const { plan, request } = filmOf(brief)
  const { subject, facts, kind } = request
  const hook = kind === 'advice' ? hookOf(request) : turn(openingsFor(brief, request), brief.attempt).text
  // «صبحانهٔ ۵ دقیقه‌ای: نون، پنیر» leaves nothing to ask.
  const isTold = kind === 'news' && brief.objective === 'sales' && !brief.call && !brief.customCall
  const isOffer = [subject, ...facts.map(({ text }) => text)].some((text) => offered.includes(matterOf(text)))
  const cta = isTold && !isOffer ? '' : turn(invitationsFor(brief, request), brief.attempt)
  const speaker = camera === 'voice_over' ? pictures.other : facing
  const opening = plan?.opening ?? (isForSale(request) || isGoodsAlone(subject) ? 'نمای نزدیک، در نور روز' : speaker)
  const scenes = [
    sceneOf(camera === 'on_camera' ? speaker : opening, hook, subject),
    ...facts.map(({ text, written, picture }, index) =>
      sceneOf(
        picture ?? pictureOf(facts[index]!),
        text,
        written ?? text.replace(/\.$/, ''),
        text || written ? '' : ownSound,
      ),
    ),
    ...(cta ? [sceneOf(speaker, cta, cta.replace(/\.$/, ''), 'دو ثانیه مکث کنید تا نوشته خوانده شود.')] : []),
  ]
  const lines =
    plan?.kind === 'advice'
      ? facts.map(({ text }, index) => `${(index + 1).toLocaleString('fa')}. ${text}`).join('\n')
      : ''
  const caption = plan ? { hook: subject, body: lines } : composeCaption({ ...brief, length: 'short' })
  return {
    title: subject,
    goal: goalOf(brief, request),
    hook,
    scenes,
    shots: [...new Set(scenes.map(({ visual }) => visual))],
    bRoll: plan?.bRoll ?? ['چند ثانیه از همان‌جا، بدون حرف'],
    cta,
    caption: [caption.hook, caption.body, cta].filter(Boolean).join('\n\n'),
  }
}

const wordsASecond = 2.2
const shortestScene = 2
/** Nobody looks for half a minute at what is said in ten seconds. */
const longestStretch = 2

export const countWords = (text: string): number =>
  text.split(/\s+/).filter((piece) => /[\p{L}\p{N}]/u.test(piece)).length

/** How many words can be said in so many seconds. */
export const wordBudget = (seconds: number): number => Math.floor(seconds * wordsASecond)

/** Each scene lasts as long as its words need, in whole seconds; where there is more time, all get some of it. */
export function timeScenes(scenes: readonly Scene[], duration: number) {
  const needed = scenes.map(({ spoken_text }) => Math.max(shortestScene, countWords(spoken_text) / wordsASecond))
  const total = needed.reduce((sum, seconds) => sum + seconds, 0)
  const stretch = Math.min(longestStretch, Math.max(1, duration / total))
  let end = 0
  const timed = scenes.map((scene, index) => {
    const start = end
    end += needed[index]! * stretch
    return { order: index + 1, start_time: Math.round(start), end_time: Math.round(end), ...scene }
  })
  return { scenes: timed, estimated: Math.ceil(total) }
}
