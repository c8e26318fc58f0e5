/** «به مشتری‌ها بگو که …»: what follows is said. */
const tell =
  /^(?:(?:لطفاً?|می[\s\u200c]?خوا(?:م|هم)) )?(?:به [^،.!؟\n]{2,25} )?(?:لطفاً? )?(?:بگو|بگی|بنویس|(?:اعلام|اطلاع[\s\u200c]?رسانی) کن|(?:خبر|اطلاع) بده)(?: که)?[:،]? (?=\S+ \S)/u

/** «یه متن خوشامد برای آرایشگاه بنویس», «رسمی‌ترش کن» */
const orders = new RegExp(
  [
    '(?<!\\p{L})(?:بنویس|بساز)(?!\\p{L})',
    '(?<!\\p{L})(?:متن|پیام|پیغام|آگهی|تبلیغ|جمله|خوش[\\s\\u200c]?[آا]مد)[^.!؟\\n]*(?:می[\\s\\u200c]?خوا(?:م|هم|یم|هیم)|لازم دار(?:م|یم)|بهم بدی)(?!\\p{L})',
    '(?:تر|تره?ش|عوضش|اضافه|حذف|درستش|^\\S+[\\s\\u200c]?ا?ش) کن(?:ی|ید|ین)?(?!\\p{L})',
    '^(?:یه|یک) جوری? (?:بگو|باش)',
  ].join('|'),
  'u',
)

/** What callers are to hear of a text; nothing where it is a wish about the text instead. */
export function saidToCallers(text: string): string | undefined {
  const said = text.trim().replace(tell, '')
  return orders.test(said) ? undefined : said
}
