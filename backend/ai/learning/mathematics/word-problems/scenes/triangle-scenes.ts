import type { Scene } from './telling.ts'

const opposite = 'رو ?به? ?رو|مقابل'
/** The sides of a right triangle by an angle of the schoolbook's table: sine, cosine and tangent. */
const ratios: Record<string, [sine: string, cosine: string, tangent: string]> = {
  30: ['1/2', '√3/2', '√3/3'],
  45: ['√2/2', '√2/2', '1'],
  60: ['√3/2', '1/2', '√3'],
}

/** Ladders, and what sides and angles say of one another. */
export const triangleScenes: readonly Scene[] = [
  {
    about: /متساوی ?الساقین.*زاویه|زاویه.*متساوی ?الساقین/,
    not: /خارجی|نیمساز|محیط|مساحت|برابر/,
    read(telling) {
      const [, told = '', asked = ''] =
        /(راس|رأس|قاعده|ساق)\p{L}*[^\d]*\d+.*?(راس|رأس|قاعده|ساق)/su.exec(telling.text) ?? []
      const angle = telling.one('# ?درجه') ?? telling.one('#')
      const isTop = /^ر/.test(told)
      if (!angle || !told || !asked || isTop === /^ر/.test(asked)) return undefined
      return isTop
        ? { formula: `(180-${angle}):2`, reason: 'دو زاویهٔ قاعده برابرند و مجموع زاویه‌ها ۱۸۰ درجه است.', unit: 'درجه' }
        : { formula: `180-2*${angle}`, reason: 'دو زاویهٔ قاعده برابرند و مجموع زاویه‌ها ۱۸۰ درجه است.', unit: 'درجه' }
    },
  },
  {
    about: /قائم.*زاویه.*(?:وتر|ضلع)|وتر.*زاویه/,
    not: /مساحت|محیط|ارتفاع|میانه/,
    read(telling) {
      const angle = telling.one('# ?درجه') ?? telling.one('زاویه(?: ی| ای)? (?:آن )?#')
      const hypotenuse = telling.one('وتر\\p{L}*~#')
      const side = hypotenuse ? undefined : telling.one(`(?:${opposite})\\p{L}*~#`)
      const next = hypotenuse || side ? undefined : telling.one('مجاور\\p{L}*~#')
      const [sine, cosine, tangent] = ratios[angle ?? ''] ?? []
      const [known] = [hypotenuse, side, next].filter(Boolean)
      const rest = telling.text.slice(telling.text.lastIndexOf(known ?? ''))
      const [wanted = ''] = new RegExp(`${opposite}|مجاور|وتر`).exec(rest) ?? []
      if (!sine || !known || !wanted) return undefined
      const isOpposite = new RegExp(opposite).test(wanted)
      if (hypotenuse && wanted !== 'وتر')
        return isOpposite
          ? { formula: `${known}*(${sine})`, reason: 'ضلع روبه‌رو = وتر × سینوس زاویه.' }
          : { formula: `${known}*(${cosine})`, reason: 'ضلع مجاور = وتر × کسینوس زاویه.' }
      if (side && wanted === 'وتر') return { formula: `${known}/(${sine})`, reason: 'وتر = ضلع روبه‌رو ÷ سینوس زاویه.' }
      if (next && wanted === 'وتر')
        return { formula: `${known}/(${cosine})`, reason: 'وتر = ضلع مجاور ÷ کسینوس زاویه.' }
      if (side && wanted === 'مجاور')
        return { formula: `${known}/(${tangent})`, reason: 'ضلع مجاور = ضلع روبه‌رو ÷ تانژانت زاویه.' }
      return next && isOpposite
        ? { formula: `${known}*(${tangent})`, reason: 'ضلع روبه‌رو = ضلع مجاور × تانژانت زاویه.' }
        : undefined
    },
  },
  {
    about: /نردبان|نردبون/,
    read(telling) {
      const foot = telling.one('(?:پا|پایه|پای|پایین)\\p{L}*~# متر|# متر\\p{L}*~(?:از|با) (?:پای )?دیوار')
      const height = telling.one('(?:ارتفاع|دیوار|بلندی)\\p{L}*(?: ی)?~# متر')
      const ladder = telling.one('# متر')
      const known = foot ?? height
      if (!known || Boolean(height && foot) === Boolean(ladder)) return undefined
      const reason = 'نردبان وتر مثلث قائم‌الزاویه‌ای است که دیوار و زمین ضلع‌های آن‌اند (فیثاغورس).'
      const formula = ladder ? `√(${ladder}^2-${known}^2)` : `√(${foot}^2+${height}^2)`
      return { formula, reason, unit: 'متر' }
    },
  },
  {
    about: /مثلث.*زاویه|زاویه.*مثلث/,
    not: /خارجی|متساوی|قائم|متشابه|نسبت|\d برابر|برابرند|چهار|بیش|کم/,
    read(telling) {
      telling.take('# ?(?:زاویه|تا\\p{L}*)')
      const [a, b] = telling.take('#(?: درجه)? ?(?:و|،) ?#') ?? telling.takeAll('# ?درجه').flat()
      if (!a || !b || !telling.says('سوم|دیگر|باقی|زاویه(?: ی)? [a-z]~(?:چند|چقدر)') || Number(a) + Number(b) >= 180)
        return undefined
      return { formula: `180-${a}-${b}`, reason: 'مجموع زاویه‌های هر مثلث ۱۸۰ درجه است.', unit: 'درجه' }
    },
  },
]
