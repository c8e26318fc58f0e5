/*
 * Reads Persian problems about speed, meeting and parting, trains in tunnels, map scales, trees
 * round a field and perimeters, and builds the formula for them. Numbers that only count vehicles,
 * towns or directions are taken out first, because several scenes then treat all the numbers left
 * as speeds. Those scenes insist on exactly two, so a forgotten or extra number leads to undefined
 * and not to a wrong sum.
 */
import type { Scene } from './telling.ts'

/** Roads, maps and what stands along them. */
export const motionScenes: readonly Scene[] = [
  {
    // Several parts of a way, each with its own speed or time.
    about: /سرعت.*\d.*\d.*\d|(?:متوسط|میانگین).*\d.*\d/,
    not: /(?:به|سمت|طرف|سوی) (?:هم|یکدیگر)|شتاب|ترمز|باد|آب|جریان|برگشت|بیشتر|کمتر|استراحت|توقف/,
    read(telling) {
      // Each part is kept as its distance and its hours. Where speed is told, the distance stays a
      // product such as 80*2, so both kinds of wording can be added up below.
      const parts = telling.takeAll('# ساعت~(?:سرعت )#').map(([hours, speed]) => [`${speed}*${hours}`, hours!])
      parts.push(...telling.takeAll('# کیلومتر(?! ?(?:بر|در))~# ساعت').map(([far, hours]) => [far!, hours!]))
      if (parts.length < 2) return undefined
      // 2 hours at 80 and 3 hours at 100 give (80*2+100*3):(2+3) = 92. The plain mean of the
      // speeds, 90, would ignore how long each part took.
      const way = parts.map(([far]) => far).join('+')
      if (telling.says('(?:سرعت|تندی) (?:متوسط|میانگین)|متوسط سرعت|میانگین سرعت'))
        return {
          formula: `(${way}):(${parts.map(([, hours]) => hours).join('+')})`,
          reason: 'سرعت متوسط = همهٔ مسافت ÷ همهٔ زمان.',
          unit: 'کیلومتر بر ساعت',
        }
      return telling.says('چند کیلومتر|چقدر|چه مسافتی')
        ? { formula: way, reason: 'مسافت هر بخش را حساب و با هم جمع می‌کنیم.', unit: 'کیلومتر' }
        : undefined
    },
  },
  {
    about: /ساعت \d.*ساعت \d.*سرعت|سرعت.*ساعت \d.*ساعت \d/,
    not: /توقف|استراحت|بعدازظهر|عصر|شب|دیرتر|زودتر/,
    read(telling) {
      const hours = telling.takeAll('ساعت #(?! ?:)').flat().map(Number)
      const speed = telling.one('سرعت\\p{L}* # ?(?:کیلومتر(?: (?:بر|در) ساعت)?)?')
      // A distance is looked for only when no speed was told, since the formula needs just one of
      // them. The lookahead skips kilometres that belong to a speed.
      const far = speed ? undefined : telling.one('# ?کیلومتر(?! ?(?:بر|در))')
      const [from, to] = hours
      // The second hour must be later than the first, so a trip past midnight is declined. From 8
      // to 11 at 90 the way is 90*(11−8) = 270.
      if (hours.length !== 2 || !(to! > from!)) return undefined
      if (speed)
        return telling.says('چند کیلومتر|چقدر|چه مسافتی')
          ? {
              formula: `${speed}*(${to}-${from})`,
              reason: 'مسافت = سرعت × زمان؛ زمان از ساعت حرکت تا آن ساعت است.',
              unit: 'کیلومتر',
            }
          : undefined
      if (!far) return undefined
      return {
        formula: `${far}:(${to}-${from})`,
        reason: 'سرعت = مسافت ÷ زمان؛ زمان از ساعت حرکت تا ساعت رسیدن است.',
        unit: 'کیلومتر بر ساعت',
      }
    },
  },
  {
    about: /سرعت.*(?:جهت|خلاف|مخالف)|(?:جهت|خلاف|مخالف).*سرعت/,
    not: /باد|جریان آب|برگشت|زودتر|دیرتر/,
    read(telling) {
      // «۲ ماشین» and «۲ جهت» must go before the speeds are collected, or they would count as
      // speeds and break the test for exactly two.
      telling.take('# (?:تا )?(?:ماشین|خودرو|قطار|اتوبوس|دوچرخه|نفر|دونده|متحرک|موتور|دوست)')
      telling.take('# جهت')
      const hours = telling.one('(?:بعد از|پس از|بعد|در|تو) # ساعت')
      const speeds = telling.takeAll('#').flat().map(Number)
      const isApart = telling.says('مخالف|خلاف|مختلف')
      if (!hours || speeds.length !== 2 || !telling.says('فاصله')) return undefined
      // Sorting keeps the difference from going negative. With 90 and 70 for 2 hours, opposite
      // ways give (90+70)*2 = 320 and the same way (90−70)*2 = 40.
      const [fast, slow] = [Math.max(...speeds), Math.min(...speeds)]
      return {
        formula: `(${fast}${isApart ? '+' : '-'}${slow})*${hours}`,
        reason: isApart
          ? 'در هر ساعت به اندازهٔ مجموع دو سرعت از هم دور می‌شوند.'
          : 'در هر ساعت به اندازهٔ اختلاف دو سرعت از هم دور می‌شوند.',
        unit: 'کیلومتر',
      }
    },
  },
  {
    about: /قطار.*(?:تونل|پل)/,
    read(telling) {
      // The speed goes first because «متر بر ثانیه» also contains the pattern for a length. A
      // train of 200 in a tunnel of 400 at 20 takes (200+400):20 = 30 seconds.
      const speed = telling.one('# متر بر ثانیه')
      const lengths = telling.takeAll('# متر').flat()
      if (!speed || lengths.length !== 2) return undefined
      return {
        formula: `(${lengths.join('+')}):${speed}`,
        reason: 'قطار وقتی کامل رد شده که به اندازهٔ طول خودش و تونل یا پل رفته باشد.',
        unit: 'ثانیه',
      }
    },
  },
  {
    about: /(?:به|سمت|طرف|سوی) (?:هم|یکدیگر|همدیگر|همدیگه)(?!\p{L})/u,
    not: /پشت سر|دنبال|جهت|زودتر|دیرتر|بعد از \d|\d+ ساعت بعد/,
    read(telling) {
      telling.take('# (?:تا )?(?:ماشین|خودرو|قطار|اتوبوس|دوچرخه|نفر|دونده|متحرک|موتور|کشتی|قایق)')
      telling.take('# (?:تا )?(?:شهر|نقطه|ایستگاه|طرف|روستا)')
      // The distance may follow its word or stand before it. It has to be taken before `takeAll`,
      // which treats all remaining numbers as speeds.
      const far = telling.one('فاصله\\p{L}*~#') ?? telling.one('# ?(?:کیلو)?متر(?! ?(?:بر|در))~(?:فاصله|دور|از هم)')
      const speeds = telling.takeAll('#').flat()
      if (!far || speeds.length !== 2 || !telling.says('کی |چند ساعت|چند ثانیه|چه مدت|چقدر طول|کجا|چه زمان'))
        return undefined
      // The gap closes by both speeds at once: 300 with 80 and 70 gives 300:(80+70) = 2.
      return {
        formula: `${far}:(${speeds.join('+')})`,
        reason: 'در هر ساعت به اندازهٔ مجموع دو سرعت به هم نزدیک می‌شوند.',
        unit: telling.says('متر بر ثانیه') ? 'ثانیه' : 'ساعت',
      }
    },
  },
  {
    about: /مقیاس/,
    read(telling) {
      telling.take('# (?:شهر|نقطه|روستا)')
      const scale = telling.one('(?<!\\d)1 ?(?:به|:|\\/|بر) ?#')
      const size = telling.one('# ?سانت\\p{L}*(?: متر)?')
      const isInMetres = telling.says('چند متر')
      if (!scale || !size || !telling.says('چند ?(?:کیلو ?)?متر')) return undefined
      // Size times scale is in centimetres, so it is divided by 100 for metres or 100000 for
      // kilometres. 5 centimetres at 1 to 200000 are 10 kilometres.
      return {
        formula: `${size}*${scale}:${isInMetres ? 100 : 100_000}`,
        reason: 'هر سانتی‌متر نقشه به اندازهٔ مقیاس در واقعیت بزرگ‌تر است.',
        unit: isInMetres ? 'متر' : 'کیلومتر',
      }
    },
  },
  {
    // Round a closed line there are as many spaces as trees; along a street it depends on its ends.
    about: /(?:دور|محیط).*هر \d.*(?:درخت|نهال|تیر|چراغ|ستون|پرچم|پایه|گلدان)/,
    not: /خیابان|جاده|کوچه|2 طرف/,
    read(telling) {
      // The spacing is taken first, so that it can't be mistaken for a side or the way round.
      const gap = telling.one('هر # ?متر')
      const [a, b] = telling.take('# (?:متر )?در #') ?? []
      const side = telling.says('مربع') ? telling.one('ضلع\\p{L}*~#') : undefined
      // Once a side is mentioned, the number near «دور» may be that side and not the perimeter, so
      // it isn't read.
      const round = telling.says('ضلع') ? undefined : telling.one('(?:محیط|دور)\\p{L}*~#')
      // Prefers two sides, then the side of a square, then a told perimeter. A field of 30 by 20
      // with a tree every 5 metres has 2*(30+20):5 = 20 trees.
      const whole = a ? `2*(${a}+${b})` : side ? `4*${side}` : round
      if (!gap || !whole) return undefined
      return {
        formula: `${whole}:${gap}`,
        reason: 'دور زمین بسته است؛ پس تعداد درخت‌ها با تعداد فاصله‌ها یکی است: محیط ÷ فاصله.',
        unit: 'عدد',
        isCounted: true,
      }
    },
  },
  {
    about: /محیط/,
    not: /مستطیل|مربع|دایره|لوزی|متوازی|متساوی|قائم|منتظم|مساحت|%/,
    read(telling) {
      // Takes the first three sides in one piece, the fewest that a closed shape can have. Further
      // sides are collected by `more` and added to the same sum.
      const sides = telling.take('#(?: ?سانت\\p{L}*| ?متر)? ?(?:و|،|,) ?#(?: ?سانت\\p{L}*| ?متر)? ?(?:و|،|,) ?#')
      const [, unit] = /\d ?(سانتی ?متر|سانت|متر)/.exec(telling.text) ?? []
      const more = telling.takeAll('(?:و|،|,) ?#').flat()
      if (!sides || !telling.says('ضلع')) return undefined
      return {
        formula: [...sides, ...more].join('+'),
        reason: 'محیط، مجموع همهٔ ضلع‌هاست.',
        ...(unit && { unit: unit === 'متر' ? 'متر' : 'سانتی‌متر' }),
      }
    },
  },
]
