import { type Being, isAlive } from './being.ts'
import { makeYoung } from './phrase.ts'
import type { Place } from './place.ts'
import { places } from './places.ts'
import type { Reading } from './reading.ts'
import type { Found } from './word-at.ts'

const makeOld = (one: Being) => {
  if (one.kind === 'person') one.icon = /woman|girl/.test(one.icon) ? 'old-woman' : 'old-man'
}

/** What one would miss in the picture, and whose pictures show it. */
const madeOf: [RegExp, RegExp][] = [
  [/^چوبی$/, /house|boat|dhow|table|bench|door|chair|bed|package|basket|cane|branch|swing|picture|barn/],
  [/^(?:سنگی|آجری|کاهگلی)$/, /house|fort|castle|brick|rock|mosque|fountain|oven/],
  [/^(?:شیشه‌ای|شیشه ای|بلور|بلوری)$/, /glass|vase|bottle|jar|perfume|beverage|goldfish|juice|drink/],
  [/^(?:پارچه‌ای|پشمی|چرمی)$/, /doll|teddy|scarf|handbag|shoe|cloth|dress|shirt|sock|glove|carpet|watch/],
  [/^(?:خالی|باز)$/, /swing|bench|chair|basket|bowl|cage|cradle|boat|book|door|umbrella|stadium/],
  [/^(?:فلزی|آهنی|یخی|برنزی|ابریشمی|خیس|دراز|نازک|کلفت|گل گلی|ژاپنی|چینی|هندی|ترکی|ایتالیایی|فرانسوی|خارجی)$/, /^$/],
]

/** Words that say how, how many or how old somebody is. */
export function describe(now: Reading, { word, text, isMany }: Found, before: string, next: Found | undefined) {
  // «جوجه رنگی‌ها»
  if (isMany) for (const one of now.last) if (one.count === 1) one.count = 3
  switch (word.is) {
    case 'color':
      // «چراغ قرمز می‌شه»: it was in another one before.
      if (next?.word.is === 'is' && /(?<!با)ش(?:ه|ود|ن|وند)$/.test(next.text)) now.fail(`${text} ${next.text}`)
      if (before === 'sky' || before === 'backdrop') now.scene[before] = word.value
      // «غروب نارنجی»
      else if (!/^(?:light|ground|weather)$/.test(before) && !now.isDenied) paint(now, word.value, text, before)
      return
    case 'number':
      // «شمع عدد هفت»
      if (now.last[0]?.icon === 'candle' && now.last[0].count === 1) now.scene.age = word.value
      else if (word.value <= 12 || next?.word.is === 'aged') now.count = word.value
      // «کیک با ۳۰ شمع»
      else if (next?.word.is === 'noun') now.fail(text)
      return
    case 'several':
      now.isSeveral = true
      now.count = 0
      return
    case 'adjective':
      now.scene.isNewYear ||= text === 'شب عید'
      if (before === 'backdrop' && /^(?:تیره|تاریک|روشن)$/.test(text))
        now.scene.backdrop = text === 'روشن' ? '#e9e6df' : '#33363d'
      // «گربه سیاه و سفید»
      if (
        text === 'سیاه و سفید' &&
        now.last.some(({ icon }) => !/^(?:cow|panda|zebra|penguin|soccer-ball)$/.test(icon))
      )
        now.fail(text)
      // «اسب چوبی», «بشقاب چینی»
      if (now.last.some(({ icon }) => madeOf.some(([how, what]) => how.test(text) && !what.test(icon)))) now.fail(text)
      return
    case 'full':
      now.isFull = true
      return
    case 'size':
      if (before === 'noun')
        for (const one of now.last) {
          // «برادر کوچیکش»
          if (one.kind === 'person' && word.value < 1) makeYoung(one)
          else one.scale = word.value
        }
      else if (!['place', 'light'].includes(before)) now.scale = word.value
      return
    case 'old':
      return now.last.forEach(makeOld)
    case 'young':
      return now.last.forEach(makeYoung)
    case 'aged':
      now.scene.age = now.count
      if (now.count < 13) now.last.forEach(makeYoung)
      if (now.count > 60) now.last.forEach(makeOld)
      now.count = 0
      return
    case 'mood':
    case 'look': {
      // «راه می‌ره، غمگینه»
      if (now.last.length === 0) now.settle()
      const whom = [...now.last, ...now.topic].find(isAlive)
      if (!whom) return now.fail(text)
      if (word.is === 'mood') whom.mood = word.value
      else whom.look = word.value
      // «با موهای فرفری و عینک»
      if (next?.word.is !== 'and') now.how = undefined
    }
  }
}

function paint(now: Reading, color: string, text: string, before: string) {
  // «on a red sofa»
  if (/^[a-z]/.test(text)) {
    now.color = color
    return
  }
  // «سگم سفیده»
  const whose = now.last.length > 0 ? now.last : /ه$/.test(text) && now.phrases.length === 0 ? now.topic : []
  const [first] = whose
  // Nobody's eyes are coloured.
  if (first?.kind === 'part' || first?.isLoose) return now.fail(text)
  if (first) {
    // «دو خرگوش سفید و سیاه»
    const isSecond = first.color && now.isJoined && first.count > 1
    // «زن روسری قرمز», «خانم مانتو آبی»
    const isDress = before !== 'look'
    const isScarf = /^(?:scarf|chador)$/.test(now.named.at(-1)?.icon ?? '')
    for (const one of whose)
      one[isSecond ? 'second' : isScarf && one.scarf ? 'scarf' : isDress && one.kind === 'person' ? 'shirt' : 'color'] =
        color
    return
  }
  const place = now.scene.places.at(-1)
  if (!place || now.phrases.at(-1)?.beings.length !== 0) {
    now.color = color
    return
  }
  const own = (places[place.place] as Place).color
  if (color !== 'colorful' && own !== color) now.fail(text)
}
