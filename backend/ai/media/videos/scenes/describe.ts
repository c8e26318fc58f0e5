import { type Being, beingOf, isAlive } from './being.ts'
import { makeYoung } from './phrase.ts'
import type { Place } from './place.ts'
import { places } from './places.ts'
import type { Reading } from './reading.ts'
import type { Found } from './word-at.ts'

const makeOld = (one: Being) => {
  if (one.kind === 'person') one.icon = /woman|girl/.test(one.icon) ? 'old-woman' : 'old-man'
}

/** Words that say how, how many or how old somebody is. */
export function describe(now: Reading, { word, text }: Found, before: string, next: Found | undefined) {
  switch (word.is) {
    case 'color':
      if (before === 'sky' || before === 'backdrop') now.scene[before] = word.value
      // «غروب نارنجی»
      else if (before !== 'light' && !now.isDenied) paint(now, word.value, text, before)
      return
    case 'number':
      // «شمع عدد هفت»
      if (now.last[0]?.icon === 'candle' && now.last[0].count === 1) now.scene.age = word.value
      else if (next?.word.is === 'persons') resize(now, word.value)
      else if (word.value <= 12 || next?.word.is === 'aged') now.count = word.value
      return
    case 'several':
      now.isSeveral = true
      now.count = 0
      return
    case 'adjective':
      now.scene.isNewYear ||= text === 'شب عید'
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
  // «سگم سفیده»
  const whose = now.last.length > 0 ? now.last : /ه$/.test(text) && now.phrases.length === 0 ? now.topic : []
  const [first] = whose
  // Nobody's eyes are coloured.
  if (first?.kind === 'part') return now.fail(text)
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

/** «خانواده چهار نفره» */
function resize(now: Reading, count: number) {
  const all = now.phrases.at(-1)?.beings ?? []
  while (all[0]?.kind === 'person' && all.length < count)
    all.push(beingOf({ icon: all.length % 2 ? 'girl' : 'boy', kind: 'person' }, ''))
}
