import { isDeepStrictEqual } from 'node:util'
import { z } from 'zod'
import { type AiTool, aiTool } from '#backend/ai/hub/ai-tool.ts'
import { failedRun } from '#backend/ai/hub/failed-run.ts'
import { keysOf, labelOf } from '#backend/ai/hub/options.ts'
import { isPersianInLatin, persianLettersWanted } from '#backend/ai/hub/words/latin-persian.ts'
import { ClientFault, fail, type Json, refuse } from '#backend/core/answers.ts'
import type { Owner } from '#backend/core/owner.ts'
import type { RunPlan } from '#backend/core/runs.ts'
import type { Backend } from '#backend/parts.ts'
import { languageOf } from './career-facts.ts'
import type { CareerImports } from './career-imports.ts'
import {
  actions,
  customerActions,
  definitionOf,
  guestRuns,
  languages,
  maxTextChars,
  polishStyles,
} from './career-options.ts'
import type { JobPostings } from './job-postings.ts'
import { actionLabels, changedContent, costs, leftSpoken, thisMonth } from './resume-actions.ts'
import { isBlank, type ResumeContent } from './resume-content.ts'
import { type GuardNote, type Resume, type Resumes, untranslated } from './resumes.ts'
import { jobLine } from './story/job-line.ts'
import { achievementQuestions, reviewOf } from './text/checks.ts'
import { missedWork } from './text/missed-work.ts'
import { gapJson, skillGap, targetedContent, titleFor } from './text/posting.ts'
import { hasSureEntries, readCareer } from './text/read-resume.ts'
import { isSpoken } from './text/styles.ts'
import { contentIn, hasLostWork, isHalfSaid, translateContent } from './text/translate.ts'
import { adviceFor } from './text/wish-advice.ts'
import { asksForWording } from './text/wishes.ts'

const input = {
  action: keysOf(actions),
  resume_id: z.string().optional(),
  text: z.string().optional(),
  document_id: z.string().optional(),
  section: z.enum(['summary', 'experience', 'projects', 'skills']).optional(),
  ref: z.string().optional(),
  style: keysOf(polishStyles).optional(),
  instruction: z.string().max(300).optional(),
  target_language: keysOf(languages).optional(),
  job_description_id: z.string().optional(),
}

type Input = z.output<z.ZodObject<typeof input>>

interface Stores {
  imports: CareerImports
  postings: JobPostings
  resumes: Resumes
}

/** Reads careers, and writes resumes from nothing but what their owners have said. */
export function resumeTool({ clock, uploads }: Backend, { imports, postings, resumes }: Stores): AiTool {
  const parse = (owner: Owner, { text, document_id }: Input): RunPlan => {
    if (document_id && !owner.customer) fail('AUTH_REQUIRED', 401, 'برای واردکردن فایل رزومه وارد حساب خود شوید.')
    const source = document_id ? uploads.readDocument(owner, document_id).text : (text?.trim() ?? '')
    if (source === '') throw new ClientFault('there is nothing to read')
    if (!document_id && [...source].length > maxTextChars(!owner.customer)) refuse('text', 'متن از حد مجاز بلندتر است.')
    return {
      stages: [
        { key: 'reading', label: 'در حال خواندن متن', seconds: 2 },
        { key: 'sorting', label: 'در حال جدا کردن سوابق و مهارت‌ها', seconds: 1 },
      ],
      credits: costs.parse,
      finish: () => {
        const facts = readCareer(source)
        const missed = document_id ? undefined : missedWork(facts)
        const isSure = hasSureEntries(facts)
        // A story can be told again, a file can't: what waits of it may still be ticked.
        if (!isSure && (!document_id || facts.about.length === 0))
          return { output: nothingRead(source), result: { action: 'parse' }, credits: 0 }
        // The page marks the sentence that would be missed most.
        for (const fact of facts.about) if (fact.name === missed) fact.uncertain = ['name']
        const { id } = imports.add(owner, document_id ? 'document' : 'text', facts)
        // Nobody pays for what they have to sort by hand: the rest of their story waits in the review.
        const isWhole = isSure && missed === undefined
        return { output: '', result: { action: 'parse', import: { id } }, ...(!isWhole && { credits: 0 }) }
      },
    }
  }

  /** Works on the resume as it stands when the work is done: it may have been edited on another device meanwhile. */
  const workOn = (owner: Owner, request: Input, work: (resume: Resume) => ReturnType<RunPlan['finish']>): RunPlan => {
    const { id } = resumes.findReady(owner, request.resume_id ?? '')
    return {
      stages: [
        { key: 'reading', label: 'در حال خواندن رزومه', seconds: 1 },
        { key: 'writing', label: stageLabels[request.action] ?? 'در حال نوشتن متن', seconds: 2 },
      ],
      credits: costs[request.action],
      finish: () => {
        const resume = resumes.get(owner, id)
        return resume ? work(resume) : failedRun('این رزومه در این فاصله حذف شده است.')
      },
    }
  }

  const resultOf = (action: string, resume: Resume, guard: readonly GuardNote[] = [], more: Json = {}) => ({
    output: '',
    result: { action, resume: resumes.json(resume), guard, ...more },
  })

  const change = (owner: Owner, request: Input) =>
    workOn(owner, request, (resume) => {
      const { language, versions } = resume
      const content = changedContent(versions.content.content, request, { language, month: thisMonth(clock) })
      if (!content) return failedRun(adviceFor(request.instruction ?? ''))
      if (isDeepStrictEqual(content, versions.content.content)) return failedRun(whyUnchanged(content, request))
      const isRespaced = lettersOf(content) === lettersOf(versions.content.content)
      const [spoken] = leftSpoken(content, request)
      resumes.write(resume, content, actionLabels[request.action]!)
      const result = resultOf(request.action, resume)
      // Nobody pays for new spaces, or for half of what they asked.
      if (!spoken) return isRespaced ? { ...result, credits: 0 } : result
      return {
        ...result,
        output: `«${shortened(spoken)}» را نتوانستیم بازنویسی کنیم، بقیه را چرا. ${byHand}`,
        credits: 0,
      }
    })

  const translate = (owner: Owner, request: Input) => {
    const language = request.target_language as Resume['language'] | undefined
    if (!language) throw new ClientFault('there is no language to translate into')
    resumes.refuseTooMany(owner)
    return workOn(owner, request, (resume) => {
      const draft = resume.versions.content
      const month = thisMonth(clock)
      // Where the profile speaks that language itself, nothing needs to be translated back.
      const own = contentIn(language, resume.madeFrom, month)
      const speaksIt = language === 'fa' && languageOf(own.basics.professional_title) === 'fa'
      const { content, left } = speaksIt
        ? { content: changedContent(own, { action: 'write' }, { language, month })!, left: [] }
        : translateContent(draft.content, language, month)
      if (draft.content.basics.display_name && !content.basics.display_name)
        return failedRun(
          'برای رزومهٔ انگلیسی، «نام به انگلیسی» را در «پروفایل شغلی» بنویسید و اینجا «به‌روزرسانی» را بزنید. اعتباری کسر نشد.',
        )
      if (isBlank(content) || (language === 'en' && hasLostWork(content, draft.content)))
        return failedRun(
          `انگلیسیِ این‌ها را نمی‌دانیم: ${left
            .slice(0, 3)
            .map((text) => `«${text}»`)
            .join('، ')}. آن‌ها را در «پروفایل شغلی» به انگلیسی بنویسید. اعتباری کسر نشد.`,
        )
      const other = resumes.add(
        { ...draft, content },
        {
          owner,
          language,
          title: `${resume.title} (${labelOf(languages, language)})`,
          mode: resume.mode,
          madeFrom: resume.madeFrom,
          parentId: resume.parentId ?? resume.id,
          removed: language === 'en' ? untranslated(left) : [],
        },
      )
      const isFree = language === 'en' && isHalfSaid({ content, left })
      const output = [
        left.length > 0 && `این عبارت‌ها ترجمه نشد؛ خودتان ترجمه‌شان کنید: ${left.slice(0, 15).join('، ')}.`,
        language === 'en' && 'املای لاتین نام‌ها را هم نگاه کنید.',
        isFree && 'چون همهٔ کارتان در آن نیست، اعتباری کسر نشد.',
      ]
      const result = { ...resultOf('translate', other, other.removed), output: output.filter(Boolean).join(' ') }
      return isFree ? { ...result, credits: 0 } : result
    })
  }

  const target = (owner: Owner, request: Input) => {
    const posting = postings.find(owner, request.job_description_id ?? '')
    resumes.refuseTooMany(owner)
    return workOn(owner, request, (resume) => {
      const draft = resume.versions.content
      const gap = skillGap(draft.content, posting.text, thisMonth(clock))
      const { company } = posting
      const title = titleFor(draft.content, posting.text, posting.title)
      const isJudged = gap.matched.length + gap.missing.length > 0
      if (!isJudged && !title && gap.unjudged.length === 0)
        return failedRun(
          'در این متن شغل یا خواسته‌ای نشناختیم که رزومه را با آن بسنجیم؛ متن کامل آگهی را بگذارید. اعتباری کسر نشد.',
        )
      const fitted = targetedContent(draft.content, gap, resume.language, thisMonth(clock))
      const isFitted = gap.matched.length > 0 && !isDeepStrictEqual(fitted, draft.content)
      // Nobody pays for another order alone, for reading once more as what they work, or for a page that doesn't say it.
      const isThin = !fitted.basics.professional_title || gap.matched.every(({ name }) => name === gap.role)
      const saysNew = ({ summary, basics }: ResumeContent) => `${basics.professional_title}\n${summary}`
      const isFree = !isFitted || isThin || saysNew(fitted) === saysNew(draft.content)
      const content = isFitted ? fitted : draft.content
      const other = resumes.add(
        { ...draft, content },
        {
          owner,
          language: resume.language,
          title: [resume.title, company ?? title].filter(Boolean).join(' – '),
          mode: 'job_targeted',
          madeFrom: resume.madeFrom,
          parentId: resume.parentId ?? resume.id,
          job: { title, company },
          removed: gap.missing.slice(0, 2).map(({ name }) => ({ text: name, reasons: ['skill'], field: 'skills' })),
        },
      )
      const result = resultOf('target', other, other.removed, { skill_gap: gapJson(gap, { isFitted, isFree }) })
      return isFree ? { ...result, credits: 0 } : result
    })
  }

  return aiTool({
    slug: 'resume_builder',
    name: 'رزومه‌ساز',
    description: 'رزومهٔ حرفه‌ای می‌سازد و آن را برای هر فرصت شغلی تنظیم می‌کند.',
    summary: 'رزومهٔ حرفه‌ای، مناسب هر فرصت شغلی',
    icon: 'resume',
    resultKind: 'career_document',
    guestRuns,
    price: 'خواندن سابقه از متن یا فایل 2 اعتبار، هر تغییر کوچک 1 اعتبار',
    definition: definitionOf,
    input,
    start(request, { owner }) {
      const { action } = request
      if (!owner.customer && customerActions.includes(action)) {
        fail('AUTH_REQUIRED', 401, 'برای این کار وارد حساب خود شوید.')
      }
      if (action === 'parse') return parse(owner, request)
      if (action === 'translate') return translate(owner, request)
      if (action === 'target') return target(owner, request)
      if (action === 'review') {
        return workOn(owner, request, (resume) =>
          resultOf('review', resume, [], {
            quality: reviewOf({ ...resume.versions.content, language: resume.language }),
          }),
        )
      }
      if (action === 'achievement_questions') {
        return workOn(owner, request, (resume) => {
          const item = resume.versions.content.content.experience.find(({ ref }) => ref === request.ref)
          if (!item) return failedRun('این سابقه دیگر در رزومه نیست.')
          return resultOf(action, resume, [], { questions: achievementQuestions(item) })
        })
      }
      return change(owner, request)
    },
  })
}

/** Names what nobody here can say better, and where its user can. */
function whyUnchanged({ summary, experience, projects }: ResumeContent, request: Input): string {
  const { section, ref, action, instruction = '' } = request
  if (action === 'organize_skills' || section === 'skills')
    return 'مهارت‌ها همین حالا مرتب‌اند؛ چیزی عوض نشد و اعتباری کسر نشد.'
  const lines = [
    ...experience.flatMap((item) => (ref && item.ref !== ref ? [] : (item.bullets ?? []))),
    ...projects.flatMap((item) => (ref && item.ref !== ref ? [] : (item.description ?? []))),
  ]
  const text = section === 'summary' ? summary : lines[0] || (section ? '' : summary)
  if (!text) return 'این بخش هنوز متنی ندارد؛ اول چند کلمه در آن بنویسید.'
  if (request.style === 'concise' || /کوتاه|خلاصه|مختصر|shorter/i.test(instruction))
    return 'کوتاه‌تر از این نمی‌شود، مگر آن که چیزی از آن برود. در «اصلاح بخش» بنویسید کدام جمله حذف شود؛ اعتباری کسر نشد.'
  if (/غلط|املا|نگارش/.test(instruction)) return 'در این بخش غلطی پیدا نکردیم؛ چیزی عوض نشد و اعتباری کسر نشد.'
  if (action === 'fix' && !asksForWording(instruction, section)) return adviceFor(instruction)
  const spoken = (
    section === 'summary' ? [summary] : section || action === 'improve_experience' ? lines : [summary, ...lines]
  ).find(isSpoken)
  if (!spoken) return 'این متن همین حالا به زبان رسمی نوشته شده است؛ چیزی عوض نشد و اعتباری کسر نشد.'
  return `این جمله را با اطمینان بهتر از این نتوانستیم بنویسیم: «${shortened(spoken ?? text)}». ${byHand}`
}

const byHand = 'در «ویرایش بخش‌ها» خودتان عوضش کنید؛ اعتباری کسر نشد.'
const shortened = (text: string) =>
  text.length > 80 ? `${text.slice(0, 80).replace(/ \S*$/, '')} …` : text.replace(/\.$/, '')

const lettersOf = (content: ResumeContent) =>
  JSON.stringify(content)
    .normalize('NFD')
    .replace(/[\s‌\p{M}]/gu, '')

/** Shows how to write it, with their own job. */
const nothingRead = (source: string): string =>
  isPersianInLatin(source)
    ? persianLettersWanted
    : `این متن را با اطمینان نفهمیدیم. هر کار را در یک خط بنویسید: سمت، محل، سال‌ها. مثلاً: «${jobLine(source)}». اعتباری کسر نشد.`

const stageLabels: Record<string, string> = {
  review: 'در حال بررسی بخش‌ها',
  translate: 'در حال ترجمهٔ متن',
  target: 'در حال مقایسه با آگهی',
  achievement_questions: 'در حال آماده کردن پرسش‌ها',
}
