import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { languageOf } from '../career-facts.ts'
import { isCraftsman } from './crafts.ts'
import { roleIn } from './read-parts.ts'
import { findRoles } from './vocabulary.ts'

const englishRole =
  /\b(?:manager|engineer|developer|designer|analyst|specialist|officer|assistant|technician|nurse|teacher|tutor|accountant|supervisor|coordinator|consultant|executive|director|head|lead|leader|intern|trainee|representative|rep|clerk|associate(?! degree)|administrator|architect|scientist|editor|writer|translator|chef|commis|cook|waiter|waitress|driver|operator|expert|owner|marketer|receptionist|secretary|auditor|lecturer|instructor|researcher|lawyer|pharmacist|dentist|physician|doctor|surgeon|midwife|therapist|agent|advisor|adviser|planner|buyer|founder|co-founder|c[etfo]o|freelancer|volunteer|professor|barista|photographer|producer|tester|programmer|strategist|partner|mechanic|electrician|welder|foreman|inspector|controller|cashier|seller|salesperson|salesman|worker|guard|guide|master|sommelier|stylist|internship|broker|dealer|trader|hostess|artist|generalist|crew|staff|attendant|steward|stewardess|pilot|chauffeur|paralegal|superintendent|confectioner|captain|sailor|farmer|plumber|painter|tailor|hairdresser|barber|baker|butcher|gardener|cleaner|housekeeper|porter|coach|trainer|surveyor|draftsman|animator|illustrator|copywriter|reporter|presenter|actor|musician|singer|librarian|retoucher|interpreter|installer|fitter|seamstress|carpenter|jeweller|decorator|beautician|lifeguard|referee|shepherd|miner|driller|roofer|tiler|plasterer|bricklayer|valuer|estimator|picker|janitor|caretaker|babysitter|nanny|carer|caregiver|blogger|subtitler|proofreader|solicitor|attorney|judge|banker|teller|underwriter|treasurer|bookkeeper|paramedic|vet|registrar|fellow|storekeeper|keeper|counsell?or|planner|paramedic|firefighter|mentor|apprentice|helper|labou?rer|packer|merchandiser|dispatcher|president|principal|moderator|creator|(?!check|wish|play|short)\w{3,}ist|\w{3,}(?:ologist|grapher|ician|nomist|tionist|titian))\b/i

const otherRoles =
  /^(?:سردبیر|ناجی|هم‌?بنیان‌?گذار|بنیان‌?گذار|مؤسس|موسس|مالک|صاحب|عضو هی[ئأا]ت|قائم‌?مقام|جانشین|مسوول|کمک|آموزگار|مامای?|هنرآموز|داور|کاردان|کارورز|نیروی|پاسخگوی|اسکرام مستر|تسهیلگر|مدیرکل|سرمربی|سرپرستار|سرتیم|\S*درمانگر|راهنمای|کارآموزی|دوزنده|سازنده|\S+ ?‌?کننده|(?:\S+ )?(?:دیزاینر|دولوپر|ادیتور|مارکتر|پلنر)|استاد|دکتر|تستر|اپیلاتور|نگهدارنده|اکانت منیجر|کپی‌?رایتر|تحصیلدار|طرح نیروی انسانی)(?![\p{L}‌])/u

/** Says what somebody is at work, and not for whom. */
export const namesRole = (text: string): boolean =>
  languageOf(text) === 'en'
    ? englishRole.test(text) && !/\b(?:Inc|Ltd|LLC|Co)\b/.test(text)
    : beginsWithRole(text) || isCraftsman(text.split(' ')[0]!)

/** Begins with what a list calls a trade; «یزدباف» only looks like one. */
export function beginsWithRole(text: string): boolean {
  // «سرویراستار»
  const chief = text.startsWith('سر') ? roleIn(text.slice(2)) : undefined
  if (chief && text.startsWith(`سر${chief}`)) return true
  return findRoles(text)[0]?.index === 0 || otherRoles.test(text)
}

/** «سیستم شخصی: بله», «… ، ۱۲ دوره», «شماره همراه», «آمادگی همکاری پاره‌وقت» */
const isAnswer =
  /^(?:آماده|آمادگی|امکان) (?:به )?(?:همکاری|کار|سفر|مأموریت|ماموریت|شروع|جابه‌?جایی)|^(?:بله|خیر|دارم|ندارم|دارد|ندارد|yes|no|none)$|^[\d۰-۹]+ (?:دوره|بار|نفر|مورد|ساعت)$|^(?:شماره \S+|تلفن(?: \S+)?|موبایل|ایمیل|آدرس|phone|e-?mail|mobile|address)$/i

/** Nothing sticks to it that belongs elsewhere: a date, an address, what its line was parted with. */
export const isClean = (text: string): boolean =>
  !isAnswer.test(text) &&
  !/\(\s*[،,]|^(?:اکنون|الان|حالا) /.test(text) &&
  !/[:;؛[\]?؟!]|\.\.|\/$|[\d۰-۹]{4}[/–-]|[\d۰-۹]{2} ?(?:تا|الی|to|–|-) ?[\d۰-۹]{2}|(?:https?|www|\.(?:com|net|ir|org))\b|^(?:issued|credential|from|to) /i.test(
    text,
  ) &&
  !/[()]/.test(text.replace(/\([^()]+\)/g, ''))

/** "Senior Electrician", but not "Supervise a crew of 6" */
export const endsAsRole = (text: string): boolean =>
  namesRole(text) && (languageOf(text) === 'fa' || namesRole(text.split(' ').at(-1)!))

/** Could be the name of an employer: no sentence, no date and no list. */
export const isName = (text: string): boolean =>
  text.split(' ').length <= 8 &&
  isClean(text.replace(/!(?= |$)/, '')) &&
  !/(?:^| )(?:را|که|برای|چون|با|از|یا)(?: |$)/.test(text) &&
  !text.split(' ').some((word) => /م$/.test(word) && isVerb(word))

/** Somebody speaks of themselves. */
export const isTold = (line: string): boolean =>
  languageOf(line) === 'fa'
    ? line.split(/[\s،.]+/).some((word) => /م$/.test(word) && isVerb(word))
    : /\b(?:I [a-z]|my\b)/.test(line)

/** «project manager» as a title */
export const inCapitals = (title: string): string =>
  title.replace(/(?<![\w'’-])[a-z](?=[a-z]{2})/g, (first) => first.toUpperCase())
