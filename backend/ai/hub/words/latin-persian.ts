const wordsLike = (patterns: string) => new RegExp(`^(?:${patterns.trim().split(/\s+/).join('|')})$`)

const persian = wordsLike(`
  salam khoo?bi? khubi che(?:tori?|ra) chi(?:ye|e) koja(?:st)? baraye? darbare(?:ye)? lotfan bebakhshid sharmande mer[cs]i mamnoo?n khaste nabashid
  mikha\\w+ mikhast\\w+ mikon\\w+ mish(?:e|eh|avad) nemi\\w+ mid[ao]\\w+ budam boodam hast(?:am|im|and)? nist\\w* shod(?:e|am)? kard(?:am|e|im)? kon(?:am|id) bede begoo? begu benevis
  dar(?:am|im|id|and) nadar\\w+ baladam yeki? kh?eyli kheili emroo?z farda roo?z tahghigh maghale hava(?:ye)? mano shoma doost
  ostad\\w* modir\\w* mariz\\w* morakhasi tabrik tavalod\\w* kho?o?ne(?:gi)? ersal rayegan takhfif ghe?y?i?mat foroo?sh\\w* forush\\w* kharid\\w* sefaresh\\w*
  hezar lebas manto kafsh asal ghahve zaferan dastdooz dastsaz charmi
`)
/** English and names have them too: a single one says nothing. */
const shared = wordsLike('va az ke ra ro ye ma man dar che dost dari haye? ast sal kilo[oy]i taze oon? to')
const english = wordsLike(
  'the and for with of from our your is are was we i you my what how who where it this that not do does can free new sale all until',
)

/** Whether Persian was typed in Latin letters: «salam chetori», which nobody here reads. */
export function isPersianInLatin(text: string): boolean {
  if (/\p{Script=Arabic}/u.test(text)) return false
  const words = text.toLowerCase().match(/[a-z']+/g) ?? []
  const count = (known: RegExp) => words.filter((word) => known.test(word)).length
  const weight = 2 * count(persian) + count(shared)
  return weight > 1 && weight > 2 * count(english)
}

export const persianLettersWanted = 'لطفاً همین را با حروف فارسی بنویسید.'
