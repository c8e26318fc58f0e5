import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { drawScene } from '#backend/ai/media/videos/scenes/draw-scene.ts'
import { type Answerer, free } from './answer.ts'

const pictures = 'عکس، تصویر، نقاشی، عکسی، تصویری، لوگو، پوستر، picture، image، logo'.split('، ')
const making = 'بساز، بسازید، بسازی، بکش، بکشید، بکشی، طراحی کن، طراحی کنید، درست کن، می‌خوام، draw، make، create'.split(
  '، ',
)

/** Draws scenes of which every word is known. */
export const drawnPicture: Answerer = ({ text }) => {
  const words = readWords(text)
  // «یه کپشن میخوام، عکس عروسیه»
  if (words.has('کپشن', 'متن', 'جمله', 'گالری')) return undefined
  // «تصویر یک کوه برفی» asks for it too.
  const isNamed = pictures.some((name) => words.find(name)[0]?.index === 0) && !words.hasVerb()
  const isDrawing = isNamed || words.says('بکش', 'بکشید', 'بکشی', 'draw')
  if (!isDrawing && !(words.says(...pictures) && words.says(...making))) return undefined
  const { back, front, undrawn } = drawScene(text)
  if (undrawn !== undefined) {
    return free(
      'این تصویر را نمی‌توانم بسازم. فقط صحنه‌های ساده می‌کشم، مانند «قایق در دریا هنگام غروب»؛ برای عکس‌های خودتان، ابزارهای عکس در بخش «هوش مصنوعی» هستند.',
    )
  }
  return {
    text: 'تصویر آماده شد. اگر زمان یا جای دیگری می‌خواهید، بنویسید؛ مثلاً «کوه در شب».',
    picture: `<svg xmlns="http://www.w3.org/2000/svg" width="1280" height="720" viewBox="0 0 1280 720">${back}${front}</svg>`,
  }
}
