import { inMinutes, plainQuestion, withDecimals } from '../../plain-question.ts'
import { withoutCourtesy } from '../../question-words.ts'
import { changeScenes } from './change-scenes.ts'
import { everydayScenes } from './everyday-scenes.ts'
import { forceScenes } from './force-scenes.ts'
import { homeScenes } from './home-scenes.ts'
import { lessonScenes } from './lesson-scenes.ts'
import { moneyScenes } from './money-scenes.ts'
import { motionScenes } from './motion-scenes.ts'
import { numberScenes } from './number-scenes.ts'
import { restScenes } from './rest-scenes.ts'
import { roomScenes } from './room-scenes.ts'
import { schoolScenes } from './school-scenes.ts'
import { scienceScenes } from './science-scenes.ts'
import { shareScenes } from './share-scenes.ts'
import { type Scene, Telling, type Told } from './telling.ts'
import { tradeScenes } from './trade-scenes.ts'
import { triangleScenes } from './triangle-scenes.ts'

const ofMoney = [...moneyScenes, ...tradeScenes].map(
  (scene): Scene => ({
    ...scene,
    read(telling) {
      const told = scene.read(telling)
      return told && { unit: telling.coin, ...told }
    },
  }),
)
const scenes = [
  ...ofMoney,
  ...motionScenes,
  ...restScenes,
  ...roomScenes,
  ...schoolScenes,
  ...numberScenes,
  ...shareScenes,
  ...scienceScenes,
  ...triangleScenes,
  ...changeScenes,
  ...everydayScenes,
  ...lessonScenes,
  ...forceScenes,
  ...homeScenes,
]
const longest = 300

/** What any situation would mean something else with. */
const doubtful = /(?<!\p{L})(?:به ?جز|بجز|غیر از|مگر|یا|هیچ|تقریبا|حداقل|حداکثر|فقط|دوباره)(?!\p{L})/u
/** «چند نفر عینکی نیستند؟» */
const denied = /(?<!\p{L})(?:نیست|ندار|نداشت|نبود|نباش|نیا[یدم]|نشد|نمی ?|نخور|نرفت)/u
const question = /(?<!\p{L})(?:چند|چقدر|چه قدر|چقد|چنده|(?<!هر )(?:کدام|کدوم))/gu

/** What a situation that is told in any order comes to, by each scene that it fits. */
export function tellScenes(text: string): Told[] {
  const written = text.length <= longest ? plainQuestion(text) : undefined
  // «با معنی یا بی‌معنی» leaves nothing out.
  const plain = written?.replace(/با ?معنی? (?:و|یا) (?:بی|بدون) ?معنی?/, '')
  if (!plain || doubtful.test(plain) || (plain.match(question)?.length ?? 0) > 1) return []
  // «روزی نیم ساعت»
  const story = withDecimals(withoutCourtesy(plain)).replace(/(?<=\p{L} )1\/2 (?=ساعت)/gu, '0.5 ')
  if (denied.test(story)) return []
  return scenes.flatMap(({ about, not, read }) => {
    if (!about.test(story) || not?.test(story)) return []
    const telling = new Telling(/ساعت و \d+ دقیقه/.test(story) ? inMinutes(story) : story)
    const told = read(telling)
    return told && telling.isDone ? [told] : []
  })
}
