import { isPersianInLatin } from '#backend/ai/hub/words/latin-persian.ts'
import type { Brief } from './brief.ts'
import { filmOf } from './film.ts'
import { noteMark, readFilmRequest } from './film-request.ts'
import { composeScript, secondsFor } from './script.ts'
import { whyUnwritable, workOfOthers } from './unwritable.ts'

const scriptAlready = 'صحنه‌ها را خودتان نوشته‌اید و همین‌طور هم آمادهٔ فیلم‌برداری است؛ چیزی نداریم که اضافه کنیم.'

/** Wished for by many, and nothing that rules could do. */
const unmet =
  /(?<!\p{L})(?:طنز|خنده[ ‌]?دار|بامزه|(?<!شب )شعر|جوک|احساسی|عاشقانه|انگیزشی|ترسناک|گریه[ ‌]?دار(?! ن)|دیالوگ|مصاحبه|سؤال(?:ات|‌های) مصاحبه)(?!\p{L})/u

const free = 'برای این فیلم‌نامه اعتباری کم نشد.'

/** Why there is no film yet, with all of it that stands already. */
export function whyNoScript(brief: Brief, duration = 30): string | undefined {
  const { request, language } = brief
  if (language !== 'fa' || !/\p{Script=Arabic}/u.test(request) || isPersianInLatin(request)) return whyUnwritable(brief)
  if (/(?<!\p{L})صحنهٔ? ?(?:اول|یک|[1۱]) ?[:：]/u.test(request)) return scriptAlready
  const work = workOfOthers(request.trim())
  if (work) return work
  const { said, notes, open, unclear, isWish } = filmOf(brief, duration)
  if (isWish) return
  const [wish] = unmet.exec(request) ?? []
  const { seconds } = readFilmRequest(request)
  const wished = [...notes, ...(seconds ? [`${seconds.toLocaleString('fa')} ثانیه`] : [])]
  const told = (open && !unclear && !wish ? open : said).filter((line) => !unmet.test(line))
  // Sent again, it must say all of it once more, and none of it to a viewer.
  const draft = told.length > 0 ? [...told, ...wished.map((note) => noteMark + note)].join('\n') : ''
  if (wish)
    return `«${wish}» از ما برنمی‌آید؛ فیلم‌نامه از حرف‌های خودتان ساخته می‌شود. ${free}${draft && !unclear ? ` تا اینجا این را داریم:\n\n${draft}` : ''}`
  if (unclear)
    return `نمی‌دانیم «${unclear}» در فیلم گفته می‌شود یا فقط خواستهٔ شما از ماست. ${free}${draft ? ` بقیه‌اش این است؛ کاملش کنید و همین را دوباره بفرستید:\n\n${draft}` : ' فقط چیزی را بنویسید که در فیلم گفته می‌شود.'}`
  if (open) return `${free} جاهای … را پر کنید و همین را دوباره بفرستید تا صحنه‌به‌صحنه نوشته شود:\n\n${draft}`
  const needed = secondsFor(composeScript(brief, 'auto', duration).scenes)
  if (needed > duration * 1.1)
    return `گفتن این‌ها حدود ${needed.toLocaleString('fa')} ثانیه طول می‌کشد، نه ${duration.toLocaleString('fa')} ثانیه. ${free} مدت را بیشتر کنید یا چند خط را بردارید:\n\n${draft}`
}
