import { expect, test } from 'vitest'
import type { Being } from './being.ts'
import { placesIn } from './place-of.ts'
import { readScene } from './read-scene.ts'

/** «2 boy game near soccer-ball», with everything that is told of somebody. */
function tell(one: Being): string {
  const { count, role, icon, color, deeds, holds, near, load, at, joint, inLeft, inRight } = one
  const things = (name: string, some: (Being | undefined)[]) => some.flatMap((each) => (each ? [name, each.icon] : []))
  return [
    ...(count > 1 ? [count] : []),
    role ?? icon,
    ...(color ? [color] : []),
    ...deeds,
    ...things('with', [...holds, inLeft, inRight]),
    ...things('near', near),
    ...things('bears', load),
    ...(at ? [at.how, at.what.icon] : []),
    ...(joint ? [joint.how, ...joint.whom.map(({ role, icon }) => role ?? icon)] : []),
  ].join(' ')
}

test.each([
  ['چوپانی که با گله گوسفند از تپه بالا میره', 'man climb herd with cane; 3 ewe climb', 'meadow'],
  ['یه خرگوش که هویج میخوره', 'rabbit eat near carrot', 'meadow'],
  ['شمع روشن کنار عکس پدربزرگ', 'candle; framed-picture bears old-man', 'room'],
  ['مردی که تو قایق ماهیگیری میکنه موقع غروب', 'man fish with fishing-pole in sailboat', 'river'],
  ['عروس و داماد که کنار دریا دست همو گرفتن', 'bride holdHands hands groom', 'shore'],
  ['بچه ای که تو بغل مادرش خوابیده', 'woman hug boy', 'room'],
  ['پسری که با پدرش ماشین رو میشوره', 'boy wash with sponge near automobile; man wash with sponge', 'street'],
  ['مردی کنار زنی با کلاه قرمز', 'man; woman', 'park'],
  ['آتیش وسط جنگل و چند نفر دورش نشستن', '3 person sit; fire', 'forest'],
  ['دختری که کنار مادرش نشسته', 'woman sit; woman', 'park'],
  ['مردی که به پرنده های تو قفس آب میده', 'man give with glass-of-water near bird', 'room'],
  ['پدر، مادر و دو بچه دور میز ناهار', 'man on table; woman on table; 2 boy on table', 'room'],
  ['شیری که دنبال گورخر میدوه', 'zebra; lion run', 'forest'],
  ['old man feeding pigeons', 'old-man feed with seeds near bird', 'park'],
  ['رودخونه ای که از وسط جنگل رد میشه', '', 'river forest'],
  ['تهران، یه روز برفی، مردم تو خیابون', 'man; woman; old-man', 'street'],
  ['راننده تاکسی زرد تو ترافیک', 'man on taxi; automobile; bus', 'street'],
  ['یه گلدون لب پنجره، آدم توش نباشه ممنون', 'potted-plant', 'room'],
  ['بابام که راننده تاکسیه', 'man on taxi', 'street'],
  ['پسرم علی که به گوشیش نگاه میکنه', 'boy hold with mobile-phone', 'park'],
  ['بیمارستان، یه مریض روی تخت', 'man on bed', 'hospital'],
])('«%s» tells of «%s» in the %s', (prompt, beings, places) => {
  const scene = readScene(prompt)
  expect([scene.beings.map(tell).join('; '), placesIn(scene).join(' '), scene.undrawn]).toEqual([beings, places, []])
})
