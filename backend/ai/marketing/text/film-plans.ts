import { readFileSync } from 'node:fs'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { countOf } from './advice.ts'
import type { Brief } from './brief.ts'
import { isPriced } from './facts.ts'
import { ofPhoto, saidOf } from './moments.ts'
import { isOfOwnLife } from './occasions.ts'
import type { Request } from './read-request.ts'
import { toldIn, wordCount } from './request-pieces.ts'
import { isGoods, isGoodsAlone, isService, isServiceAlone } from './things.ts'

// Whoever names a topic and nothing else wants to know what to film. A plan says it: what only its user knows is a blank
// («…») to be filled in while speaking.

/** What one sees, what is said meanwhile, and what stands on the picture; without the last the words are shown as said. */
interface Shot {
  visual: string
  spoken: string
  written: string
}

interface FilmPlan {
  /** The topic as it can be said: «کافهٔ ما» of «معرفی کافهٔ ما». */
  subject: string
  /** What one sees first, with the hook. */
  opening: string
  shots: Shot[]
  bRoll: string[]
  kind: Request['kind']
}

interface Form {
  name: string
  /** Of a topic that begins so it is sure what can be filmed; the first that fits counts. */
  beginning?: RegExp
  opening: string
  shots: Shot[]
  bRoll: string[]
}

/** Each with its name and beginnings, the first picture, those that follow with what is said and written, and what else is worth filming. */
const forms = readFileSync(new URL('./film-forms.txt', import.meta.url), 'utf8')
  .trim()
  .split('\n\n')
  .map((form): Form => {
    const [head = '', opening = '', ...lines] = form.split('\n')
    const [name = '', words] = head.replace('# ', '').split(' = ')
    const bRoll = lines.pop()!.replace('= ', '').split('، ')
    const beginning = words === undefined ? undefined : new RegExp(`^(?:${words})(?!\\p{L})`, 'u')
    return { name, beginning, opening, shots: lines.map(readShot), bRoll }
  })

function readShot(line: string): Shot {
  const [visual = '', spoken = '', written = ''] = line.split('|').map((part) => part.trim())
  return { visual, spoken, written }
}

/** What somebody wants of whoever has seen such a film. */
const kinds: Record<string, Request['kind']> = {
  steps: 'advice',
  tips: 'advice',
  reasons: 'advice',
  comparing: 'advice',
  goods: 'goods',
  service: 'offer',
}

/** «۵ اشتباه موقع …», «بستن شال در سه مدل»; «۳ روز در شیراز» counts something else. */
const counted =
  /(?:^|^معرفی |(?: در| با| به) )([\d۰-۹]+|دو|سه|چهار|پنج|شش|هفت)(?: تا)? (?!(?:روز|ماه|سال|هفته|ساعت|دقیقه|ثانیه|نفر|متر|کیلو|گرم|درصد|هزار|میلیون|تومان|تومن|بار|طبقه|خوابه|شب|و)(?:ه|ی|ای)?(?!\p{L}))(\p{L}{2,})/u
/** «اشتباهات رایج در رانندگی» are a few of them. */
const singles: Record<string, string> = {
  اشتباهات: 'اشتباه',
  نکات: 'نکته',
  نکاتی: 'نکته',
  ترفندهای: 'ترفند',
  راه‌های: 'راه',
  فواید: 'فایده',
  مزایای: 'مزیت',
  دلایل: 'دلیل',
  تمرین‌های: 'تمرین',
  حرکات: 'حرکت',
  حرکت‌های: 'حرکت',
}
const several = new RegExp(`^(${Object.keys(singles).join('|')})(?!\\p{L})`, 'u')
const ordinals = ['اول', 'دوم', 'سوم', 'چهارم', 'پنجم', 'ششم', 'هفتم']

/** Of these a film needs thoughts of one's own. */
const ownThoughts = ['طنز', 'خنده‌دار', 'شعر', 'عاشقانه', 'دلنوشته', 'انگیزشی']

function listPlan(topic: string): Omit<FilmPlan, 'subject' | 'kind'> | undefined {
  const [, figure = '', thing] = counted.exec(topic) ?? []
  const count = countOf(figure)
  if (!thing || count < 2 || count > ordinals.length) return
  const shots = ordinals.slice(0, count).map((ordinal) => {
    const name = `${thing}${/(?<![او])ه$|قهوه$/.test(thing) ? 'ٔ' : ''} ${ordinal}`
    return { visual: `${name}، با یک نمونه`, spoken: `${name}: …`, written: name }
  })
  return { opening: 'رو به دوربین، از همان لحظهٔ اول', shots, bRoll: ['هر مورد، یک بار دیگر از نزدیک'] }
}

/** What can be filmed of a topic whose beginning tells it: «قبل و بعد رنگ مو». */
export const formOf = (...topics: string[]): Form | undefined =>
  forms.find(({ beginning }) => topics.some((text) => beginning?.test(text)))

export const shotOf = (visual: string, said: string): Shot => ({
  visual,
  spoken: said,
  written: said.replace(/\.$/, ''),
})

/** «عکس غروب»: the film shows it anyway. */
const photoWords = new RegExp(`${ofPhoto.source}\\S* (?:از )?`)

/** What to film of a topic of which nothing else is told. */
export function filmPlanFor({ request: asked, language }: Brief, request: Request): FilmPlan | undefined {
  const { kind, facts, isTold } = request
  // «آشپزی با مامان‌بزرگ، کوفته تبریزی»
  const isJoined =
    !isTold && kind === 'news' && facts.length === 1 && facts[0]!.about === 'other' && !/[\d۰-۹]/.test(facts[0]!.text)
  // A photo's caption needn't name what one sees; a film's plan does.
  const topic = kind === 'moment' ? toldIn(asked).text.replace(photoWords, '').replaceAll('\n', '، ') : request.subject
  const subject = [topic, ...(isJoined ? [facts[0]!.text] : [])].join('، ')
  const isTopic = (facts.length === 0 || isJoined || kind === 'moment') && wordCount(subject) < 15 && !isPriced(subject)
  const isOther =
    /^(?:ممنون|مرسی|تشکر|تبریک|خود(?:م|مون)(?!\p{L})|گم شدن)/u.test(subject) ||
    kind === 'sorrow' ||
    kind === 'hiring' ||
    (saidOf(asked)?.isDay && !topic.startsWith('تولد'))
  if (language !== 'fa' || !isTopic || isOther || readWords(asked).has(...ownThoughts)) return
  const list = listPlan(subject.replace(several, (_, one = '') => `سه ${singles[one]}`))
  if (list) return { subject, kind: 'advice', ...list }
  const bare = subject.replace(/^(?:معرفی|آشنایی با|دربارهٔ?|راجع به) (?=\S{2,})/u, '')
  const topics = [subject, bare, ...(isJoined ? [facts[0]!.text] : [])]
  const known = formOf(...topics)?.name
  const isPresented = /معرفی|آشنایی با|نگاهی به/.test(asked)
  const others: [form: string, isFitting: boolean][] = [
    [
      'goods',
      isGoodsAlone(bare) ||
        /^(?:فروش|حراج|تخفیف|رونمایی از|رسیدن|(?:طرح|مدل)‌های (?:جدید|تازه)) /.test(bare) ||
        (isGoods(bare) && /(?:فروش|حراج) |معرفی .*(?:جدید|تازه)/.test(asked)),
    ],
    ['service', kind === 'class' || isServiceAlone(bare) || (isPresented && isService(bare))],
    ['introducing', isPresented],
    ['own', isOfOwnLife(bare.replace(/ (?:تو|توی) خ[او]نه/u, '')) && !/(?<!\p{L})(?:بوی|رو|را) /u.test(bare)],
  ]
  const wanted = known ?? others.find(([, isFitting]) => isFitting)?.[0]
  const form = forms.find(({ name }) => name === wanted)
  return form && { ...form, subject: bare, kind: kinds[form.name] ?? 'moment' }
}
