const opposites: [RegExp, RegExp][] = [
  [/^(?:مزایا|مزیت|فایده|فواید|خوبی|برتری)/, /^(?:معایب|عیب|زیان|ضرر|بدی|کاستی|محدودیت)/],
  [/^(?:نقاط|نقطه‌های|نقطهٔ)? ?قوت/, /^(?:نقاط|نقطه‌های|نقطهٔ)? ?ضعف/],
  [/^(?:نقاط|نکات) مثبت/, /^(?:نقاط|نکات) منفی/],
  [/^فرصت/, /^(?:تهدید|خطر)/],
  [/^(?:قبل|پیش) از|^(?:قبل|پیش|دیروز)$/, /^(?:بعد|پس) از|^(?:بعد|پس|امروز)$/],
  [/^موافق/, /^مخالف/],
  [/^بایدها/, /^نبایدها/],
  [
    /^(?:pros|advantages|benefits|strengths|before|do)\b/i,
    /^(?:cons|disadvantages|drawbacks|weaknesses|after|don['’]t)\b/i,
  ],
]

/** «مهره‌داران» and «بی‌مهرگان» */
const isWithout = (one: string, other: string): boolean =>
  /^(\p{L}{3})\p{L}*[ \u200c]?دار.*\nبی[ \u200c]?\1/u.test(`${one}\n${other}`)

/** «مجاز» and «غیرمجاز», «انجام شده» and «انجام نشده» */
export const isDeniedBy = (one: string, other: string): boolean =>
  /^(.*?)ب?(\S+)\n\1(?:ن|غیر[ \u200c]?)\2$/.test(`${one}\n${other}`)

export const areOpposite = (one: string, other: string): boolean =>
  isWithout(one, other) || opposites.some(([first, second]) => first.test(one) && second.test(other))
