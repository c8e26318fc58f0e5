import { say } from '#backend/ai/hub/text-tools/say.ts'
import { isName } from '#backend/ai/hub/text-tools/spoken-words.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import type { Matter } from '#backend/ai/hub/words/orders.ts'
import { nounAsWritten } from '../as-written.ts'
import type { Form } from '../forms/form.ts'
import { type Kind, type Label, labelled } from '../labels.ts'
import { toldToReader } from '../possessions.ts'
import { isClose, isNobody } from '../readers.ts'
import { occasionText } from '../ready/ready-text.ts'
import { clausesOf, type Facts, sentenceFor } from './facts.ts'
import { invitationTo } from './invitation.ts'
import { application, forDay, resignation } from './letters.ts'

/** «۵۰ تومن» may be thousands or millions. */
const isVague = /^(?:مبلغ )?[\d۰-۹]{1,3} ?(?:تومن|تومان)/u

/** «۵۰ میلیون», but «وام ۵۰ میلیونی» */
function asAmount(typed: string): string {
  const amount = nounAsWritten(typed.replace(/^(?:به )?مبلغ /u, ''))
  return /ی$/.test(amount) ? amount : `به مبلغ ${amount.replace(/(?<=هزار|میلیون|میلیارد)$/u, ' تومان')}`
}

/** «سه روزه», «به مدت یک هفته» */
const asDuration = (typed: string) =>
  `به مدت ${nounAsWritten(typed.replace(/^(?:به مدت|برای) /u, '').replace(/(?<=روز|هفته|ماه|سال)(?:ه|[ \u200c]?ای)$/u, ''))}`

/** What each kind of letter can say. */
const known: Record<Kind, readonly Label[]> = {
  loan: ['what', 'amount', 'why'],
  leave: ['what', 'duration', 'when', 'why'],
  resignation: ['when', 'why', 'place'],
  job: ['what'],
  congratulation: ['what', 'sender', 'detail'],
  condolence: ['what', 'sender', 'detail'],
  invitation: ['what', 'when', 'place'],
  reminder: ['what', 'amount', 'when'],
}
const isTime =
  /[\d۰-۹]|شنبه|جمعه|فردا|امروز|امشب|روز|هفته|ماه|سال|ترم|صبح|عصر|شب|ظهر|ساعت|اول|آخر|پایان|یلدا|فروردین|اردیبهشت|خرداد|تیر|مرداد|شهریور|مهر|آبان|آذر|دی|بهمن|اسفند|بیستم|دهم|پنجم/u
const several: readonly Label[] = ['order', 'told', 'detail', 'what']
const doubt = 0.6

/** «مرخصی برای مراقبت از مادرم» isn't asked of her. */
const isNoReader = (kind: Kind, name: string) => isNobody(name) || (/leave|resignation|job/.test(kind) && isClose(name))

/** What a request says, where it is sure enough. */
function factsIn({ kind, parts, sureness, isAsked }: NonNullable<ReturnType<typeof labelled>>): Facts | undefined {
  const all = (...some: Label[]) => parts.filter(({ label }) => some.includes(label)).map(({ text }) => text)
  const isFitting = parts.every(
    ({ label }) =>
      ['order', 'reader', 'told', ...known[kind]].includes(label) &&
      (several.includes(label) || all(label).length === 1),
  )
  const [what = ''] = all('what')
  // «مرخصی خانم سعیدی تموم شده»
  if (!/congratulation|condolence/.test(kind) && isSaid(inWrittenPersian(what, true))) return undefined
  const isNamed = all('what').length > 0 || (isAsked && /resignation|job/.test(kind))
  if (sureness < 1 - doubt || !isFitting || !isNamed) return undefined
  const [typed] = all('reader')
  // Nobody is named without a word that leads to them.
  if (typed && all('order').length === 0) return undefined
  // «تولد رئیسمه»
  const reader = typed?.replace(/(?<=م|مون)ه$|(?<= [^ ]+ی)ه$/u, (end, at: number) =>
    isName(typed.slice(typed.lastIndexOf(' ') + 1)) && at ? end : '',
  )
  // «مرخصی برای مراسم چهلم پدربزرگم» says why, and names nobody.
  const isMisread = reader !== undefined && isNoReader(kind, reader)
  const isReason =
    isMisread &&
    /(?:^| )(?:برای|واسه)$/.test(parts[parts.findIndex(({ label }) => label === 'reader') - 1]?.text ?? '') &&
    known[kind].includes('why') &&
    all('why').length === 0
  if (isMisread && !isReason) return undefined
  const told = all('told')
    .flatMap((text) => clausesOf(text) ?? [''])
    .map((clause) => (clause ? sentenceFor(clause.replace(/^(?:چون|زیرا) /u, ''), reader ?? 'مدیر') : undefined))
  if (!told.every((sentence) => sentence !== undefined) || isVague.test(all('amount')[0] ?? '')) return undefined
  if (all('when').some((when) => !isTime.test(when))) return undefined
  // «سه روز مرخصی»
  const isBefore = parts.some(({ label }, at) => label === 'duration' && parts[at + 1]?.label === 'what')
  // «آخرین روزم ۳۰ آذره»
  const noun = (label: Label) => all(label)[0] && nounAsWritten(all(label)[0]!).replace(/ است$/, '')
  return {
    reader: isReason ? undefined : reader,
    what: all(...(isBefore ? (['duration', 'what'] as const) : (['what'] as const)))
      .map((what) => what.replace(/^(?:به )?مناسبت /, ''))
      .join(kind === 'invitation' ? ' به مناسبت ' : ' '),
    when: noun('when'),
    duration: isBefore ? undefined : all('duration')[0] && asDuration(all('duration')[0]!),
    amount: all('amount')[0] && asAmount(all('amount')[0]!),
    place: noun('place'),
    why: isReason ? `برای ${nounAsWritten(reader)}` : noun('why')?.replace(/^واسه /, 'برای '),
    sender: noun('sender'),
    told,
  }
}

const isOwed =
  /فاکتور|صورت ?\u200c?حساب|قسط|اقساط|اجاره|کرایه|شهریه|بدهی|طلب|قبض|بیعانه|پول|چک|هزینه|شارژ|وام|حق|مالیات|دستمزد|قرض|حساب|بیمه/u
/** «چکش» is that of the reader. */
const debt = (what: string) => nounAsWritten(toldToReader(what.replace(/^پرداخت /u, '')))

/** They are asked for in a noun, which other sentences of ours hold in any manner and language. */
const nouns: Partial<Record<Kind, (facts: Facts) => { matter: Matter; text: string } | undefined>> = {
  loan: ({ what, amount, why }) => ({
    matter: 'request',
    text: say`درخواست ${nounAsWritten(what.replace(/^(?:یه|یک) /u, ''))} ${amount} ${why}`,
  }),
  leave: ({ what, duration, when, why }) => ({
    matter: 'request',
    text: say`درخواست ${nounAsWritten(what)} ${duration} ${forDay(when)} ${why}`,
  }),
  reminder: ({ what, amount, when }) =>
    isOwed.test(what)
      ? {
          matter: 'reminder',
          text: say`پرداخت ${debt(what)} ${amount} ${when && `تا ${when.replace(/^(?:تا|برای) /u, '')}`}`,
        }
      : undefined,
}

const letters: Partial<Record<Kind, (facts: Facts, request: string) => Form | undefined>> = {
  resignation: ({ place, ...facts }) => resignation({ ...facts, where: place && `از ${place}` }),
  job: application,
  congratulation: occasionText,
  condolence: occasionText,
  invitation: ({ what, when, place, told, reader }) =>
    invitationTo({ what: nounAsWritten(what), when, place, told, reader }),
}

/** How such a letter is surely asked for. */
const examples: Partial<Record<Kind, string>> = {
  loan: 'درخواست وام از بانک ملی برای خرید ماشین، ضامن هم دارم',
  leave: 'درخواست مرخصی از شنبه تا دوشنبه، عروسی برادرم است',
  resignation: 'نامهٔ استعفا، از اول بهمن، کار بهتری پیدا کردم',
  congratulation: 'تبریک تولد به همکارم',
  condolence: 'تسلیت فوت پدر به همکارم',
  invitation: 'دعوت به تولد دخترم، جمعه ساعت ۵، خانهٔ مادرم',
}

interface Said {
  matter?: Matter
  text: string
  reason?: string
  reader?: string
  form?: Form
}

/** What a letter says of a kind that many people ask for, in whatever order they say it. */
export function labelledLetter(request: string): Said[] | undefined {
  const found = labelled(request)
  const facts = found && factsIn(found)
  if (!facts) return undefined
  const noun = nouns[found.kind]?.(facts)
  const [reason, more] = facts.told
  if (noun && reason && !more && / (?:چون|زیرا) /.test(request))
    return [{ ...noun, reader: facts.reader, reason: reason.replace(/\.$/, '') }]
  if (noun) return [{ ...noun, reader: facts.reader }, ...facts.told.map((text) => ({ text }))]
  const form = letters[found.kind]?.(facts, request)
  return form && [{ text: form.core.join(' '), form, reader: form.reader ?? facts.reader }]
}

/** How to ask for it so that it is surely understood, where the letter would be to another reader than the request names. */
export function askForLabels(request: string, reader = ''): string | undefined {
  const found = labelled(request)
  const isAsked = found?.isAsked && found.parts.some(({ label }) => label === 'order')
  const example = isAsked && examples[found.kind]
  const typed = found?.parts.find(({ label }) => label === 'reader')?.text ?? ''
  // «استعفا از تدریس تو آموزشگاه زبان»
  const isPlace = /(?<!\p{L})(?:توی?|در) $/u.test(request.slice(0, request.indexOf(typed)))
  const named = isPlace || (found && isNoReader(found.kind, typed)) ? '' : typed
  const isSame = named ? reader !== '' && (named.includes(reader) || reader.includes(named)) : reader === ''
  return example && !isSame ? `این را ساده‌تر بنویسید؛ مثلاً: «${example}»` : undefined
}
