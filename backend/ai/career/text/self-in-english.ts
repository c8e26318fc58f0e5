import { numberNames } from '#backend/ai/hub/guard/number-names.ts'
import { pluralOf } from '#backend/ai/voice/translator/grammar/english-endings.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { toEnglish } from './english-lines.ts'
import { inWriting } from './in-writing.ts'
import { roleInEnglish, tradeInEnglish } from './roles-in-english.ts'
import { nameTable, skillInEnglish, studyInEnglish } from './skills-in-english.ts'
import { landTable, letters } from './work-dictionary.ts'
import { doingInEnglish, workInEnglish } from './work-in-english.ts'
import { joined } from './work-manners.ts'
import { thingsAt } from './work-objects.ts'

const traits = nameTable(`
منظم=organised|دقیق=precise|با دقت=precise|صبور=patient|باحوصله=patient|با حوصله=patient|مهربان=kind|خوش‌برخورد=friendly|خوش برخورد=friendly|خوش‌اخلاق=friendly|خوش اخلاق=friendly|خوش‌رو=friendly|خوشرو=friendly|مسئولیت‌پذیر=responsible|مسئولیت پذیر=responsible|با مسئولیت=responsible
وقت‌شناس=punctual|وقت شناس=punctual|سخت‌کوش=hard-working|سختکوش=hard-working|پرتلاش=hard-working|پرکار=hard-working|زحمتکش=hard-working|پرانرژی=energetic|پرانگیزه=motivated|با انگیزه=motivated|خلاق=creative|باسلیقه=tasteful|خوش‌قول=reliable|خوش قول=reliable|قابل اعتماد=trustworthy|امانت‌دار=trustworthy|امانتدار=trustworthy|امین=trustworthy|رازدار=discreet
صادق=honest|درستکار=honest|هوشیار=alert|مودب=polite|مؤدب=polite|پیگیر=persistent|جدی=serious|سریع=quick|فرز=quick|تمیز=neat|اجتماعی=sociable|منضبط=disciplined|با انضباط=disciplined|متعهد=committed|باتجربه=experienced|با تجربه=experienced|دلسوز=caring|آرام=calm|خونسرد=calm|انعطاف‌پذیر=flexible|علاقه‌مند به یادگیری=eager to learn
`)

/** «صبرم زیاده»: what people say of themselves in a sentence of its own. */
const sayings: [RegExp, string][] = [
  [/^صبر(?:م| من)? (?:خیلی )?(?:زیاد|بالا) است$|^صبر و حوصله (?:زیادی )?دارم$/, 'Patient with people.'],
  [/^دقت(?:م| من)? (?:.+ )?(?:زیاد|بالا|خوب) است$/, 'Pay close attention to detail.'],
  [/^سرعت عمل(?:م| من)? (?:خوب|بالا|زیاد) است$/, 'Work quickly.'],
  [/^روابط عمومی(?:‌?ام|م)? (?:خوب|بالا|قوی) است$|^روابط عمومی (?:خوبی|بالایی) دارم$/, 'Good people skills.'],
  [
    /^(?:برخوردم )?با (?:مشتری|مشتری‌ها|مشتریان|ارباب رجوع)(?: هم)?(?: برخوردم)? (?:خوب است|خوب (?:برخورد|تا) می‌کنم|خوب کنار می‌آیم)$/,
    'Good with customers.',
  ],
  [
    /^(?:برخوردم )?با (?:مردم|همه|بیمار‌?(?:ها|ان|ا)?)(?: هم)?(?: برخوردم)? (?:خوب است|خوب برخورد می‌کنم|خوب کنار می‌آیم)$/,
    'Good with people.',
  ],
  [/^با (?:بچه‌ها|کودکان)(?: هم)? (?:خوب|راحت) (?:کنار می‌آیم|ارتباط می‌گیرم)$/, 'Good with children.'],
  [/^(?:هیچ‌وقت |تا حالا |تاکنون )?کسری (?:صندوق )?نداشتم(?: تا حالا)?$/, 'Never had a cash shortage.'],
  [/^عاشق (?:کتاب|مطالعه)(?:م| هستم)?$/, 'Love books.'],
  [/^عاشق یادگیری(?: هستم)?$/, 'Eager to learn.'],
  [/^کارم (?:خیلی )?تمیز است$|^کار تمیز (?:تحویل )?می‌دهم$/, 'Work neatly.'],
  [/^(?:هیچ )?سابقه کیفری ندارم$|^بدون سابقه کیفری$/, 'No criminal record.'],
  [/^(?:یک|هیچ) تصادف هم نداشتم$|^(?:تا حالا |تاکنون )?تصادف نداشتم$/, 'No accidents.'],
  [/^عاشق کارم(?: هستم)?$|^کارم را دوست دارم$/, 'Passionate about the job.'],
  [/^عاشق (?:کار با )?(?:بچه‌ها|کودکان)(?: هستم)?$|^بچه‌ها را (?:خیلی )?دوست دارم$/, 'Love working with children.'],
  [/^(?:شیفت|کار) شب هم (?:می‌توانم|قبول می‌کنم|می‌ایستم|می‌مانم)$/, 'Available for night shifts.'],
  [/^با کامپیوتر (?:خوب )?کار می‌کنم$/, 'Good computer skills.'],
  [/^آشنا(?:یی)? (?:به|با) کامپیوتر(?: هستم)?$/, 'Computer literate.'],
  [/^(?:زود|سریع) یاد می‌گیرم$|^یادگیری(?:‌?ام)? سریع است$/, 'Quick learner.'],
  [/^(?:عادت به کار در شیفت شب|توان کار در شیفت شب) دارم$/, 'Used to working night shifts.'],
  [/^مشتری(?:‌های)? ثابت (?:زیاد(?:ی)? )?دارم$/, 'Many regular customers.'],
  [/^(?:برخوردم )?با (?:مسافر|مهمان|مراجعین?)(?:‌?ها|ان)?(?: برخوردم)? خوب است$/, 'Good with people.'],
  [/^کار با (?:بچه‌ها|کودکان) را (?:خیلی )?دوست دارم$/, 'Love working with children.'],
  [/^(?:به )?کار (?:تیمی|گروهی) (?:علاقه دارم|را دوست دارم)$/, 'Enjoy teamwork.'],
  [/^آماده (?:کار|همکاری) (?:به صورت )?تمام‌?وقت(?: هستم)?$/, 'Available full time.'],
  [/^آماده (?:کار|همکاری) (?:به صورت )?پاره‌?وقت(?: هستم)?$/, 'Available part time.'],
  [/^(?:در|توی?) (?:خانه|منزل)(?: خودم)? (?:کار می‌کنم|سفارش می‌گیرم)$/, 'Work from home.'],
  [/^(?:با )?(?:بچه‌ها|کودکان) (?:خیلی )?خوب(?:م| هستم)$|^با (?:بچه‌ها|کودکان) خیلی خوب هستم$/, 'Good with children.'],
  [/^به کارم (?:خیلی )?(?:دقت|اهمیت) (?:زیادی )?(?:دارم|می‌دهم)$|^در کارم دقیق هستم$/, 'Pay close attention to detail.'],
  [/^عاشق (?:یاد گرفتن|آموختن)(?:م| هستم)?$/, 'Eager to learn.'],
  [/^دستم پاک است$|^دست‌پاک هستم$/, 'Trustworthy.'],
  [/^(?:همیشه )?(?:سر وقت|به‌موقع|به موقع) (?:می‌آیم|حاضر می‌شوم|سر کار هستم|تحویل می‌دهم)$/, 'Always on time.'],
  [
    /^(?:تازه )?(?:سربازی(?:‌?ام|م)?|خدمتم?) (?:را )?(?:تازه )?(?:تمام (?:شده|شد|کردم|کرده‌ام)|رفته‌ام)(?: است)?$/,
    'Military service completed.',
  ],
  [/^(?:پایان خدمت|کارت پایان خدمت) دارم$/, 'Military service completed.'],
  [/^(?:به )?دنبال (?:کار|شغل)(?: هستم| می‌گردم)?$|^جویای (?:کار|شغل) هستم$/, 'Looking for work.'],
  [/^(?:به )?دنبال (?:کار|شغل) (?:نیمه|پاره)‌?وقت(?: هستم| می‌گردم)?$/, 'Looking for part-time work.'],
  [/^(?:به )?دنبال (?:کار|شغل) تمام‌?وقت(?: هستم| می‌گردم)?$/, 'Looking for full-time work.'],
  [/^(?:به )?دنبال (?:کار|پروژه) دورکار(?:ی)?(?: هستم| می‌گردم)?$/, 'Looking for remote work.'],
  [/^از (?:کار )?سخت نمی‌ترسم$|^از کار (?:زیاد|سخت) (?:نمی‌ترسم|خسته نمی‌شوم)$/, 'Not afraid of hard work.'],
  [/^(?:به )?سلامت کامل(?: جسمی)? دارم$|^سالم هستم$/, 'In good health.'],
  [/^(?:ماشین|خودرو|وسیله نقلیه) (?:هم )?دارم$/, 'Own a car.'],
  [/^موتور(?:سیکلت)? (?:هم )?دارم$/, 'Own a motorcycle.'],
  [/^زیر فشار(?: کار)? (?:خوب|راحت) کار می‌کنم$/, 'Work well under pressure.'],
  [/^(?:همه|تمام) (?:خیابان‌های|کوچه‌های|مسیرهای) (?:شهر|تهران) را (?:بلدم|می‌شناسم)$/, 'Know the city’s streets well.'],
]

/** «تخصصم رنگ و مش است», «پروانه کسب دارم»: sentences whose one part is of the user's own choice. */
const frames: [RegExp, (said: string) => string | undefined][] = [
  [/^(?:با )?(?:تخصصم?|متخصص)(?: در| من)? (.+?)(?: است| دارم| هستم)?$/, (what) => about(what, 'Specialising in')],
  [/^(?:بیشتر )?(?:روی|در زمینه) (.+) کار می‌کنم$/, (what) => about(what, 'Focus on')],
  [/^به (.+) (?:خیلی )?علاقه‌? ?(?:مند هستم|دارم)$/, (what) => about(what, 'Interested in')],
  [/^(?:عاشق|علاقه‌مند به) (.+?)(?: هستم|‌ام|م)?$/, (what) => about(what, 'Passionate about')],
  [
    /^(?:به )?(?:دنبال|جویای) (?:کار|شغل)(?: به عنوان| در)? (.+?)(?: هستم| می‌گردم)?$/,
    (what) => {
      // «کار نگهبانی»
      const role = roleInEnglish(what) ?? roleInEnglish(what.replace(/ی$/, ''))
      return role ? `Looking for work as ${withArticle(role)}.` : about(what, 'Looking for work in')
    },
  ],
  [/^(?:فارغ‌?التحصیل|دانش‌آموخته) (?:رشته )?(.+?)(?: هستم)?$/, (what) => say(studyInEnglish(what), '* graduate.')],
  [/^((?:پروانه|گواهی|گواهینامه|کارت|مدرک) .+) دارم$/, (what) => say(toEnglish(what), 'Certificates: *.')],
  [/^تیم ([\d۰-۹]+) ?‌?نفره (?:هم )?(?:دارم|داشتم)$/, (count) => say(latinDigits(count), 'Led a team of *.')],
  [/^(?![1۱] )([\d۰-۹]+) (?:نفر )?کارگر (?:هم )?دارم$/, (count) => say(latinDigits(count), 'In charge of * workers.')],
  [
    /^(?![1۱] )([\d۰-۹]+) (?:نفر )?(?:کارمند|نیرو|پرسنل) (?:هم )?دارم$/,
    (count) => say(latinDigits(count), 'In charge of * employees.'),
  ],
  [/^سابقه کار (?:در|با) (.+?)(?: (?:هم )?دارم)?$/, (what) => about(what, 'Work experience in')],
]
const say = (english: string | undefined, pattern: string) => english && pattern.replace('*', english)
const about = (what: string, before: string) => {
  const land = landTable.get(letters(what)) ?? fieldInEnglish(what) ?? doingOf(what)?.replace(/^in /, '')
  return say(land, `${before} *.`)
}

const number = '(?:[\\d۰-۹]+|[\\p{L}]+(?: و (?!نیم)[\\p{L}]+)?)'
const experience = '(?:سابقهٔ?|تجربهٔ?|سابقه‌ی|تجربه‌ی)(?: (?:کاری?|مفید))?'
const yearsOf = (count: string) =>
  count.split(' و ').reduce((sum, part) => sum + (numberNames.get(part) ?? Number(latinDigits(part))), 0)

/** «بخش مراقبت‌های ویژه», «پروژه‌های مسکونی» */
function fieldInEnglish(field: string): string | undefined {
  const bare = field.replace(/^(?:زمینه|حوزه|صنعت|کار|بخش|امور)(?:ٔ|‌ی)? /, '')
  const skill = skillInEnglish(field) ?? skillInEnglish(bare)
  if (skill) return inSentence(skill)
  // «در هتل‌ها تاسیسات»
  if (/ها (?!و )\S/.test(bare)) return undefined
  const words = bare.split(' ')
  const things = thingsAt(words, 0, (kind) => kind !== 'place')
  return things.at(-1)?.next === words.length
    ? joined(
        things.map(({ text }) => (/ها/.test(bare) ? text.replace(/^the (.+)$/, (_, one) => pluralOf(one)) : text)),
      ).replace(/^the (?!emergency|operating|port$)(?=(.))/, (_, first) => (/[aeiou]/.test(first) ? 'an ' : 'a '))
    : undefined
}

/** «مسئول دفتر منظم و رازدار» */
function whoIs(text: string): [role: string, traits: string[]] | undefined {
  const role = roleInEnglish(text)
  if (role) return [role, []]
  const words = text.split(' ')
  for (let length = words.length - 1; length > 0; length -= 1) {
    const trade = roleInEnglish(words.slice(0, length).join(' '))
    const own = words.slice(length).join(' ').split(' و ').map(traits)
    if (trade && own.every(Boolean)) return [trade, own as string[]]
  }
  return undefined
}

/** "CNC operator" */
const inSentence = (name: string) =>
  name.replace(
    /\b(?!Iran|Persian|English|Arabic|Turkish|Chinese|Western|Excel|Python|Java|Instagram)[A-Z](?=[a-z]+(?: |$))/g,
    (first) => first.toLowerCase(),
  )
const withArticle = (role: string) => `${/^[AEIOU]/.test(role) ? 'an' : 'a'} ${inSentence(role)}`

/** "installing pipes", "in welding" */
const doingOf = (clause: string) => doingInEnglish(clause)?.replace(/^(?:doing|providing) /, 'in ')

interface Said {
  /** "7 years of experience in intensive care" */
  years?: string
  skills?: string[]
  traits?: string[]
  sentence?: string
  /** There is more in it that can't be said. */
  isPart?: boolean
}

function clauseInEnglish(told: string, saySkill: (skill: string) => string | undefined): Said | undefined {
  const clause = told.replace(/^(?:(?:با|هم|من|اکنون|الان|حدود) )+(?=.*سال)/, '').replace(/(?<=سال) هم /, ' ')
  const saying = sayings.find(([pattern]) => pattern.test(clause))?.[1]
  if (saying) return { sentence: saying }
  const framed = frames.flatMap(([pattern, words]) => words(pattern.exec(clause)?.[1] ?? '') || [])[0]
  if (framed) return { sentence: framed }
  const [, before = '', count = '', behind = ''] =
    new RegExp(`^(.*?)(?:(?: هستم)?(?: و| با) )?(?<![\\p{L}])(${number}) سال(?: است که| است|ه)?(?: |$)(.*)$`, 'u').exec(
      clause,
    ) ?? []
  const years = yearsOf(count)
  if (years > 0) {
    const [role = '', are = []] = whoIs(before.trim().replace(/^من /, '')) ?? []
    if (before.trim() && !role) return undefined
    if (are.length > 0) return { ...clauseInEnglish(clause.slice(before.length), saySkill), traits: are }
    const all = `${years} year${years > 1 ? 's' : ''} of experience`
    // «۵ ساله» of a trade, but «۲۹ ساله» is somebody's age.
    if (!before && (behind ? /^(?:در|توی?) این (?:کار|حرفه|شغل|صنف|رشته|زمینه)(?:م| هستم)$/.test(behind) : years < 18))
      return { years: all }
    const [, where] =
      new RegExp(`^${experience}(?: (?:در|با|به عنوان))?(?: (.+?))??(?: (?:دارم|داشتم))?$`, 'u').exec(behind) ?? []
    if (new RegExp(`^${experience}(?: |$)`, 'u').test(behind)) {
      if (!where) return { years: all }
      if (where === 'بدون تصادف') return { years: `${all} without an accident` }
      const skill = skillInEnglish(where)
      const doing = skill
        ? `in ${inSentence(skill)}`
        : (doingOf(where) ?? (fieldInEnglish(where) && `in ${fieldInEnglish(where)}`))
      return doing ? { years: `${all} ${doing}` } : { years: all, isPart: true }
    }
    const [, asRole = ''] = /^(?:به عنوان )?(.+?) (?:هستم|بودم|بوده‌ام|کار (?:می‌)?کر?د?ن?م)$/.exec(behind) ?? []
    const own = asRole && (roleInEnglish(asRole) ?? tradeInEnglish(asRole))
    if (own && own !== 'Homemaker') return { years: `${all} as ${withArticle(own)}` }
    const [, field = ''] =
      /^(?:در|توی?) (.+?) (?:(?:کار|فعالیت) (?:می‌کنم|کردم|کرده‌ام|داشته‌ام|داشتم)|هستم|بودم)$/.exec(behind) ?? []
    const plain = field && fieldInEnglish(field)
    if (plain) return { years: `${all} in ${plain}` }
    const doing = field ? undefined : doingOf(behind)
    return doing ? { years: `${all} ${doing}` } : field ? { years: all, isPart: true } : undefined
  }
  const [, list = ''] =
    /^(?:من )?(?:کاملاً )?(?:(?:مسلط|تسلط|آشنا|آشنایی) (?:به|با|بر) )(.+?)(?: هستم| دارم)?$/.exec(clause) ??
    /^(?:به |با )?(.+?) (?:هم )?(?:(?:کاملاً )?(?:مسلط|آشنا|وارد)(?:م| هستم)?|بلدم|بلد هستم|می‌دانم)$/.exec(clause) ??
    []
  if (list) {
    const skills = list.split(/ و |، /).map((skill) => saySkill(skill.replace(/ (?:را|رو|هم)$/, '')))
    return skills.every(Boolean) ? { skills: skills as string[] } : undefined
  }
  const own = clause.replace(/^(?:من |آدم |فردی? |خیلی |بسیار )+/, '').replace(/(?: و پذیرا)? هستم$/, '')
  const qualities = own.split(' و ').map((word) => traits(word) ?? traits(word.replace(/[یم]$/, '')))
  if (qualities.every(Boolean)) return { traits: qualities as string[] }
  // The title above says it.
  const role = own.replace(/ بودم$/, '')
  if (roleInEnglish(role) ?? (/م$/.test(clause) && tradeInEnglish(role))) return {}
  const doing = /م$/.test(clause) ? doingInEnglish(clause) : undefined
  // "selling 50 policies every month" is no field of experience.
  return doing
    ? { sentence: /\d/.test(doing) ? `${workInEnglish(clause, true)}.` : `Experienced in ${doing}.` }
    : undefined
}

const sentence = (text: string) => `${text.charAt(0).toUpperCase()}${text.slice(1)}.`

/** What somebody says of themselves, clause by clause; what of it can't be said is left out and named. */
export function selfInEnglish(
  summary: string,
  saySkill: (skill: string) => string | undefined,
): { years?: string; others: string; left: string[] } {
  const clauses = inWriting(summary)
    .replace(/ٔ/g, '')
    .split(
      /[.،؛!]\s*|(?<=(?:می‌[\p{L}]+|هست|دار|بود|بلد|کرد|داشت|مسلط|منظم|گرفت|داد|شد|‌ا)م|است) و |(?<=هستم) (?=با )| و (?=(?:آشنا|مسلط|جویای|علاقه‌مند|دنبال) )| (?=با تخصص )/u,
    )
    .map((clause) => clause.trim())
    .filter(Boolean)
  const said = clauses.map((clause) => clauseInEnglish(clause, saySkill))
  const all = <Key extends 'skills' | 'traits'>(key: Key) => [...new Set(said.flatMap((each) => each?.[key] ?? []))]
  const [skills, qualities] = [all('skills'), all('traits')]
  return {
    years: said.find((each) => each?.years)?.years,
    others: [
      skills.length > 0 && `Skilled in ${joined(skills)}.`,
      // Alone it would be somebody who is ill.
      qualities.length > 0 && sentence(joined(qualities).replace(/^patient$/, 'patient with people')),
      ...said.map((each) => each?.sentence),
    ]
      .filter(Boolean)
      .join(' '),
    left: clauses.filter((_, at) => !said[at] || said[at].isPart),
  }
}
