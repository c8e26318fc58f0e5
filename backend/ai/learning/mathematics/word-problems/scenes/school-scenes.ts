import { persianDigits } from '#backend/core/digits.ts'
import { placeOf, places } from '../sequences.ts'
import type { Scene } from './telling.ts'

const colours = '(قرمز|آبی|سبز|زرد|سفید|سیاه|مشکی|نارنجی|بنفش|صورتی|سالم|خراب|معیوب|سوخته)'
const time = '(ساعت|دقیقه|روز)'
const birds = 'مرغ|خروس|اردک|غاز|بوقلمون|جوجه|پرنده'
const beasts = 'گوسفند|گاو|خرگوش|بز|اسب|سگ|گربه'

/** What schoolbooks like to tell. */
export const schoolScenes: readonly Scene[] = [
  {
    about: /احتمال/,
    not: /[2-9] (?:تا|عدد|مهره|توپ|گوی)\p{L}* (?:بر|خارج|انتخاب|بیرون)|پشت سر|جایگذاری|نباش|نبود|نیا|حداقل|هر ?\d|متوالی|دومی/u,
    read(telling) {
      const kinds = telling.takeAll(`#[^\\d،.]{0,14}? ${colours}`)
      const [, question = ''] =
        /احتمال(.*)$/u.exec(telling.text.replace(new RegExp(`\\d+[^\\d،.]{0,14}? ${colours}`, 'gu'), '')) ?? []
      const wanted = kinds.filter(([, colour]) => question.includes(colour!)).map(([count]) => count)
      if (kinds.length < 2 || wanted.length === 0 || wanted.length === kinds.length) return undefined
      const all = kinds.map(([count]) => count).join('+')
      const formula = `${wanted.length > 1 ? `(${wanted.join('+')})` : wanted[0]}/(${all})`
      const reason = 'احتمال = تعداد حالت‌های دلخواه ÷ تعداد همهٔ حالت‌ها.'
      return telling.says('چند ?%') ? { formula: `${formula}*100`, reason, unit: 'درصد' } : { formula, reason }
    },
  },
  {
    about: /سکه.*احتمال|احتمال.*سکه/,
    read(telling) {
      const count = telling.one('# (?:بار|دفعه|مرتبه|سکه|تا سکه)')
      const every = telling.one('هر #') ?? (telling.says('همه|هربار|همیشه') ? count : undefined)
      if (!count || every !== count || !telling.says('رو|پشت|شیر|خط')) return undefined
      return { formula: `(1/2)^${count}`, reason: 'احتمال هر بار یک‌دوم است؛ احتمال‌ها در هم ضرب می‌شوند.' }
    },
  },
  {
    about: /احتمال.*(?:کارت|ورق|پاسور)|(?:کارت|ورق|پاسور).*احتمال/,
    not: /[2-9] (?:تا )?(?:کارت|ورق)|نباش|نیا/,
    read(telling) {
      telling.take('#')
      const kinds: [string, number][] = [
        ['شاه|بی ?بی|سرباز|آس|تک', 4],
        ['پیک|دل|خشت|گشنیز', 13],
        ['قرمز|سیاه|مشکی', 26],
      ]
      const [only, ...others] = kinds.filter(([names]) => telling.says(`(?:${names})(?!\\p{L})`))
      if (!only || others.length > 0) return undefined
      return { formula: `${only[1]}/52`, reason: `از ۵۲ کارت ${persianDigits(only[1])} تا دلخواه است.` }
    },
  },
  {
    about: /(?:دنباله|تصاعد).*(?:نامتناهی|بی ?نهایت)|(?:نامتناهی|بی ?نهایت).*(?:دنباله|تصاعد)/,
    read(telling) {
      const step = telling.take('قدر‌نسبت\\p{L}*[^\\d]{0,10}(\\d+[./]\\d+)')?.[0]
      const first = telling.one('جمله (?:ی )?اول\\p{L}*~#')
      const [top, bottom = '1'] = step?.split('/') ?? []
      if (!first || !step || Number(top) / Number(bottom) >= 1) return undefined
      return { formula: `${first}:(1-${step})`, reason: 'مجموع همهٔ جمله‌ها = جملهٔ اول ÷ (۱ − قدرنسبت).' }
    },
  },
  {
    about: /دنباله|تصاعد/,
    read(telling) {
      const count = telling.one('(?:مجموع|جمع)~# جمله')
      const first = telling.one('جمله (?:ی )?(?:اول|نخست)\\p{L}*~#') ?? telling.one('a ?1? ?= ?#')
      const step = telling.one('قدر‌نسبت\\p{L}*~#') ?? telling.one('[dqr] ?= ?#')
      const isPlain = telling.says('حسابی|عددی')
      const ordinals = [...places.keys()].filter((word) => word !== 'اول').join('|')
      const [, written] = new RegExp(`جمله (?:ی )?(${ordinals}|\\d+ ?(?:ام|م))`, 'u').exec(telling.text) ?? []
      if (written && /\d/.test(written)) telling.take(`جمله (?:ی )?#`)
      if (!first || !step || isPlain === telling.says('هندسی') || Boolean(count) === Boolean(written)) return undefined
      if (count)
        return isPlain
          ? {
              formula: `${count}*(2*${first}+(${count}-1)*${step}):2`,
              reason: 'مجموع n جمله = n × (۲ × جملهٔ اول + (n − ۱) × قدرنسبت) ÷ ۲.',
            }
          : step === '1'
            ? undefined
            : {
                formula: `${first}*(${step}^${count}-1):(${step}-1)`,
                reason: 'مجموع n جمله = جملهٔ اول × (قدرنسبت به توان n − ۱) ÷ (قدرنسبت − ۱).',
              }
      const place = placeOf(written)
      return isPlain
        ? { formula: `${first}+(${place}-1)*${step}`, reason: 'جملهٔ nام = جملهٔ اول + (n − ۱) × قدرنسبت.' }
        : { formula: `${first}*${step}^${place - 1}`, reason: 'جملهٔ nام = جملهٔ اول × قدرنسبت به توان (n − ۱).' }
    },
  },
  {
    about: /(?:پر|تمام|تموم|انجام|رنگ|ساز|تایپ|درو|شخم).*(?:با ?هم|هر ?(?:2|دو)|هم ?زمان)/,
    not: /خالی|تخلیه|سوراخ|نشت|%|برابر|اولی.*بعد|می ?رود|می ?ره(?!\p{L})/u,
    read(telling) {
      // «۳ شیر، هر کدام ۶ ساعته»
      const alike = telling.take(`# (?:تا )?(?:شیر|لوله|پمپ|نفر|کارگر|نقاش|دستگاه)~هر (?:کدام|کدوم|یک)~# ?${time}`)
      if (alike) {
        const [count, each, unit] = alike
        return {
          formula: `${each}:${count}`,
          reason: 'همه به یک اندازه کار می‌کنند؛ پس زمان بر تعداد تقسیم می‌شود.',
          unit,
        }
      }
      telling.take('هر # ?(?:شیر|نفر|کارگر|تا)?')
      const [[a, unit] = [], [b, other] = [], ...more] = telling.takeAll(`# ?${time}`)
      if (!a || !b || unit !== other || more.length > 0) return undefined
      return {
        formula: `1:(1/${a}+1/${b})`,
        reason: 'در هر واحد زمان هر کدام قسمتی از کار را انجام می‌دهد؛ این دو قسمت را جمع می‌کنیم و ۱ را بر آن تقسیم.',
        unit,
      }
    },
  },
  {
    // So many for so many days; whoever wants to be done earlier needs more.
    about: /(?:نفر|کارگر|نقاش|بنا).*(?:انجام|تمام|تموم|ساز|رنگ|درو).*چند (?:تا )?(?:نفر|کارگر|نقاش|بنا)/,
    not: /%|رفت|اضافه|دیگر|دیگه/,
    read(telling) {
      const people = telling.one('# (?:تا )?(?:نفر|کارگر|نقاش|بنا)')
      const days = telling.takeAll('# ?(?:روز|ساعت)').flat()
      if (!people || days.length !== 2) return undefined
      return {
        formula: `${people}*${days[0]}:${days[1]}`,
        reason: 'کل کار را حساب می‌کنیم و بر زمان تازه تقسیم می‌کنیم.',
        unit: 'نفر',
        isCounted: true,
      }
    },
  },
  {
    about: /وات.*(?:مصرف|برق|کیلو ?وات)/,
    not: /ولت|آمپر|ژول|سال|هفته/,
    read(telling) {
      const price = telling.one('(?:هر )?کیلو ?وات(?: ?ساعت)?\\p{L}*~# ?(?:تومان|تومن)')
      const kilo = telling.one('# ?کیلو ?وات\\p{L}*(?! ?ساعت)')
      const power = kilo ?? telling.one('# ?وات\\p{L}*')
      const hours = telling.one('# ساعت')
      const isMonth = telling.says('ماه')
      const days = telling.one('# روز\\p{L}*') ?? (isMonth ? '30' : '1')
      if (!power || !hours || (!price && !telling.says('چند کیلو ?وات|چقدر برق|مصرف'))) return undefined
      const used = `${power}${kilo ? '' : ':1000'}*${hours}${days === '1' ? '' : `*${days}`}`
      const reason = `مصرف (کیلووات ساعت) = توان (کیلووات) × ساعت‌های کار${isMonth ? '؛ ماه را ۳۰ روز می‌گیریم' : ''}.`
      return price
        ? { formula: `${used}*${price}`, reason, unit: 'تومان' }
        : { formula: used, reason, unit: 'کیلووات ساعت' }
    },
  },
  {
    about: new RegExp(`(?:${birds}|${beasts}).*پا(?!\\p{L})`, 'u'),
    not: /هر (?:مرغ|گوسفند|گاو)|چند (?:تا )?پا/,
    read(telling) {
      const legs = telling.one('# ?(?:تا |عدد )?پا(?!\\p{L})')
      const heads = telling.one('# ?(?:تا |عدد )?(?:سر|رأس|راس|حیوان|دام|جانور)?(?!\\p{L})')
      const [, asked = ''] = new RegExp(`چند ?(?:تا |عدد )?(${birds}|${beasts})`, 'u').exec(telling.text) ?? []
      const isMixed = telling.says(birds) && telling.says(beasts)
      if (!legs || !heads || !asked || !isMixed) return undefined
      return new RegExp(birds).test(asked)
        ? {
            formula: `(4*${heads}-${legs}):2`,
            reason: 'اگر همه چهارپا بودند، پاها بیشتر می‌شد؛ هر پرنده دو پا کمتر دارد.',
            isCounted: true,
          }
        : {
            formula: `(${legs}-2*${heads}):2`,
            reason: 'اگر همه پرنده بودند، پاها کمتر می‌شد؛ هر چهارپا دو پا بیشتر دارد.',
            isCounted: true,
          }
    },
  },
]
