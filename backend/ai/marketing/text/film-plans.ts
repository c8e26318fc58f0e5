import { readFileSync } from 'node:fs'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { countOf } from './advice.ts'
import type { Brief } from './brief.ts'
import { type Fact, isPriced } from './facts.ts'
import { ofPhoto, saidOf } from './moments.ts'
import { isOfOwnLife } from './occasions.ts'
import type { Request } from './read-request.ts'
import { toldIn, wordCount } from './request-pieces.ts'
import { isGoodsAlone, isServiceAlone } from './things.ts'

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
  /** What its user tells besides. */
  facts: readonly Fact[]
}

interface Form {
  name: string
  /** Of a topic that begins so it is sure what can be filmed; the first that fits counts. */
  beginning: RegExp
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
    const beginning = new RegExp(`^(?:${words})(?!\\p{L})`, 'u')
    return { name, beginning, opening, shots: lines.map(readShot), bRoll }
  })

function readShot(line: string): Shot {
  const [visual = '', spoken = '', written = ''] = line.split('|').map((part) => part.trim())
  return { visual, spoken, written }
}

/** What somebody wants of whoever has seen such a film. */
const lessons = ['steps', 'tips', 'reasons', 'comparing']

/** «۵ اشتباه موقع …», «بستن شال در سه مدل»; «۳ روز در شیراز» counts something else. */
const counted =
  /(?:^|^معرفی |(?: در| با| به) )([\d۰-۹]+|دو|سه|چهار|پنج|شش|هفت)(?: تا)? (?!(?:روز|ماه|سال|هفته|ساعت|دقیقه|ثانیه|نفر|متر|کیلو|گرم|درصد|هزار|میلیون|تومان|تومن|بار|طبقه|خوابه|شب|و)(?:ه|ی|ای)?(?!\p{L}))\p{L}{2,}/u
/** «اشتباهات رایج در رانندگی» are a few of them. */
const several = /^(?:اشتباهات|نکات|نکاتی|ترفندهای|راه‌های|فواید|مزایای|دلایل|تمرین‌های|حرکات|حرکت‌های)(?!\p{L})/u
const ordinals = ['اولی', 'دومی', 'سومی', 'چهارمی', 'پنجمی', 'ششمی', 'هفتمی']

/** Of these a film needs thoughts of one's own. */
const ownThoughts = ['طنز', 'خنده‌دار', 'شعر', 'عاشقانه', 'دلنوشته', 'انگیزشی']

function listPlan(topic: string): Pick<FilmPlan, 'opening' | 'shots' | 'bRoll'> | undefined {
  const count = several.test(topic) ? 3 : countOf(counted.exec(topic)?.[1] ?? '')
  if (!(count > 1 && count <= ordinals.length)) return
  const shots = ordinals
    .slice(0, count)
    .map((name) => ({ visual: 'هرچه آن را نشان می‌دهد', spoken: `${name}: …`, written: name }))
  return { opening: 'رو به دوربین، از همان لحظهٔ اول', shots, bRoll: ['هر مورد، یک بار دیگر از نزدیک'] }
}

/** «عکس غروب»: the film shows it anyway. */
const photoWords = new RegExp(`${ofPhoto.source}\\S* (?:از )?`)

/** What to film of a topic of which nothing else is told; `told` is what its user says besides. */
export function filmPlanFor(
  { request: asked, language }: Brief,
  { kind, subject: named, isTold }: Request,
  told: readonly Fact[],
): FilmPlan | undefined {
  // «قبل و بعد آشپزخونه، ۴۰ میلیون» shows both, whatever it costs.
  const facts = told.filter(({ text }) => text !== 'قبل و بعد')
  const isChange =
    (/قبل و بعد/.test(named) || facts.length < told.length) && !facts.some(({ text }) => /قبل|بعد/.test(text))
  // «آشپزی با مامان‌بزرگ، کوفته تبریزی»
  const isJoined =
    !isTold && kind === 'news' && told.length === 1 && told[0]!.about === 'other' && !/[\d۰-۹]/.test(told[0]!.text)
  // A photo's caption needn't name what one sees; a film's plan does.
  const topic = kind === 'moment' ? toldIn(asked).text.replace(photoWords, '').replaceAll('\n', '، ') : named
  const subject = [topic, ...(isJoined ? [told[0]!.text] : [])].join('، ')
  const isTopic = isChange || ((told.length === 0 || isJoined || kind === 'moment') && !isPriced(subject))
  const isOther =
    /^(?:ممنون|مرسی|تشکر|تبریک|خود(?:م|مون)(?!\p{L}))|گم شد/u.test(subject) ||
    kind === 'sorrow' ||
    kind === 'hiring' ||
    (saidOf(asked)?.isDay && !topic.startsWith('تولد'))
  if (language !== 'fa' || !isTopic || wordCount(subject) > 18 || isOther || readWords(asked).has(...ownThoughts))
    return
  const list = listPlan(subject)
  if (list) return { subject, kind: 'advice', facts: [], ...list }
  const bare = subject.replace(/^(?:معرفی|آشنایی با|دربارهٔ?|راجع به) (?=\S{2,})/u, '')
  const isPresented =
    /معرفی|آشنایی با|نگاهی به/.test(asked) || isGoodsAlone(bare) || kind === 'class' || isServiceAlone(bare)
  // «ریلز از نذری‌پزون محله»
  const isFilmed = /^[^،]*(?:ریلز|ویدیو|فیلم|کلیپ)\S* (?:\S+ ){0,2}از /u.test(asked)
  const isOwn = isOfOwnLife(bare.replace(/ (?:تو|توی) خ[او]نه/u, '')) && !/(?<!\p{L})(?:بوی|رو|را) /u.test(bare)
  const form =
    forms.find(({ name, beginning }) =>
      isChange ? name === 'change' : [subject, bare].some((text) => beginning.test(text)),
    ) ?? forms.find(({ name }) => name === (isPresented ? 'introducing' : isOwn || isFilmed ? 'shown' : ''))
  if (!form) return
  const isSold = form.name === 'introducing' && ['goods', 'offer', 'class'].includes(kind)
  return {
    ...form,
    subject: bare,
    kind: lessons.includes(form.name) ? 'advice' : isSold ? kind : 'moment',
    facts: isChange ? facts : [],
  }
}
