const opposites: [RegExp, RegExp][] = [
  [/^(?:مزایا|مزیت|فایده|فواید|خوبی|برتری)/, /^(?:معایب|عیب|زیان|ضرر|بدی|کاستی|محدودیت)/],
  [/^(?:نقاط|نقطه‌های|نقطهٔ)? ?قوت/, /^(?:نقاط|نقطه‌های|نقطهٔ)? ?ضعف/],
  [/^فرصت/, /^(?:تهدید|خطر)/],
  [/^(?:قبل|پیش) از|^(?:قبل|پیش|دیروز)$/, /^(?:بعد|پس) از|^(?:بعد|پس|امروز)$/],
  [/^موافق/, /^مخالف/],
  [/^بایدها/, /^نبایدها/],
  [
    /^(?:pros|advantages|benefits|strengths|before|do)\b/i,
    /^(?:cons|disadvantages|drawbacks|weaknesses|after|don['’]t)\b/i,
  ],
]

export const areOpposite = (one: string, other: string): boolean =>
  opposites.some(([first, second]) => first.test(one) && second.test(other))
