import { inTone, shortened } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { wordList } from '#backend/ai/hub/words/word-table.ts'

type Write = (text: string) => string

const manners: [names: string[], write: Write][] = [
  [['کوتاه', 'کوتاه‌تر', 'خلاصه', 'خلاصه‌تر'], shortened],
  [['رسمی', 'رسمی‌تر'], (text) => inTone(text, 'formal')],
  [['ساده', 'ساده‌تر', 'روان', 'روان‌تر'], (text) => inTone(text, 'simple')],
  [['صمیمی', 'صمیمی‌تر', 'خودمانی', 'خودمانی‌تر'], (text) => inTone(text, 'friendly')],
]
const besideManners = wordList(
  'لطفا و را رو یک یه کمی کم خیلی متن بخش این آن کن کنید کنی بنویس بنویسید شود بشه باشد باشه با لحن به زبان تر',
)

/** How a section is to be written anew; nothing where the wish isn't wholly understood. */
export function wishIn(instruction: string | undefined): Write | undefined {
  if (!instruction) return (text) => shortened(inTone(text, 'simple'))
  const words = readWords(instruction)
  if (!words.isAllOf([...manners.flatMap(([names]) => names), ...besideManners])) return undefined
  const wanted = manners.filter(([names]) => words.says(...names))
  return wanted.length > 0 ? (text) => wanted.reduce((written, [, write]) => write(written), text) : undefined
}

export const unknownWish = (instruction: string) =>
  `این خواسته را نمی‌توانیم انجام دهیم: «${instruction}». بنویسید کوتاه‌تر، ساده‌تر، رسمی‌تر یا صمیمی‌تر؛ بقیه را در «ویرایش» خودتان بنویسید.`
