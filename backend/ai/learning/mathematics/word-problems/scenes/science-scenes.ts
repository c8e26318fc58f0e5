import { massOf, partOf, substance } from '../chemistry.ts'
import type { Scene, Telling } from './telling.ts'

/** In litres. */
function volumeIn(telling: Telling): string | undefined {
  const small = telling.one('# ?(?:میلی ?لیتر|سی ?سی|ml)')
  return small ? `${small}:1000` : telling.one('# ?(?:لیتر|l(?!\\p{L}))')
}

/** Solutions, and resistors in a row. */
export const scienceScenes: readonly Scene[] = [
  {
    about: /bmi|شاخص توده|بی ?ام ?آی/,
    read(telling) {
      const weight = telling.one('# ?کیلو') ?? telling.one('وزن\\p{L}*~#')
      const height = Number(telling.one('#'))
      const metres = height > 3 ? height / 100 : height
      return weight && metres > 0.5 && metres < 2.6
        ? {
            formula: `${weight}:(${metres}*${metres})`,
            reason: 'شاخص تودهٔ بدنی = وزن (کیلوگرم) ÷ مربع قد (متر).',
            unit: '',
          }
        : undefined
    },
  },
  {
    about: /چند گرم.*محلول.*%|محلول.*%.*چند گرم/,
    not: /رقیق|مخلوط|اضافه|مول|آب (?:لازم|داره|دارد)|چند گرم آب/,
    read(telling) {
      const share = telling.one('# ?%')
      const all = telling.one('# ?گرم')
      if (!share || !all) return undefined
      return { formula: `${share}/100*${all}`, reason: 'جرم مادهٔ حل‌شده همین درصد از جرم محلول است.', unit: 'گرم' }
    },
  },
  {
    about: /(?:stp|شرایط استاندارد)/,
    not: /چند گرم|جرم/,
    read(telling) {
      const moles = telling.one('# مول')
      const litres = moles ? undefined : telling.one('# لیتر')
      if (moles)
        return { formula: `${moles}*22.4`, reason: 'هر مول گاز در شرایط استاندارد ۲۲٫۴ لیتر است.', unit: 'لیتر' }
      return litres
        ? { formula: `${litres}:22.4`, reason: 'هر مول گاز در شرایط استاندارد ۲۲٫۴ لیتر است.', unit: 'مول' }
        : undefined
    },
  },
  {
    about: /مولار|غلظت|مولاریته/,
    not: /رقیق|مخلوط|اضافه|ph|چند % |% جرمی/,
    read(telling) {
      const volume = volumeIn(telling)
      const strength = telling.one('# ?مولار')
      const moles = telling.one('# ?مول(?!\\p{L})')
      const [, name] = new RegExp(substance('name')).exec(telling.text) ?? []
      const mass = massOf(name)
      const grams = telling.one('# ?گرم')
      if (!volume) return undefined
      const reason = 'غلظت مولی = تعداد مول ÷ حجم محلول (لیتر)'
      const bracketed = volume.includes(':') ? `(${volume})` : volume
      if (moles && !strength && !grams)
        return { formula: `${moles}:${bracketed}`, reason: `${reason}.`, unit: 'مول بر لیتر' }
      if (grams && mass && !strength && !moles)
        return {
          formula: `${grams}:(${mass}):${bracketed}`,
          reason: `تعداد مول = جرم ÷ جرم مولی؛ ${reason}.`,
          unit: 'مول بر لیتر',
        }
      if (!strength || moles || grams) return undefined
      if (telling.says('چند گرم|چقدر گرم|جرم') && mass)
        return {
          formula: `${strength}*${bracketed}*(${mass})`,
          reason: 'جرم = غلظت مولی × حجم (لیتر) × جرم مولی.',
          unit: 'گرم',
        }
      return telling.says('چند مول')
        ? { formula: `${strength}*${bracketed}`, reason: 'تعداد مول = غلظت مولی × حجم (لیتر).', unit: 'مول' }
        : undefined
    },
  },
  {
    about: /% جرمی|(?:غلظت|محلول).*چند ?%/,
    not: /رقیق|مخلوط|اضافه|مول/,
    read(telling) {
      const all = telling.one('# گرم محلول')
      const water = all ? undefined : telling.one('# گرم آب')
      const part = telling.one('# گرم')
      if (!part || Boolean(all) === Boolean(water)) return undefined
      return {
        formula: `${part}/${all ?? `(${part}+${water})`}*100`,
        reason: 'درصد جرمی = جرم مادهٔ حل‌شده ÷ جرم همهٔ محلول × ۱۰۰.',
        unit: 'درصد',
      }
    },
  },
  {
    about: /گرما|گرم کرد|گرم کن|گرم شد|ژول/,
    not: /ذوب|تبخیر|یخ|بخار|تعادل|مخلوط|وات/,
    read(telling) {
      const heat = telling.one('(?:c|گرمای ویژه\\p{L}*)~#')
      const [from, to] = telling.take('از # ?(?:درجه(?: سانتی ?گراد| سلسیوس)?|c)? ?(?:به|تا) #') ?? []
      const rise = from ? `(${to}-${from})` : telling.one('# درجه')
      const kilos = telling.one('# ?کیلو\\p{L}*(?: گرم)?')
      const grams = kilos ? undefined : telling.one('# ?گرم')
      const own = heat ?? (telling.says('آب') ? '4200' : undefined)
      if (!own || !rise || !(kilos ?? grams)) return undefined
      return {
        formula: `${kilos ?? `(${grams}:1000)`}*${own}*${rise}`,
        reason: 'گرما = جرم (کیلوگرم) × گرمای ویژه × تغییر دما.',
        unit: 'ژول',
      }
    },
  },
  {
    about: /% (?:جرمی )?(?:عنصر )?\p{L}+ (?:در|موجود در|توی|تو) /u,
    not: /\d گرم|محلول|ایران|کلاس/,
    read(telling) {
      const [, element = '', name = ''] =
        new RegExp(
          `% (?:جرمی )?(?:عنصر )?(\\p{L}+) (?:در|موجود در|توی|تو)(?: ترکیب| ماده| مولکول)?${substance('name')}`,
          'u',
        ).exec(telling.text) ?? []
      const [whole, part] = [massOf(name), partOf(element, name)]
      telling.takeAll('[a-z)]\\d')
      return whole && part
        ? {
            formula: `${part}/(${whole})*100`,
            reason: 'درصد جرمی عنصر = جرم همهٔ اتم‌های آن ÷ جرم مولی ماده × ۱۰۰.',
            unit: 'درصد',
          }
        : undefined
    },
  },
  {
    about: /مقاومت|اهم/,
    not: /ولت|آمپر|وات/,
    read(telling) {
      const count = Number(telling.one('# (?:عدد |تا )?مقاومت'))
      const all = telling.takeAll('#').flat()
      // «سه مقاومت ۶ اهمی»
      const ohms = all.length === 1 && count <= 10 ? Array.from({ length: count }, () => all[0]!) : all
      const [isRow, isBeside] = [telling.says('سری|متوالی|پشت سر هم'), telling.says('موازی')]
      if (ohms.length < 2 || isRow === isBeside) return undefined
      return isRow
        ? { formula: ohms.join('+'), reason: 'مقاومت‌های سری با هم جمع می‌شوند.', unit: 'اهم' }
        : {
            formula: `1:(${ohms.map((one) => `1/${one}`).join('+')})`,
            reason: 'وارون مقاومت معادل، مجموع وارون مقاومت‌های موازی است.',
            unit: 'اهم',
          }
    },
  },
]
