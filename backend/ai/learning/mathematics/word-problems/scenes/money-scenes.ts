/*
 * Reads Persian problems about prices, instalments, discounts, interest, wages and weighted marks,
 * and answers with a formula and its reason. The scenes take counts, percents and periods first
 * and the bare `#` late, since by then the remaining number should be the sum of money. Most of
 * them check that sum with `isMoney`, which keeps a stray small number from passing as a price.
 * When a part is missing or the question is not clear, `read` returns undefined.
 */
import type { Scene } from './telling.ts'

/**
 * The lookahead ends the word at a non-letter, which `\b` can't do for Persian letters. `\p{L}`
 * needs a regex with the `u` flag.
 */
const perMonth = '(?:ماهی(?:انه)?|ماهانه|هر ماه|در ماه|تو ماه)(?!\\p{L})'
const perYear = '(?:سالی(?:انه)?|سالانه|هر سال|در سال|تو سال)(?!\\p{L})'

/**
 * Anything under 1000 is taken for a count, not for money. A missing value falls back to '' and so
 * to 0, which means that this test also covers "not found" and callers need no check of their own.
 */
const isMoney = (value = '') => Number(value) >= 1000

/** What one pays, gets and keeps. */
export const moneyScenes: readonly Scene[] = [
  {
    // «یک کارتن ۱۲ تایی ۳۶۰ هزار تومان؛ هر دانه چند؟», «شام ۴ نفر …، سهم هر نفر؟»
    about: /(?:هر (?:دونه|دانه|عدد|یکی|کدام|کدوم|نفر|کی|کس)|(?:دونه|دانه) ?ای|نفری|دنگ)[^\d]*$/,
    not: /%|بیشتر|کمتر|برابر|بقیه|نسبت|هر \p{L}+ \d|نفری \d+ (?:توم|هزار)|خودم|(?:من|و|با) \d+ (?:تا |نفر )?(?:از )?(?:دوست|رفیق|همکار|پسر|دختر|بچه)/u,
    read(telling) {
      // The count goes first because it is known by its unit word. The bare `#` then means the
      // total: 360000 for 12 pieces gives 360000:12 = 30000.
      const count = telling.one('# ?(?:تایی|عددی|تا|عدد|نفر\\p{L}*)')
      const sum = telling.one('#')
      if (!count || !isMoney(sum)) return undefined
      return { formula: `${sum}:${count}`, reason: 'قیمت همه را بر تعداد تقسیم می‌کنیم.' }
    },
  },
  {
    about: /قسط.*(?:چند|چقد)/,
    not: /%|سود|بهره|وام|کارمزد|هر قسط \d|قسطی \d|مونده|مانده/,
    read(telling) {
      const count = telling.one('# ?(?:تا )?(?:قسط|ماه)')
      // The down payment may be named after or before its number. At most 14 characters without a
      // digit may lie between, so that the word isn't tied to a distant number.
      const paid = telling.one('#[^\\d]{0,14}?(?:پیش|نقد|بیعانه)') ?? telling.one('(?:پیش|نقد|بیعانه)[^\\d]{0,14}?#')
      const sum = telling.one('#')
      // A down payment as large as the price would leave nothing to divide. Otherwise 12000000
      // with 2000000 down in 10 parts gives (12000000−2000000):10 = 1000000.
      if (!count || ![paid, sum].every(isMoney) || Number(paid) >= Number(sum)) return undefined
      return { formula: `(${sum}-${paid}):${count}`, reason: 'پیش‌پرداخت را کم و بقیه را بر تعداد قسط‌ها تقسیم می‌کنیم.' }
    },
  },
  {
    about: /\d ?(?:دلار|یورو|پوند|درهم|لیر)/,
    not: /%|خرید|فروخت|بیشتر|کمتر|گران|گرون|اضافه|رسید|برس|شد(?!\p{L})|بود|چند (?:دلار|یورو|پوند|درهم|لیر)/u,
    read(telling) {
      const count = telling.one('# ?(?:دلار|یورو|پوند|درهم|لیر)')
      const price = telling.one('# ?(?:تومان|تومن|ریال)')
      // Only the price has to look like money. The amount of foreign currency may be any size,
      // since 50 dollars is a usual number here.
      if (!count || !isMoney(price)) return undefined
      return {
        formula: `${count}*${price}`,
        reason: 'مقدار ارز را در نرخ هر واحد ضرب می‌کنیم.',
        unit: telling.says('ریال') ? 'ریال' : 'تومان',
      }
    },
  },
  {
    about: /مرکب/,
    not: /چند ?%|چند سال/,
    read(telling) {
      // The percent and the years have to leave first, otherwise the bare `#` could take one of
      // them for the capital.
      const share = telling.one('# ?%')
      const years = telling.one('# سال')
      const sum = telling.one('#')
      if (!share || !years || !isMoney(sum)) return undefined
      // Each year grows what the year before has left, hence the power: 1000000 at 20 percent for
      // 2 years is 1000000*1.2^2 = 1440000. When only the interest is asked, the capital is taken
      // off and 440000 remains.
      const whole = `${sum}*(1+${share}/100)^${years}`
      return telling.says('چقدر سود|سودش|مقدار سود')
        ? { formula: `${whole}-${sum}`, reason: 'سود مرکب = سرمایه × (۱ + نرخ) به توان سال‌ها − سرمایه.' }
        : { formula: whole, reason: 'سرمایه با سود مرکب = سرمایه × (۱ + نرخ) به توان تعداد سال‌ها.' }
    },
  },
  {
    about: /طلا.*اجرت|گرمی.*اجرت/,
    not: /آب ?شده|چند ?%|دست دوم/,
    read(telling) {
      // All percents are collected together, whether they are for making, profit or tax, because
      // each is applied in the same way.
      const shares = telling.takeAll('# ?%').flat()
      const price = telling.one('(?:گرمی|هر گرم\\p{L}*)~#')
      const grams = telling.one('# گرم')
      telling.take('# عیار')
      if (!price || !grams || shares.length === 0) return undefined
      // The percents multiply one after another and are not added up: 10 and 9 percent give
      // 1.1*1.09 = 1.199, not 1.19. The purity taken above plays no part in the formula.
      return {
        formula: [grams, price, ...shares.map((share) => `(1+${share}/100)`)].join('*'),
        reason: 'قیمت طلا = وزن × قیمت هر گرم؛ اجرت، سود و مالیات یکی‌یکی به آن اضافه می‌شود.',
      }
    },
  },
  {
    // A single change of what is still the price: nobody has told the new one.
    about: /\d ?%.*(?:چند|چقد|چه قیمت)/,
    not: /(?:سالی|سالانه|ماهی|ماهانه|روزی)[^\d]*(?:چند|چقد)|پیش ?پرداخت|اولیه|اصلی|قبل|اولش|چند ?%|پس ?انداز|نفر|دانش|تخفیف|وام|سپرده|بانک|بهره|\d ?%.*\d|شده? \d|چقدر (?:گر|ار|اض|کم|سود|ضرر)/,
    read(telling) {
      // The lazy gap ties the percent to the first word of change after it, with no other digit or
      // percent sign between.
      const [share, way = ''] =
        telling.take(
          '# ?%[^\\d%]*?(گران|گرون|افزایش|زیاد|بیشتر|اضافه|بالا|رشد|سود|مالیات|ارزان|ارزون|کاهش|کم|پایین|افت|ضرر)',
        ) ?? []
      const price = telling.one('#')
      if (!share || !isMoney(price)) return undefined
      // Tells a fall by the first letters of the word. «افت» is spelled out in full because
      // «افزایش», a rise, also starts with «اف».
      const isLess = /^(?:ار|کا|کم|پا|افت|ضر)/.test(way)
      // The percent is of the price before the change: 200000 with a rise of 10 gives
      // 200000+10/100*200000 = 220000.
      return {
        formula: `${price}${isLess ? '-' : '+'}${share}/100*${price}`,
        reason: `همین درصد را حساب و ${isLess ? 'از مقدار اول کم' : 'به مقدار اول اضافه'} می‌کنیم.`,
      }
    },
  },
  {
    // One change after the other, each of the price that it finds.
    about: /\d ?%.*\d ?%/,
    not: /چند ?%|پس ?انداز|نفر|دانش|وام|کلا چقدر (?:گر|ار)/,
    read(telling) {
      const changes = telling.takeAll(
        '# ?%[^\\d%]*?(گران|گرون|افزایش|زیاد|بیشتر|اضافه|بالا|رشد|سود|مالیات|تخفیف|ارزان|ارزون|کاهش|کم|پایین|افت|ضرر)',
      )
      const price = telling.one('#')
      if (changes.length < 2 || !isMoney(price)) return undefined
      // Each change becomes a factor, in the order of the text. A rise of 20 and a fall of 20 on
      // 100000 give 100000*1.2*0.8 = 96000, so the two don't cancel out.
      const steps = changes.map(
        ([share, way]) => `(1${/^(?:تخ|ار|کا|کم|پا|اف$|افت|ضر)/.test(way!) ? '-' : '+'}${share}/100)`,
      )
      // A word for the first price can mean that the told price is the last one. Only a question
      // that asks for the first price is answered, by dividing: 96000:(1.2*0.8) = 100000.
      // Otherwise it isn't clear which price was told.
      if (telling.says('اولش|اولیه|اصلی|قبل'))
        return telling.says('(?:اولش|اولیه|اصلی|قبلی|قبلش|قبل از)[^\\d]*(?:چند|چقد)')
          ? {
              formula: `${price}:(${steps.join('*')})`,
              reason: 'از قیمت آخر برمی‌گردیم: آن را بر حاصل همهٔ تغییرها تقسیم می‌کنیم.',
            }
          : undefined
      return {
        formula: [price, ...steps].join('*'),
        reason: 'هر تغییر از مبلغی حساب می‌شود که پیش از آن بوده است؛ پس یکی‌یکی در آن ضرب می‌شوند.',
      }
    },
  },
  {
    about: /(?:نرخ|قیمت|تعرفه).*\d|\d.*(?:نرخ|تعرفه)/,
    not: /%|شد|بود|گران|ارز|خرید|فروخت/,
    read(telling) {
      const count = telling.one('# (?:کیلو ?وات ?ساعت|متر ?مکعب|متر ?مربع|ساعت|دقیقه|کیلومتر|گیگ|گیگابایت)')
      const price = telling.one('(?:نرخ|قیمت|تعرفه|هر)~#')
      // There is no `isMoney` here, so a tariff under 1000 passes as well. The named currency is
      // what shows that the number is a price.
      if (!count || !price || !telling.says('تومان|تومن|ریال')) return undefined
      return { formula: `${count}*${price}`, reason: 'مقدار را در نرخ هر واحد ضرب می‌کنیم.' }
    },
  },
  {
    about: /تخفیف|حراج/,
    // «با ۲۰ درصد تخفیف ۴۰۰ هزار تومان خریدم» tells what was paid.
    not: /اصلی|اولیه|اولش|قبل|پیش از|بدون|چند ?%|مالیات|\d[^\d%]*(?:خرید(?! کرد)|پرداخت|داد|گرفت|شد )[^\d%]*\d+ ?%|بود[\s?]*$/,
    read(telling) {
      // The number of people, the percent and the cost of sending all leave before the bare `#`,
      // which should then find the price.
      const people = telling.one('# نفر (?:باش|هست|بود)') ?? telling.one('# نفری(?:م|ن)')
      const share = telling.one('# ?%')
      // The cost of sending may stand before or after its word, so both orders are tried.
      const sending = telling.one('#~(?:ارسال|پست|پیک|بسته ?بندی)') ?? telling.one('(?:ارسال|پست|پیک|بسته ?بندی)~#')
      const price = telling.one('#')
      if (!share) return undefined
      if (people && isMoney(price))
        return {
          formula: `${people}*${price}*(1-${share}/100)`,
          reason: 'قیمت همه را حساب و تخفیف را از آن کم می‌کنیم.',
        }
      if (!isMoney(price)) return undefined
      // With 20 percent off 500000 this is 100000. The price to pay is then 400000, or 430000 with
      // 30000 for sending.
      const off = `${share}/100*${price}`
      if (sending)
        return {
          formula: `${price}-${off}+${sending}`,
          reason: 'تخفیف را از قیمت کم و هزینهٔ ارسال را اضافه می‌کنیم.',
        }
      // A question about the discount itself gets only the amount taken off, not the new price.
      return telling.says('چقد\\p{L}*~(?:تخفیف|ارزان|ارزون|کم|صرفه|سود)|(?:مبلغ|مقدار) تخفیف')
        ? { formula: off, reason: 'تخفیف همین درصد از قیمت است.' }
        : { formula: `${price}-${off}`, reason: 'تخفیف را حساب می‌کنیم و از قیمت کم می‌کنیم.' }
    },
  },
  {
    about: /(?:سرویس|مالیات|انعام|ارزش افزوده).*(?:نفری|هر نفر|هر کدام|هر کدوم)/,
    read(telling) {
      const [share, people] = [telling.one('# ?%'), telling.one('# ?نفر')]
      const sum = telling.one('#')
      if (!share || !people || !isMoney(sum)) return undefined
      // The percent is added to the whole bill before it is split: 600000 with 10 percent for 4
      // people gives 600000*1.1:4 = 165000.
      return {
        formula: `${sum}*(1+${share}/100):${people}`,
        reason: 'اول درصد را به مبلغ اضافه می‌کنیم، بعد بر تعداد نفرها تقسیم.',
      }
    },
  },
  {
    about: /(?:سود|بهره)/,
    not: /وام|قسط|مرکب|خرید|فروش|فروخت|ضرر|روزشمار|جمعا|کلا|پولم|چند ?%|(?:ماهی|ماهانه|ماهیانه|در ماه) \d+ ?%/,
    read(telling) {
      const share = telling.one('# ?%')
      // The lookahead keeps «سال» from matching at the head of a longer word, and «ساله» has its
      // own alternative for that reason. The months below work the same way.
      const years = telling.one('# سال(?!\\p{L})|# ساله(?!\\p{L})')
      const months = telling.one('# ماه(?!\\p{L})|# ماهه(?!\\p{L})')
      const sum = telling.one('#')
      // Years and months together would need one joint period, so that case is declined.
      if (!share || !isMoney(sum) || (years && months)) return undefined
      // Interest of one year, from which the other answers are built. 12000000 at 20 percent gives
      // 2400000 a year, 200000 a month and 1200000 for 6 months.
      const ofYear = `${sum}*${share}/100`
      if (years) return { formula: `${ofYear}*${years}`, reason: 'سود ساده = سرمایه × نرخ × زمان.' }
      const reason = 'سود یک سال را حساب و بر ۱۲ ماه تقسیم می‌کنیم.'
      // `slice(0, -1)` drops the full stop so that the sentence can go on. Keep that stop at the
      // end of `reason`.
      if (months)
        return { formula: `${ofYear}:12*${months}`, reason: `${reason.slice(0, -1)}، بعد در تعداد ماه‌ها ضرب.` }
      if (telling.says(`${perMonth}~(?:چند|چقد|سود)`)) return { formula: `${ofYear}:12`, reason }
      // With no told period, the question itself must name a month or a year; if it names neither,
      // the scene declines.
      return telling.says(`${perYear}~(?:چند|چقد)`)
        ? { formula: ofYear, reason: 'سود یک سال همین درصد از سرمایه است.' }
        : undefined
    },
  },
  {
    about: /(?:حقوق|درآمد|دستمزد).*(?:پس ?انداز|می ?مان|می ?مون|باقی|مانده|مونده)/,
    not: /%|روزی|نفر|هر کدام/,
    read(telling) {
      const months = telling.one('(?:در|تو|توی|طی|بعد از|برای) # ماه(?!\\p{L})')
      const income = telling.one('#~(?:حقوق|درآمد|دستمزد)') ?? telling.one('(?:حقوق|درآمد|دستمزد)\\p{L}*~#')
      // Once the months and the income are taken, every number left is a cost. This must stay the
      // last read.
      const costs = telling.takeAll('#').flat()
      // One small number among the costs declines the whole problem, because it may be a count. A
      // missing income fails the same test.
      if (![income, ...costs].every(isMoney) || costs.length === 0) return undefined
      const left = [income, ...costs].join('-')
      const reason = 'هزینه‌ها را از درآمد کم می‌کنیم.'
      // What is left of one month is multiplied by the told months: (20000000−8000000−5000000)*3 =
      // 21000000. Without them a question about a year uses 12, and any other gets the single
      // month.
      if (months) return { formula: `(${left})*${months}`, reason: `${reason.slice(0, -1)} و در تعداد ماه‌ها ضرب.` }
      return telling.says(`(?:${perYear}|آخر سال|1 سال|یکساله?)~(?:چند|چقد)`)
        ? { formula: `(${left})*12`, reason: `${reason.slice(0, -1)} و در ۱۲ ماه ضرب.` }
        : { formula: left, reason }
    },
  },
  {
    about: /ورودی|مقدار ثابت|حقوق ثابت|هزینه ثابت|پایه/,
    not: /%|تخفیف/,
    read(telling) {
      const base = telling.one('(?:ورودی|ثابت|پایه)\\p{L}*~#')
      const each = telling.one('هر \\p{L}+~#|\\p{L}+ی # ?(?:تومان|تومن)')
      const count = telling.one('# (?:کیلومتر|ساعت|دقیقه|روز|نفر|متر)')
      if (!base || !each || !count || ![base, each].every(isMoney)) return undefined
      // The fixed part is paid once and only the rate is multiplied: 50000 at the start and 10000
      // for each of 7 kilometres make 50000+10000*7 = 120000.
      return { formula: `${base}+${each}*${count}`, reason: 'هزینهٔ ثابت را با هزینهٔ مقدار جمع می‌کنیم.' }
    },
  },
  {
    about: /ساعتی.*ساعت.*روز/,
    not: /%|نفر|بعد از/,
    read(telling) {
      const wage = telling.one('ساعتی~#')
      const [hours, days] = [telling.one('# ساعت'), telling.one('# روز')]
      // The hours and days are only checked for presence; the wage must also pass as money.
      if (!hours || !days || !isMoney(wage)) return undefined
      return { formula: `${wage}*${hours}*${days}`, reason: 'مزد ساعت × ساعت‌های روز × روزها.' }
    },
  },
  {
    about: /روزی|روزانه|هر روز|روزمزد/,
    not: /%|نفر|ساعت/,
    read(telling) {
      const wage = telling.one('(?:روزی|روزانه|هر روز)~#')
      const days = telling.one('# روز(?!\\p{L})')
      const paid = telling.one('#~(?:مساعده|علی ?الحساب|پیش ?پرداخت|بیعانه|جریمه|بیمه)')
      // `paid` must be found too, so a problem with nothing paid or taken off beforehand is
      // declined. 10 days at 800000 with 2000000 in advance leave 800000*10−2000000 = 6000000.
      if (!days || ![wage, paid].every(isMoney)) return undefined
      return {
        formula: `${wage}*${days}-${paid}`,
        reason: 'مزد روزها را حساب و آنچه داده یا کم شده را از آن کم می‌کنیم.',
      }
    },
  },
  {
    about: /معدل|میانگین/,
    not: /چند (?:بشم|بگیرم|باید)|باید/,
    read(telling) {
      const marks = telling.takeAll('#(?: با)? ?ضریب(?: ی)? ?#')
      marks.push(...telling.takeAll('# با # واحد'))
      // Here the units come before the mark, so the pair is turned round. All entries of `marks`
      // must be mark first, weight second.
      marks.push(...telling.takeAll('# واحد\\p{L}*~#').map(([weight, mark]) => [mark!, weight!]))
      // Marks go up to 20 and weights up to 8. This refuses a pair read the wrong way round, such
      // as a weight of 18, and a single mark needs no average.
      const isUsual = marks.length > 1 && marks.every(([mark, weight]) => Number(mark) <= 20 && Number(weight) <= 8)
      if (!isUsual) return undefined
      const sum = marks.map(([mark, weight]) => `${mark}*${weight}`).join('+')
      // The divisor is the sum of the weights, not the number of marks: 18 with weight 3 and 15
      // with weight 2 give (18*3+15*2):(3+2) = 16.8.
      return {
        formula: `(${sum}):(${marks.map(([, weight]) => weight).join('+')})`,
        reason: 'هر نمره را در ضریبش ضرب می‌کنیم و مجموع را بر مجموع ضریب‌ها تقسیم.',
      }
    },
  },
  {
    // Two kinds, known by their prices, how many there are and what all cost.
    about: /(?:بلیط|بلیت|دفتر|خودکار|مداد|کتاب|سکه|اسکناس|بسته|کیک|نان|نون|ساندویچ|آبمیوه|شکلات|بستنی).*چند/,
    not: /%|روی هم چقدر|هر کدام|هر کدوم/,
    read(telling) {
      const prices = telling.take('(\\p{L}{2,})(?: \\p{L}ای)? # ?(?:تومان|تومن)?~(\\p{L}{2,}) #')
      const count = telling.one('# (?:نفر|تا|عدد|بلیط|بلیت)(?!\\p{L})')
      const sum = telling.one('#')
      const [one = '', price, other = '', otherPrice] = prices ?? []
      const isOne = telling.says(`چند ?(?:تا|عدد|نفر)?~${one}`)
      // Exactly one of the two kinds must be asked for. If the prices weren't found, both names
      // are '' and the two tests agree, so that case is declined here too. Equal prices would mean
      // dividing by zero.
      if (!count || isOne === telling.says(`چند ?(?:تا|عدد|نفر)?~${other}`) || price === otherPrice) return undefined
      const [wanted, rest] = (isOne ? [price, otherPrice] : [otherPrice, price]).map(Number) as [number, number]
      const [more, all] = [Math.abs(wanted - rest), `${rest}*${count}`]
      // Supposes that all were of the other kind. For 10 tickets at 50000 or 30000 costing 420000,
      // the dear ones are (420000−30000*10):20000 = 6 and the cheap ones (50000*10−420000):20000 =
      // 4. The order of the subtraction is switched so that the difference stays positive.
      return {
        formula: wanted > rest ? `(${sum}-${all}):${more}` : `(${all}-${sum}):${more}`,
        isCounted: true,
        unit: 'تا',
        reason: 'اگر همه از نوع دیگر بودند، مبلغ دیگری می‌شد؛ این اختلاف را بر اختلاف دو قیمت تقسیم می‌کنیم.',
      }
    },
  },
]
