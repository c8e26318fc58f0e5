/*
 * Turns Persian word problems about dice, coloured balls, shares, averages, handshakes,
 * temperature and similar school topics into an arithmetic formula with a one-sentence reason.
 * Each scene sets wording it fits (`about`) beside wording it refuses (`not`), and its `read`
 * pulls the numbers out of a `Telling` by pattern. Inside a `read` the order matters: specific
 * patterns go first, so that a later bare `#` finds the number that is still left. Returning
 * undefined means the scene declines the problem, which it does when a number is missing or the
 * wording allows two meanings. In formulas `:` is division, and `isCounted` marks answers that are
 * a number of things.
 */
import type { Scene } from './telling.ts'

/**
 * These word lists are bare alternations with no group around them. Put them inside `(?:…)` or a
 * lookahead when joining them to other text, or the `|` will split the whole pattern.
 */
const cut = 'قسمت|تکه|تیکه|بخش|برش|قاچ'
const left = 'مانده|مونده|باقی|ماند|موند|خالی'
const broken = 'شکست|خراب|سوخت|معیوب|پوسید|ترک|کپک'
const colours = 'قرمز|سرخ|آبی|سبز|زرد|سفید|سیاه|مشکی|نارنجی|بنفش|صورتی'
/**
 * This one brings its own capturing group, so it adds a capture wherever it is embedded. The
 * savings scene relies on that to learn the unit.
 */
const each = '(هفته|ماه|روز|سال)'

/** What schoolbooks tell in whole sentences, chance and shares. */
export const lessonScenes: readonly Scene[] = [
  {
    about: /احتمال.*تاس|تاس.*احتمال/,
    not: /سکه|بار|پشت سر|2 (?:تا )?تاس|مجموع|جمع/,
    read(telling) {
      // «عدد ۱ بیاید» isn't «یک تاس».
      const [, number = ''] = /(?:عدد|آمدن|اومدن|احتمال|مضرب|از) (\d+)/.exec(telling.text) ?? []
      // Without a number in the text this is 0, which the `border > 0` test below reads as "no
      // number told".
      const border = Number(number)
      telling.take('#')
      const sides = [1, 2, 3, 4, 5, 6]
      // Pairs the wording of a condition with a test on one side of the die. The last three tests
      // compare with `border`, the others ignore it.
      const kinds: [words: string, fits: (side: number) => boolean][] = [
        ['زوج', (side) => side % 2 === 0],
        ['فرد', (side) => side % 2 === 1],
        ['(?:عدد(?:ی)? )?اول', (side) => [2, 3, 5].includes(side)],
        ['مضرب', (side) => side % border === 0],
        ['بزرگ ?تر|بیش ?تر', (side) => side > border],
        ['کوچک ?تر|کم ?تر', (side) => side < border],
      ]
      const meant = kinds.filter(([words]) => telling.says(`(?:${words})`))
      const needsNumber = !telling.says('زوج|فرد|اول')
      // Declines two conditions at once, a number that is missing where one is needed, a number
      // beside even, odd or prime, and a number above 6.
      if (meant.length > 1 || needsNumber !== border > 0 || border > 6) return undefined
      const wanted = sides.filter(meant[0]?.[1] ?? ((side) => side === border))
      return wanted.length > 0
        ? { formula: `${wanted.length}/6`, reason: 'احتمال = حالت‌های دلخواه ÷ ۶ حالت تاس.' }
        : undefined
    },
  },
  {
    about: /2 (?:تا )?تاس.*(?:مجموع|جمع)/,
    not: /بیش|کم|بزرگ|کوچک|زوج|فرد|اول|مضرب|ضرب|بار/,
    read(telling) {
      // The number of dice has to go first, otherwise the bare `#` below could read that 2 as the
      // wanted sum.
      telling.take('# (?:تا )?تاس')
      telling.take('2 (?:عدد|تاس)')
      const sum = Number(telling.one('#'))
      // Two dice can only make 2 to 12. Within that range 6 − |7 − sum| counts the ways: 7 gives
      // 6, 4 gives 3 and 12 gives 1. Outside it the count would be zero or negative.
      return telling.says('احتمال') && sum > 1 && sum < 13
        ? {
            formula: `${6 - Math.abs(7 - sum)}/36`,
            reason: 'دو تاس ۳۶ حالت دارند؛ آن‌هایی را می‌شماریم که این مجموع را دارند.',
          }
        : undefined
    },
  },
  {
    about: new RegExp(`\\d.*(?:${colours}).*\\d.*(?:${colours}).*احتمال`, 'u'),
    not: /2 (?:تا |عدد )?(?:مهره|توپ|گوی|تیله)(?! ?(?:ی )?\p{L}+ و)|جای ?گذاری|پشت سر|هم ?رنگ|(?<!\p{L})هر 2|دومی|%/u,
    read(telling) {
      // Each group is a pair of count and colour, in the order in which the text tells them.
      const groups = telling.takeAll(`# (?:(?:تا|عدد) )?(?:\\p{L}+ )?(${colours})`)
      // Only the words after «احتمال» are the question. The colours before it describe what is in
      // the bag and must not count as asked for.
      const [, question = ''] = /احتمال(.*)$/su.exec(telling.text) ?? []
      const wanted = groups.filter(([, colour]) => question.includes(colour!))
      const names = new Set(groups.map(([, colour]) => colour))
      // Needs at least two groups, no colour told twice and exactly one colour in the question.
      // With 3 red and 5 blue and a question about red, the result is 3/(3+5).
      if (groups.length < 2 || names.size < groups.length || wanted.length !== 1) return undefined
      return {
        formula: `${wanted[0]![0]}/(${groups.map(([count]) => count).join('+')})`,
        reason: 'احتمال = تعداد آن رنگ ÷ تعداد همه.',
      }
    },
  },
  {
    // «از هر ۸ تخم‌مرغ یکی شکسته؛ از ۱۲۰ تا چند تا سالم است؟»
    about: /هر \d+ .*(?:یکی|1 ).*چند/,
    not: /%|روز|ساعت|دقیقه|متر|لیتر|تومان|تومن|بیش|کم|اضافه|مجانی|رایگان|هدیه|دیگر|دیگه|بازی|دست/,
    read(telling) {
      const [, state = ''] =
        /(?:یکی\p{L}*|1 (?:نفر|تا|عدد|\p{L}+))(?: از آن ?ها)? (\p{L}{3,})/u.exec(telling.text) ?? []
      // Strips the verb ending so that the told state and the question can be compared by stem:
      // «شکسته» becomes «شکست».
      const stem = state.replace(/(?:ه|ند|ه ?ست)$/, '')
      const group = telling.one('هر #')
      // Takes the "one of them" out before the total is read, because the next bare `#` would fit
      // that 1 as well.
      telling.take('(?<!\\d)1 (?:نفر|تا|عدد|\\p{L}+)')
      const all = telling.one('#')
      const question = telling.text.slice(telling.text.lastIndexOf('چند'))
      // The length test also guards the `includes` below: an empty stem would be found in any
      // question.
      if (!group || !all || stem.length < 3) return undefined
      // The question repeats the told state, so the answer is the number of groups: 120:8 = 15
      // broken eggs.
      if (question.includes(stem))
        return {
          formula: `${all}:${group}`,
          reason: 'از هر گروه یکی است؛ پس تعداد گروه‌ها را می‌خواهیم.',
          isCounted: true,
        }
      // The opposite is worked out only for a known kind of damage and a question about «سالم»:
      // 120−120:8 = 105 sound eggs. Other states have no known opposite here and are declined.
      return new RegExp(broken).test(state) && /سالم/.test(question)
        ? { formula: `${all}-${all}:${group}`, reason: 'از هر گروه یکی سالم نیست؛ بقیه سالم‌اند.', isCounted: true }
        : undefined
    },
  },
  {
    about: new RegExp(`\\d+ (?:${cut}).*چه (?:کسری|قسمتی).*(?:${left})`, 'u'),
    not: /%|\d\/\d|نصف|(?<!\p{L})یکی|بیش|کم(?!ی)|(?<!\p{L})هر (?!کدام)|بقیه|برابر \d|\d برابر(?! تقسیم)/u,
    read(telling) {
      // «یک پیتزا» is no piece.
      const told = telling.text.replace(new RegExp(`(?<!\\d)1 (?!تا|عدد|${cut})(?=\\p{L})`, 'gu'), '')
      // The first number is the whole and the rest are the pieces gone, so the order of the text
      // matters. The `!` holds once `about` has matched: it demands a number before a word for a
      // piece, and the replacement above spares a 1 in that place.
      const [all, ...eaten] = told.match(/\d+/g)!.map(Number)
      telling.takeAll('#')
      const gone = eaten.reduce((sum, one) => sum + one, 0)
      // Eight slices with 2 and 3 eaten give (8−2−3)/8. If nothing is left or more is gone than
      // there was, the scene declines.
      return all && eaten.length > 0 && gone < all
        ? { formula: `(${all}-${eaten.join('-')})/${all}`, reason: 'تکه‌های مانده را بر همهٔ تکه‌ها تقسیم می‌کنیم.' }
        : undefined
    },
  },
  {
    about: new RegExp(`\\d/\\d.*\\d/\\d.*چه (?:کسری|قسمتی).*(?:${left})`, 'u'),
    not: /%|بقیه|باقی ?مانده ?(?:ا?ش|آن|را|رو)(?!\p{L})|نصف|\d (?:نفر|تا|صفحه|لیتر|کیلو|متر|تومان)/u,
    read(telling) {
      // The lookarounds keep the pattern from biting a fraction out of a decimal or a longer chain
      // of slashes. Two fractions are the minimum: 1/3 and 1/4 give 1−1/3−1/4.
      const parts = telling.takeAll('(?<![\\d.])(\\d+/\\d+)(?![\\d/])').flat()
      return parts.length > 1
        ? { formula: `1-${parts.join('-')}`, reason: 'همهٔ آن یک است؛ کسرهای رفته را از یک کم می‌کنیم.' }
        : undefined
    },
  },
  {
    about: /(?:میانگین|معدل).*\d+ ?(?:و|،|,) ?\d+.*(?:سوم|چهارم|پنجم|ششم|آخر|دیگر)/,
    not: /%|ضریب|واحد|باید|برسد|برسه|بیش|کم|تا (?:میانگین|معدل)/,
    read(telling) {
      // The known values are the first run of two or more numbers joined by «و» or a comma. It is
      // cut out of the text below, so that the remaining numbers can be read by position.
      const list = /\d+(?:\.\d+)?(?: ?(?:و|،|,) ?\d+(?:\.\d+)?)+/.exec(telling.text)?.[0] ?? ''
      const known = list.match(/\d+(?:\.\d+)?/g) ?? []
      const [count, mean, told = String(known.length), ...more] =
        telling.text.replace(list, '').match(/\d+(?:\.\d+)?/g) ?? []
      telling.takeAll('#')
      // Exactly one value may be unknown, so the count must be one more than the list, and a told
      // number of known values must agree with it. A mean of 17 for 4 marks with 15, 18 and 16
      // known gives 4*17−(15+18+16) = 19. A spare number makes the positions doubtful and is
      // declined.
      if (Number(count) !== known.length + 1 || Number(told) !== known.length || !mean || more.length > 0)
        return undefined
      return {
        formula: `${count}*${mean}-(${known.join('+')})`,
        reason: 'مجموع همه = میانگین × تعداد؛ عددهای معلوم را از آن کم می‌کنیم.',
      }
    },
  },
  {
    about: /\d+ نفر.*دست (?:داد|می ?ده|بده)|\d+ تیم.*چند بازی/,
    not: /زوج|زن|مرد|گروه|حذفی|\d+ (?:تا )?بازی/,
    read(telling) {
      // «هر ۲ نفر» and «۱ بار» describe the rule of meeting, not the crowd. Left in place, the 2
      // could be read as the number of people.
      telling.take('هر 2 (?:تیم|نفر)')
      telling.take('1 بار')
      const all = telling.one('# (?:نفر|تیم)')
      if (!all || !telling.says('هم(?!\\p{L})|بقیه|همه|هر 2')) return undefined
      // A return match counts both orders of a pair, so the halving falls away: 6 teams play 6*5:2
      // = 15 games, or 30 home and away.
      const isTwice = telling.says('رفت و برگشت')
      return {
        formula: `${all}*(${all}-1)${isTwice ? '' : ':2'}`,
        reason: isTwice
          ? 'هر تیم با همهٔ دیگران دو بار بازی می‌کند.'
          : 'هر کدام با همهٔ دیگران؛ چون هر دو نفر یک بار شمرده می‌شوند، بر ۲ تقسیم می‌کنیم.',
        isCounted: true,
      }
    },
  },
  {
    about: /(?:دما|هوا).*(?:زیر (?:صفر|0)|منفی|-)/,
    not: /میانگین|اختلاف|تفاوت|ساعت|(?<!\p{L})هر |چند درجه (?:گرم|سرد|بیش|کم)/u,
    read(telling) {
      // The temperature under zero is tried in three spellings and must be read before the change,
      // since both are numbers of degrees.
      const below =
        telling.take('# ?درجه زیر (?:صفر|0)')?.[0] ?? telling.one('(?:منفی ?|-)#') ?? telling.one('#- ?درجه')
      const change = telling.one('# ?درجه')
      // `below` is a plain distance under zero, so 5 below and 8 warmer gives 8−5 = 3. Only a rise
      // is answered; without such wording the scene declines.
      return below && change && telling.says('(?:گرم ?تر|بالا|زیاد)~(?:شد|رفت|رفته|بشه|می ?ر[وه])|افزایش یاف')
        ? { formula: `${change}-${below}`, reason: 'از زیر صفر به همان اندازه بالا می‌رویم.', unit: 'درجه' }
        : undefined
    },
  },
  {
    about: /عمق \d+ ?متر.*(?:بالا|پایین).*(?:عمق|چند متری)/,
    not: /(?<!\p{L})هر |ثانیه|دقیقه|برابر|\d\/\d/u,
    read(telling) {
      // The starting depth is known by the word «عمق». Only after it is taken can the looser
      // second pattern mean the movement.
      const [depth, change] = [telling.one('عمق # ?متر'), telling.one('# ?متر')]
      const isUp = telling.says('بالا')
      // True only when exactly one of the two directions is told. From a depth of 20, going up 5
      // gives 20−5 and going down 5 gives 20+5.
      return depth && change && isUp !== telling.says('پایین')
        ? {
            formula: `${depth}${isUp ? '-' : '+'}${change}`,
            reason: 'بالا آمدن عمق را کم و پایین رفتن آن را زیاد می‌کند.',
            unit: 'متر',
          }
        : undefined
    },
  },
  {
    about: new RegExp(`(?:هر ${each}|(?:ماهی|روزی|هفته ?ای|سالی)).*(?:پس ?انداز|کنار|جمع).*چند ${each}`, 'u'),
    not: /داشت|دارم|داره|دارد|خرج|سود|%|قبلا|اول/,
    read(telling) {
      // `unit` comes from the group inside `each`, `step` from the `#`.
      const [unit, step] = telling.take(`(?:هر )?${each}(?:ی| ?ای)?~#`) ?? []
      const all = telling.one('#')
      // The question must ask in the same unit as the saving. 600 at 50 a week is 12 weeks, but a
      // weekly saving with a question in months is declined, not converted.
      return step && all && telling.says(`چند ${unit}`)
        ? { formula: `${all}:${step}`, reason: 'همهٔ پول را بر پس‌انداز هر بار تقسیم می‌کنیم.', unit, isCounted: true }
        : undefined
    },
  },
  {
    about: /\d+ ?نفر[هی].*\d+ نفر (?:از آن ?ها )?(\p{L}{3,}).*چند ?%.*\1/u,
    not: /\d ?%|بیش|کم|برابر/,
    read(telling) {
      // The ending tells the two apart: «۲۵ نفره» is the whole class, «۱۰ نفر» the part, which
      // gives 10/25*100 = 40.
      const [all, some] = [telling.one('# ?نفر(?:ه|ی)'), telling.one('# نفر')]
      return all && some
        ? { formula: `${some}/${all}*100`, reason: 'درصد = قسمت ÷ کل × ۱۰۰.', unit: 'درصد' }
        : undefined
    },
  },
  {
    // «برای ۴ نفر ۳ پیمانه برنج؛ برای ۱۲ نفر چقدر؟»
    about: /برای \d+ نفر.*(?:لیوان|پیمانه|کیلو|گرم|قاشق|فنجان).*برای \d+ نفر.*(?:چند|چقد)/,
    not: /بیش|کم|روز|ساعت|(?<!\p{L})هر |دیگر|اضافه|\d\/\d/u,
    read(telling) {
      // Takes the first serving with its amount, so that the same «برای # نفر» below finds the
      // second one. 3 cups for 4 people become 3*12:4 = 9 for 12.
      const [few, amount, unit = ''] = telling.take('برای # نفر~# ?(لیوان|پیمانه|کیلو|گرم|قاشق|فنجان)') ?? []
      const many = telling.one('برای # نفر')
      return few && amount && many
        ? { formula: `${amount}*${many}:${few}`, reason: 'سهم هر نفر را در تعداد نفرها ضرب می‌کنیم.', unit }
        : undefined
    },
  },
  {
    // More hands need less time.
    about:
      /\d+ (کارگر|نفر|نقاش|بنا|خیاط|پمپ|شیر)(?!\p{L}).*(?:انجام|ساز|تمام|تموم|رنگ|پر|خالی|می ?دوز).*\d+ (?:تا )?\1[^.؛]*چند (?:روز|ساعت|دقیقه)/u,
    not: /(?<!\p{L})هر |بیش|کم|برابر|بعد از|دیگر|اضافه|رفت|آمد|غایب|بیمار|مریض|پیوست|ملحق|%|روزی|\d\/\d|تا\p{L}* \d|\d+ (?:متر|صفحه|صندلی|میز|لباس)/u,
    read(telling) {
      const [, worker = '', , unit = ''] =
        /\d+ (کارگر|نفر|نقاش|بنا|خیاط|پمپ|شیر)(.*)چند (روز|ساعت|دقیقه)/su.exec(telling.text) ?? []
      // Despite their names these are just the first and second count in the text. The formula
      // holds whichever is larger: 6 workers in 10 days are 6*10:12 = 5 days for 12.
      const [few, many] = telling.takeAll(`# (?:تا )?${worker}`).flat()
      // The time is looked for in the unit that the question asks for, so no conversion is needed
      // and a different unit is declined.
      const time = telling.one(`# ${unit}`)
      return few && many && time
        ? { formula: `${few}*${time}:${many}`, reason: 'همهٔ کار را بر تعداد تازه تقسیم می‌کنیم.', unit }
        : undefined
    },
  },
  {
    about: /عقربه/,
    not: /دقیقه|نیم|ربع|\d:|\d و|شمار|طول|سانت/,
    read(telling) {
      const hour = Number(telling.one('ساعت #'))
      // A missing hour becomes NaN and fails `isInteger`. Taking the shorter way round gives the
      // smaller angle: 9 o'clock is 3 steps, so 90 degrees, and 4 o'clock is 120.
      return Number.isInteger(hour) && hour > 0 && hour < 12 && telling.says('زاویه|درجه')
        ? { formula: `30*${Math.min(hour, 12 - hour)}`, reason: 'میان هر دو عدد ساعت ۳۰ درجه است.', unit: 'درجه' }
        : undefined
    },
  },
  {
    // «۲ دفتر ۱۵ هزار تومانی خریدم و ۱۰۰ هزار تومان دادم؛ بقیه‌اش چقدر می‌شود؟»
    about: /خرید.*(?:داد|اسکناس).*(?:بقیه|پس|برمی|باقی)/,
    not: /%|تخفیف|نصف|\d\/\d|قرض|کیلو|متر/,
    read(telling) {
      const [, thing = ''] = /هر (\p{L}+) \d/u.exec(telling.text) ?? []
      const price = thing && telling.one(`هر ${thing} # ?(?:تومان|تومن)`)
      // The price is told either for each thing or as an ending on the thing itself. Both forms
      // end in the same pair of count and price of one.
      const [count, own] = price
        ? [telling.one(`# (?:تا |عدد )?${thing}`), price]
        : (telling.take('# (?:(?:تا|عدد) )?\\p{L}+ # ?(?:تومان|تومن)ی') ?? [])
      // Read last, because the price of one thing has the same form as the money handed over.
      // 100000 paid for 2 at 15000 gives 100000−2*15000 = 70000.
      const paid = telling.one('# ?(?:تومان|تومن)')
      return count && own && paid
        ? {
            formula: `${paid}-${count}*${own}`,
            reason: 'قیمت همه را از پولی که داده شد کم می‌کنیم.',
            unit: telling.coin,
          }
        : undefined
    },
  },
  {
    // «یک سوم کتابی را خوانده‌ام که ۲۰ صفحه می‌شود»
    about: /\d\/\d [^\d]*\d+ (نفر|صفحه)(?:ند| هستند| است| می ?شود| می ?شه).*(?:کلاس|مدرسه|کتاب)\p{L}* چند \1/u,
    not: new RegExp(`%|بقیه|${left}|غایب|حاضر|نفره|نفری|صفحه ?ای|بیش|کم`),
    read(telling) {
      const share = telling.take('(?<![\\d.])(\\d+/\\d+)(?![\\d/])')?.[0]
      const part = telling.one('#')
      // The brackets keep the fraction together: 20:(1/3) is 60 pages, while 20:1/3 would divide
      // by 1 and then by 3.
      return share && part
        ? { formula: `${part}:(${share})`, reason: 'قسمت معلوم را بر کسر آن تقسیم می‌کنیم.', isCounted: true }
        : undefined
    },
  },
]
