import type { Scene } from './telling.ts'

const size = '# (?:متر )?(?:در|×|\\*) #(?: ?متر\\p{L}*)?'

/** Whole tiles alone: nobody knows how somebody cuts them. */
function tiles([a, b]: readonly number[], [c, d]: readonly number[]): string | undefined {
  const [length, width, one, other] = [Math.round(a! * 100), Math.round(b! * 100), c!, d!]
  const fits = (length % one === 0 && width % other === 0) || (length % other === 0 && width % one === 0)
  return fits ? `(${length}*${width}):(${one}*${other})` : undefined
}

/** Floors, walls and fences. */
export const roomScenes: readonly Scene[] = [
  {
    about: /سرامیک|کاشی|موزاییک|موزائیک/,
    not: /کارتن|بسته|%|پرت|پنجره|در به/,
    read(telling) {
      const sizes = telling.takeAll('# (?:متر )?(?:در|×|\\*) #').map((one) => one.map(Number))
      const [small, large] = sizes.sort(([one], [other]) => other! - one!)
      if (sizes.length !== 2 || small![0]! < 10) return undefined
      const formula = tiles(large!, small!)
      const reason = 'مساحت کف را بر مساحت هر سرامیک تقسیم می‌کنیم، هر دو به سانتی‌متر مربع.'
      return formula ? { formula, reason, unit: 'عدد' } : undefined
    },
  },
  {
    about: /دور(?:ش|شو|تا ?دور\S*| آن| اون| زمین| باغ| حیاط)?(?!\p{L})|فنس|حصار|نرده|توری|سیم ?خاردار/u,
    not: /هر \d+ متر|ستون|تیر|درخت|بار|دور بز|می ?دو/,
    read(telling) {
      const side = telling.says('مربع(?:ی|ی شکل)?(?!\\p{L})') ? telling.one('ضلع\\p{L}*~#(?: ?متر\\p{L}*)?') : undefined
      const [a, b] = side ? [side, side] : (telling.take(size) ?? telling.take('طول~#~عرض~#') ?? [])
      const price = telling.one('(?:متری|هر متر\\p{L}*)~# ?(?:تومان|تومن|ریال)')
      if (!a || !b) return undefined
      const round = `2*(${a}+${b})`
      return price
        ? { formula: `${round}*${price}`, reason: 'محیط زمین را در قیمت هر متر ضرب می‌کنیم.', unit: telling.coin }
        : { formula: round, reason: 'دور زمین، محیط مستطیل است: ۲ × (طول + عرض).', unit: 'متر' }
    },
  },
  {
    about: /موکت|پارکت|کف ?پوش|سرامیک|کاشی|چمن|لمینت|ایزوگام|رنگ/,
    not: /\d در \d.*\d در \d|بسته|کارتن|رول|قوطی|پنجره|حجم|%/,
    read(telling) {
      const [a, b] = telling.take(size) ?? telling.take('طول~#~عرض~#(?: ?متر\\p{L}*)?') ?? []
      const price = telling.one('(?:متری|هر متر\\p{L}*(?: مربع\\p{L}*)?)~# ?(?:تومان|تومن|ریال)')
      if (!a || !b || !price) return undefined
      return { formula: `${a}*${b}*${price}`, reason: 'مساحت را در قیمت هر متر مربع ضرب می‌کنیم.', unit: telling.coin }
    },
  },
  {
    about: /دیوار.*(?:پنجره|در (?:به|با|\d))/,
    not: /کاشی|سرامیک|آجر|رول|دیوار\S* (?:اتاق|سالن)|هر 4|سقف|قوطی|سطل/,
    read(telling) {
      const [wall, ...holes] = telling.takeAll(size).map(([a, b]) => `${a}*${b}`)
      if (!wall || holes.length === 0) return undefined
      const reason = 'مساحت در و پنجره را از مساحت دیوار کم می‌کنیم.'
      return { formula: [wall, ...holes].join('-'), reason, unit: 'متر مربع' }
    },
  },
]
