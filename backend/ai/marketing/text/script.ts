import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { type Brief, turn } from './brief.ts'
import { composeCaption, invitationsFor, openingsFor, requestOf } from './caption.ts'
import type { Fact } from './facts.ts'
import { type Kind, topicOf } from './read-request.ts'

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
  sales: 'بیننده برای سفارش پیام بدهد',
  awareness: 'بیننده شما را بشناسد و دنبال کند',
  engagement: 'بیننده کامنت بگذارد',
  visit: 'بیننده به شما سر بزند',
}

/** What a phone can film, by what the script is about; the first words take the name of the thing. */
const pictures: Record<Kind, { close: (thing: string) => string; shots: string[]; bRoll: string[] }> = {
  goods: {
    close: (thing) => `نمای نزدیک از ${thing} در نور روز`,
    shots: ['محصول روی میز ساده، از روبه‌رو', 'دستی که آن را برمی‌دارد', 'جزئیات از نزدیک'],
    bRoll: ['بسته‌بندی سفارش', 'قفسه یا میز کار شما'],
  },
  service: {
    close: () => 'کار شما از نزدیک، بدون توضیح',
    shots: ['دست‌ها هنگام کار', 'پیش و پس از کار، از یک زاویه'],
    bRoll: ['ابزارها کنار هم', 'محل کار'],
  },
  place: {
    close: () => 'از در وارد شوید و دوربین را آرام بچرخانید',
    shots: ['نمای بیرون و تابلو', 'بهترین گوشهٔ فضا', 'کسی که خوشامد می‌گوید'],
    bRoll: ['جزئیات چیدمان', 'دست‌هایی که چیزی آماده می‌کنند'],
  },
  class: {
    close: () => 'مدرس رو به دوربین',
    shots: ['مدرس هنگام توضیح', 'نمونه‌ای از تمرین‌ها'],
    bRoll: ['دفتر و قلم', 'صفحهٔ کلاس'],
  },
  event: {
    close: () => 'نمای کلی از محل',
    shots: ['آماده شدن محل', 'ورودی و تابلو'],
    bRoll: ['چیدن صندلی‌ها', 'جزئیات پذیرایی'],
  },
  contest: {
    close: () => 'جایزه یا نشان پیج از نزدیک',
    shots: ['جایزه روی میز', 'کسی که قواعد را می‌گوید'],
    bRoll: ['کامنت‌های قبلی روی گوشی'],
  },
  hiring: {
    close: () => 'محل کار در یک روز معمولی',
    shots: ['همکاران هنگام کار', 'جای خالی همکار تازه'],
    bRoll: ['ورودی محل کار'],
  },
  news: {
    close: () => 'رو به دوربین، ساده و بی‌مقدمه',
    shots: ['نوشته روی در یا تابلو'],
    bRoll: ['نمای بیرون'],
  },
  greeting: {
    close: () => 'رو به دوربین، با لبخند',
    shots: ['همکاران کنار هم'],
    bRoll: ['محل کار در یک روز خوب'],
  },
  advice: {
    close: () => 'نتیجهٔ آماده از نزدیک',
    shots: ['هر قدم از بالا', 'نتیجه از نزدیک'],
    bRoll: ['وسایل لازم کنار هم'],
  },
}

const factPictures: Record<Fact['about'], string> = {
  price: 'محصول در دست، قیمت کنارش',
  offer: 'محصول و برچسب تخفیف',
  delivery: 'بسته‌ای که آمادهٔ ارسال می‌شود',
  time: 'تقویم یا ساعت از نزدیک',
  place: 'ورودی محل از بیرون',
  phone: 'گوشی در دست',
  other: 'همین ویژگی از نزدیک',
}

/** A scene for the beginning, one for each fact and one for the invitation. */
export function composeScript(brief: Brief, camera: CameraMode): WrittenScript {
  const request = requestOf(brief)
  const { kind, subject, facts } = request
  const hook = turn(openingsFor(brief, request), brief.attempt).text
  const cta = turn(invitationsFor(brief, request), brief.attempt)
  const { close, shots, bRoll } = pictures[kind]
  const topic = topicOf(request)
  const thing = topic && !(request.isStatement && topic === subject) ? topic : 'محصول'
  const facing = camera === 'voice_over' ? '' : 'رو به دوربین'
  const scene = (visual: string, spoken: string, written: string, notes = ''): Scene => ({
    visual,
    spoken_text: asSentence(spoken),
    on_screen_text: written,
    notes,
  })
  const scenes = [
    scene(camera === 'on_camera' ? 'رو به دوربین، از همان لحظهٔ اول' : close(thing), hook, subject || hook),
    ...facts.map(({ text, about, written = text, picture }) =>
      scene(picture ?? (kind === 'advice' ? 'همین قدم، از بالا' : factPictures[about]), text, written),
    ),
    scene(facing || close(thing), cta, cta.replace(/[.]$/, ''), 'دو ثانیه مکث کنید تا نوشته خوانده شود.'),
  ]
  const caption = composeCaption({ ...brief, length: 'short' })
  return {
    title: subject || hook,
    goal: kind === 'advice' && brief.objective === 'sales' ? 'بیننده پست را نگه دارد و برگردد' : goals[brief.objective],
    hook,
    scenes,
    shots,
    bRoll,
    cta,
    caption: [caption.hook, caption.body, caption.cta].filter(Boolean).join('\n\n'),
  }
}

const wordsASecond = 2.2
const shortestScene = 2

export const countWords = (text: string): number =>
  text.split(/\s+/).filter((piece) => /[\p{L}\p{N}]/u.test(piece)).length

/** How many words can be said in so many seconds. */
export const wordBudget = (seconds: number): number => Math.floor(seconds * wordsASecond)

/** Each scene lasts as long as its words need, in whole seconds; where there is more time, all get their share. */
export function timeScenes(scenes: readonly Scene[], duration: number) {
  const needed = scenes.map(({ spoken_text }) => Math.max(shortestScene, countWords(spoken_text) / wordsASecond))
  const total = needed.reduce((sum, seconds) => sum + seconds, 0)
  const stretch = Math.max(1, duration / total)
  let end = 0
  const timed = scenes.map((scene, index) => {
    const start = end
    end += needed[index]! * stretch
    return { order: index + 1, start_time: Math.round(start), end_time: Math.round(end), ...scene }
  })
  return { scenes: timed, estimated: Math.ceil(total) }
}
