import type { Scene } from './telling.ts'

const worse = 'تخفیف|کم|ارزان|ارزون|کاهش|پایین|افت|ضرر'
const better = 'زیاد|بیشتر|گران|گرون|افزایش|بالا|رشد|اضافه|سود'
const part = '(\\d+/\\d+)'

/** What no school subject is called. */
const noSubject = 'معدل\\p{L}*|میانگین|شده|بود|بوده|کلاس|پایه|ترم|سال|قبل|الان|درس|رسید|باید|نمره|اول|دوم|سوم'

/** Shares of a whole, and by how many percent something has changed. */
export const shareScenes: readonly Scene[] = [
  {
    about: new RegExp(`(?:بود|قبل|پارسال|پیش|قبلا|گذشته|از \\d.*(?:شد|رسید| به)).*چند ?% (?:${worse}|${better})`),
    not: /خرید(?!.*تخفیف)|فروخ|چند ?%.*\d/,
    read(telling) {
      const [from, to, ...more] = telling.takeAll('#').flat().map(Number)
      const isLess = telling.says(`چند ?% (?:${worse})`)
      if (!from || to === undefined || more.length > 0 || to === from || isLess !== to < from) return undefined
      return {
        formula: isLess ? `(${from}-${to})/${from}*100` : `(${to}-${from})/${from}*100`,
        reason: 'درصد تغییر = تغییر ÷ مقدار اول × ۱۰۰.',
        unit: 'درصد',
      }
    },
  },
  {
    about: /سود.*سال.*چند ?%/,
    not: /وام|قسط|خرید|فروخ|مرکب/,
    read(telling) {
      const gain = telling.one('(?:ماهی|ماهانه|هر ماه)~#')
      const sum = telling.one('#')
      if (!gain || !sum || Number(gain) >= Number(sum)) return undefined
      return { formula: `${gain}*12/${sum}*100`, reason: 'سود یک سال را بر سرمایه تقسیم می‌کنیم.', unit: 'درصد' }
    },
  },
  {
    about: /از هر \d.*\d.*\d.*چند|هر \d+ (?:نفر|تا) .*\d.*\d.*چند/,
    not: /روز|ساعت|دقیقه|کیلومتر|درخت|بقیه/,
    read(telling) {
      const [group, some] = telling.take('هر # (?:نفر|تا|عدد)~# ?(?:نفر|تا|عدد)') ?? []
      const all = telling.one('#')
      if (!group || !some || !all || Number(some) > Number(group)) return undefined
      return {
        formula: `${all}:${group}*${some}`,
        reason: 'می‌بینیم چند گروه داریم و سهم هر گروه را حساب می‌کنیم.',
        unit: 'نفر',
      }
    },
  },
  {
    about: /نسبت \p{L}+ به \p{L}+ .*\d به \d/u,
    not: /مقیاس|چند برابر|اضافه/,
    read(telling) {
      const [, one = '', other = ''] = /نسبت (?:تعداد )?(\p{L}+) به (\p{L}+)/u.exec(telling.text) ?? []
      const [a, b] = telling.take('# به #') ?? []
      const [all, thing = ''] = telling.take('# ?(?:تا |عدد )?(\\p{L}+)') ?? []
      const [, asked = ''] = /چند ?(?:تا |نفر |عدد )?(\p{L}+)/u.exec(telling.text) ?? []
      const isOf = (name: string) => name.length > 1 && asked.startsWith(name.replace(/(?:ها|ان|ا)$/, ''))
      // «۲۰ دختر» are only a part.
      if (!a || !b || !all || isOf(one) === isOf(other) || [one, other].some((name) => thing.startsWith(name)))
        return undefined
      return {
        formula: `${all}:(${a}+${b})*${isOf(one) ? a : b}`,
        reason: 'همه را بر مجموع سهم‌ها تقسیم می‌کنیم تا اندازهٔ یک سهم پیدا شود.',
      }
    },
  },
  {
    about: /(?:\d\/\d|\d ?%).*پر.*(?:چند|چقد)/,
    not: /شیر|ساعته|دقیقه/,
    read(telling) {
      const percent = telling.one('# ?%')
      const full = percent ? `${percent}/100` : telling.take(part)?.[0]
      const all = telling.one('# ?(?:لیتر|کیلو|نفر|متر ?مکعب)')
      if (!full || !all) return undefined
      if (!telling.says('دیگر|دیگه|خالی'))
        return telling.says('(?:دارد|داره|هست|توشه)[\\s?]*$')
          ? {
              formula: `${full}*${all}`,
              reason: 'همین قسمت از گنجایش پر است.',
              unit: telling.says('لیتر') ? 'لیتر' : '',
            }
          : undefined
      return {
        formula: `${all}-${full}*${all}`,
        reason: 'قسمت پر را از گنجایش کم می‌کنیم.',
        unit: telling.says('لیتر') ? 'لیتر' : '',
      }
    },
  },
  {
    about: /(?:میانگین|معدل).*(?:مجموع|جمع)[^\d]*(?:چند|چقد)/,
    not: /%|اضافه|حذف|باید/,
    read(telling) {
      const count = telling.one('# ?(?:نفر|نفره|تا|عدد|نمره|درس)(?!\\p{L})')
      const mean = telling.one('#')
      return count && mean ? { formula: `${count}*${mean}`, reason: 'مجموع = میانگین × تعداد.', unit: '' } : undefined
    },
  },
  {
    about: /(?:میانگین|معدل|متوسط)/,
    not: /[a-z]|سال 1[34]\d\d|ضریب|واحد|باید|%|سرعت|اضافه|حذف|بقیه|جدید|هر کدام/,
    read(telling) {
      const marks = telling.take('#(?: ?(?:و|،|,) ?)#')
      const more = telling.takeAll('… ?(?:و|،|,) ?#').flat()
      // «ریاضی ۱۸، علوم ۱۵»
      const named = marks
        ? []
        : telling
            .takeAll(
              `(?!(?:${noSubject})(?!\\p{L}))(?<!\\p{L})\\p{L}{3,} ?:? #(?! ?\\p{L}*(?:نفر|تا|درس|نمره|عدد|ماه|روز))`,
            )
            .flat()
      if (named.some((mark) => Number(mark) > 20)) return undefined
      const all = [...(marks ?? []), ...more, ...named]
      const count = telling.one('# (?:نفر|تا|عدد|نمره|درس|دانش ?آموز|خواهر|برادر|بچه|روز|ماه)')
      if (all.length < 2 || (count && Number(count) !== all.length)) return undefined
      return { formula: `(${all.join('+')}):${all.length}`, reason: 'میانگین = مجموع عددها ÷ تعداد آن‌ها.', unit: '' }
    },
  },
  {
    about: /\d+ (?:نفره|نفری|تایی|عددی).*\d+ (?:نفره|نفری|تایی|عددی).*چند/,
    not: /بیشتر|کمتر|لازم|%/,
    read(telling) {
      const groups = telling.takeAll('# (?:تا |عدد )?\\p{L}+ (?:\\p{L}+ )?# ?(?:نفره|نفری|تایی|عددی)')
      if (groups.length < 2 || !telling.says('چند ?نفر')) return undefined
      return {
        formula: groups.map(([count, size]) => `${count}*${size}`).join('+'),
        reason: 'هر نوع را در گنجایشش ضرب و همه را با هم جمع می‌کنیم.',
        unit: 'نفر',
      }
    },
  },
]
