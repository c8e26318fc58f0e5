import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { nounAsWritten, sentences } from '../as-written.ts'
import { type Form, withoutText } from './form.ts'

const certified =
  /^گواهی(?:‌نامه)? ((?:(?!برای |جهت )\S+ ){1,4})(?:برای|جهت) ((?:آقای|خانم|دکتر|مهندس) [^،]+?|\S+(?:م|مون|مان)(?: [^،\s]+){0,4}?)(?: که|[،:]) (.+)$/su

/** «گواهی سابقهٔ کار برای آقای کاظمی که …» */
function certificateIn(text: string): Form | undefined {
  const [, paper = '', whom = '', deed] = certified.exec(text) ?? []
  if (!deed || !isSaid(deed)) return undefined
  return {
    subject: nounAsWritten(`گواهی ${paper.trim()}`),
    core: [`بدین‌وسیله گواهی می‌شود که ${nounAsWritten(whom)} ${sentences(deed, 'formal')}`],
    more: 'این گواهی به درخواست ایشان صادر شده است.',
    mood: 'news',
  }
}

const introduced =
  /^(معرفی|توصیه)‌نامه(?: (?:کاری|شغلی|رسمی|تحصیلی))? (?:برای|جهت) ([^،:]+?)(?:(?: که|[،:]) (?:(?:ایشون|ایشان|او) )?(.+))?$/su
/** «می‌خواد کارآموزی بره» */
const aim =
  /^می‌خوا(?:د|هد) (?:بره |برود )?(?:برای )?(کارآموزی|سربازی|مصاحبه|استخدام)(?: (?:بره|برود|بشه|شود|بده|بدهد))?[.!]?$/u
const toOffice =
  /^(.+?) به ((?:اداره|شرکت|بانک|باشگاه|دانشگاه|بیمارستان|سازمان|مدرسه|سفارت|دفتر|شهرداری|کارخ[او]نه|کارخانه|کارگاه|مغازه)[^،]*)$/u

/** «معرفی‌نامه برای …», of whom something is told, or who is sent somewhere. */
function introductionIn(text: string): Form | undefined {
  const [, kind, named = '', praise = ''] = introduced.exec(text) ?? []
  // «… به بانک برای دریافت وام»
  const [, about = named, office] = toOffice.exec(named.replace(/^(.+?)( به .+?)( (?:برای|جهت) .+)$/u, '$1$3$2')) ?? []
  const [, person = about, purpose] = /^(.+?) (?:برای|جهت) (.+)$/u.exec(about) ?? []
  const intended = aim.exec(praise)?.[1]
  const isClear = praise ? intended !== undefined || isSaid(praise) : purpose !== undefined || office !== undefined
  if (!kind || !isClear || isSaid(named) || / (?:به|از|در) /.test(person)) return undefined
  const one = nounAsWritten(person)
  const reason = purpose ? nounAsWritten(purpose) : intended
  return {
    reader: office,
    subject: `معرفی ${one}`,
    core: [
      `بدین‌وسیله ${one} را ${reason ? `برای ${reason} ` : ''}معرفی می‌کنم.`,
      ...(praise && !intended ? [sentences(praise, 'formal')] : []),
    ],
    more:
      reason || kind === 'معرفی'
        ? 'خواهشمندم همکاری لازم را با ایشان داشته باشید.'
        : 'ایشان را برای همکاری توصیه می‌کنم.',
    mood: 'request',
  }
}

export function paperIn(request: string): Form | undefined {
  const text = withoutText(request).replace(/^(?:برای |جهت )?معرفی (?!خود)(?=\S+م |آقای |خانم )/u, 'معرفی‌نامه برای ')
  return certificateIn(text) ?? introductionIn(text)
}
