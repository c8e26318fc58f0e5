import { inTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { hasSpokenIs } from '#backend/ai/hub/text-tools/spoken-is.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { matterOf } from './facts.ts'
import type { WrittenScript } from './script.ts'

// Reads a finished script once more, by rules that had no part in writing it.

/** Of making the film, of who asks for it, or of who will see it. */
const ofFilm =
  /(?<!\p{L})(?:ریلز|ویدیو|کلیپ|سناریو|فیلم‌?نامه|کپشن|بیننده|مخاطب)(?!\p{L})|می‌خوا(?:م|یم|ستم) .*(?:بگ|نشو?ن|بذار|بساز|معرفی|توضیح|فیلم|یاد بد)|^(?:دعوت به|معرفی) /u
/** «سه اشتباه که …», «… قدم به قدم» */
const promise = /^(\S+) (?:تا )?(?:اشتباه|نکته|راه|ترفند|دلیل|روش)(?!\p{L})|قدم به قدم|^(?:آموزش|طرز|نحوه|روش) /u
const courtesy = /مبارک|تبریک|تسلیت|سلام|ممنون|خدا قوت|خسته نباشید|روحش شاد|خوش آمد|خدا را شکر|قبول|جان|التماس دعا/u

/** «بوت زمستونی رسیده» */
const arrived = /(?:رسید|اومد|آمد|شد|رفت)ه?(?: |$)/u

const isSpoken = (text: string) =>
  arrived.test(text) ||
  hasSpokenIs(text) ||
  /(?:است|ست|[\d۰-۹] \S+ه)$/.test(text) ||
  isSaid(text) ||
  isSaid(inTone(text, 'formal')) ||
  courtesy.test(text) ||
  matterOf(text) === 'phone'

/** «یه مشتری که جنس رو پس آورده», «وقتی مشتری می‌گه گرونه»: something to be acted, and said by nobody. */
const isActed = /^(?:وقتی|لحظه‌ای که|(?:یه|یک) \S+ که|\S+‌هایی که) [^،]*$/u
const bids = /(?<!\p{L})(?:کن|بزن|بذار|بریز|بده|ببند|بگیر|بپز|بجوش)(?:ید|ین)?$/u

/** Whether it can be filmed as it stands. A plan's own lines are known to be said so, and a list may have its title. */
export function isFilm({ scenes }: WrittenScript, isPlanned: boolean): boolean {
  const spoken = scenes.flatMap((scene) => scene.spoken_text.replace(/\.$/, '') || [])
  const own = isPlanned ? spoken.slice(0, 1) : spoken
  const [title = '', ...others] = spoken
  const isTitled = title.split(' ').length < 7 && others.length > 2
  return (
    spoken.length > (isPlanned && scenes.length > 3 ? 1 : 2) &&
    scenes.some(({ visual }) => visual !== 'رو به دوربین') &&
    !own.some((text) => ofFilm.test(text) || isActed.test(text)) &&
    (isPlanned ||
      (!spoken.some((text) => promise.test(text)) &&
        (isTitled ? others : spoken).every((text) => isSpoken(text) || bids.test(text))))
  )
}
