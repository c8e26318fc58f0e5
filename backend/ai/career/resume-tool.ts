/*
 * Defines the resume builder tool, which turns a requested action into a run plan: stages to show,
 * credits to charge and a `finish` that does the work. `start` checks permission and input at once
 * and picks the plan, while models are asked only in `finish`. Actions on an existing resume go
 * through `workOn`, which looks the resume up again when the turn comes. Depending on the action
 * they write a new version, add a derived resume or only report, and `resultOf` shapes their
 * results.
 */
import { isDeepStrictEqual } from 'node:util'
import { z } from 'zod'
import { type AiTool, aiTool } from '#backend/ai/hub/ai-tool.ts'
import { failedRun, outdatedRun, unchangedRun } from '#backend/ai/hub/failed-run.ts'
import type { Language } from '#backend/ai/hub/languages.ts'
import { languages } from '#backend/ai/hub/languages.ts'
import { keysOf, labelOf } from '#backend/ai/hub/options.ts'
import { refuseLong } from '#backend/ai/hub/refuse-long.ts'
import { ClientFault, fail, type Json } from '#backend/core/answers.ts'
import type { Owner } from '#backend/core/owner.ts'
import type { RunEnd, RunPlan } from '#backend/core/runs.ts'
import type { Backend } from '#backend/parts.ts'
import type { CareerImports } from './career-imports.ts'
import { actions, customerActions, definitionOf, guestRuns, maxTextChars, polishStyles } from './career-options.ts'
import type { JobPostings } from './job-postings.ts'
import { factsOf } from './read-career.ts'
import { actionLabels, changedContent, costs, fittedContent, thisMonth } from './resume-actions.ts'
import { reviewOf } from './resume-checks.ts'
import { readablePage } from './resume-page.ts'
import { inLanguage, saidBefore } from './resume-translation.ts'
import type { GuardNote, Resume, Resumes } from './resumes.ts'
import type { PrintedEntry } from './templates/printed-resume.ts'
import { readCareer } from './written-career.ts'
import { compared } from './written-comparison.ts'
import { achievementQuestions, reviewed } from './written-resume.ts'

/**
 * One flat shape serves all actions. Apart from `action` everything is optional, so each action
 * has to check for itself that it got what it needs.
 */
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
export function resumeTool({ clock, model, uploads }: Backend, { imports, postings, resumes }: Stores): AiTool {
  const parse = (owner: Owner, { text, document_id }: Input): RunPlan => {
    if (document_id && !owner.customer) fail('AUTH_REQUIRED', 401, 'برای واردکردن فایل رزومه وارد حساب خود شوید.')
    // A document wins over text that is sent along with it.
    const source = document_id ? uploads.readDocument(owner, document_id).text : (text?.trim() ?? '')
    if (source === '') throw new ClientFault('there is nothing to read')
    // Only typed text is measured here, against a limit that differs for guests and customers.
    if (!document_id) refuseLong('text', source, maxTextChars(!owner.customer))
    return {
      stages: [
        { key: 'reading', label: 'در حال خواندن متن', seconds: 2 },
        { key: 'sorting', label: 'در حال جدا کردن سوابق و مهارت‌ها', seconds: 1 },
      ],
      credits: costs.parse,
      async finish() {
        const facts = factsOf(await readCareer(model, source))
        if (!facts)
          return failedRun(
            'سابقه، تحصیلات یا مهارتی در این متن پیدا نشد؛ بنویسید کجا کار کرده‌اید، چه خوانده‌اید و چه بلدید.',
          )
        // The facts are stored as an import and only its id is returned; nothing here writes them
        // into the profile.
        const { id } = imports.add(owner, document_id ? 'document' : 'text', facts)
        return { output: '', result: { action: 'parse', import: { id } } }
      },
    }
  }

  /** Works on the resume as it stands when its turn has come: it may have been edited on another device meanwhile. */
  const workOn = (owner: Owner, request: Input, work: (resume: Resume) => Promise<RunEnd>): RunPlan => {
    // Refuses a wrong id before a run is planned. Just the id is kept, since the resume is read
    // again in `finish`.
    const { id } = resumes.findReady(owner, request.resume_id ?? '')
    return {
      stages: [
        { key: 'reading', label: 'در حال خواندن رزومه', seconds: 1 },
        { key: 'writing', label: stageLabels[request.action] ?? 'در حال نوشتن متن', seconds: 2 },
      ],
      credits: costs[request.action],
      finish: async () => {
        // A resume deleted while waiting ends the run as failed, with a reason, instead of
        // throwing.
        const resume = resumes.get(owner, id)
        return resume ? work(resume) : failedRun('این رزومه در این فاصله حذف شده است.')
      },
    }
  }

  // Keys in `more` stand beside `action`, `resume` and `guard` in the result.
  const resultOf = (action: string, resume: Resume, guard: readonly GuardNote[] = [], more: Json = {}) => ({
    output: '',
    // It may have been deleted meanwhile.
    result: { action, resume: resumes.json(resumes.find(resume.owner, resume.id)), guard, ...more },
  })

  // `versions.content` is the current draft, with template and settings; its own `content` is what
  // the resume says.
  const pageOf = ({ versions, language }: Resume) => readablePage(versions.content.content, language, thisMonth(clock))

  const change = (owner: Owner, request: Input) =>
    workOn(owner, request, async (resume) => {
      const { language, versions } = resume
      // Taken before the model is asked, to be compared with what is there once it has answered.
      const { number, content: draft } = versions
      const content = await changedContent(model, draft.content, request, { language, month: thisMonth(clock) })
      // A string is the reason why nothing could be written, not content.
      if (typeof content === 'string') return failedRun(content)
      // Throws if the resume was deleted while the model was writing, before anything is written
      // to it.
      resumes.find(owner, resume.id)
      // An edit made meanwhile wins: if the run began on version 3 and the user has saved version
      // 4, the model's text is dropped.
      if (versions.number !== number) return outdatedRun()
      // Compared by value, so that an answer with the same words makes no new version.
      if (isDeepStrictEqual(content, draft.content)) return unchangedRun()
      resumes.write(resume, content, actionLabels[request.action]!)
      return resultOf(request.action, resume)
    })

  const translate = (owner: Owner, request: Input) => {
    const language = request.target_language as Language | undefined
    if (!language) throw new ClientFault('there is no language to translate into')
    // The translation becomes a resume of its own, so the limit is checked before anybody waits
    // for it.
    resumes.refuseTooMany(owner)
    return workOn(owner, request, async (resume) => {
      const draft = resume.versions.content
      // `saidBefore` turns earlier translations round: an English resume made from a Persian
      // profile gets its Persian words back, and a model is asked only for what is left.
      const { content, said } = await inLanguage(model, draft.content, language, saidBefore(resume, language))
      // Template and settings come along with the draft. The parent is the first resume of the
      // family: a translation of B, itself derived from A, has A as its parent, not B.
      const other = resumes.add(
        { ...draft, content },
        {
          owner,
          language,
          said,
          title: `${resume.title} (${labelOf(languages, language)})`,
          mode: resume.mode,
          madeFrom: resume.madeFrom,
          parentId: resume.parentId ?? resume.id,
        },
      )
      return resultOf('translate', other)
    })
  }

  const target = (owner: Owner, request: Input) => {
    // The posting is looked up now and kept for the run, unlike the resume, which is read when the
    // turn comes.
    const posting = postings.find(owner, request.job_description_id ?? '')
    resumes.refuseTooMany(owner)
    return workOn(owner, request, async (resume) => {
      const { language, said, madeFrom, versions } = resume
      const draft = versions.content
      const found = await compared(model, posting.text, pageOf(resume), { language, content: draft.content })
      // Comes before `resumes.add`, so a comparison that fails leaves no new resume behind.
      if (found.problem) return failedRun(found.problem)
      const { title, company, matched, missing } = found
      const content = fittedContent(draft.content, found)
      // The source resume stays as it is. Of the missing skills the first two become notes in
      // `removed`: with five missing, two are noted there while `skill_gap` lists all five.
      const other = resumes.add(
        { ...draft, content },
        {
          owner,
          language,
          said,
          madeFrom,
          title: [resume.title, company ?? title].filter(Boolean).join(' – '),
          mode: 'job_targeted',
          parentId: resume.parentId ?? resume.id,
          job: { title, company },
          removed: missing.slice(0, 2).map(({ name }) => ({ text: name, reasons: ['skill'], field: 'skills' })),
        },
      )
      // Passes on only the name and whether it is required, not the rest of what the comparison
      // found.
      const shown = (wants: typeof matched) => wants.map(({ name, required }) => ({ name, required }))
      const messages = missing.length > 0 ? [notAdded] : []
      const result = resultOf('target', other, other.removed, {
        skill_gap: { matched: shown(matched), missing: shown(missing), messages },
      })
      // If the comparison changed nothing in the text, the new resume is still added, but the run
      // costs no credits.
      return isDeepStrictEqual(content, draft.content) ? { ...result, credits: 0 } : result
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
      // Checked before any action is planned, so a guest is refused without a lookup or a model
      // call.
      if (!owner.customer && customerActions.includes(action)) {
        fail('AUTH_REQUIRED', 401, 'برای این کار وارد حساب خود شوید.')
      }
      if (action === 'parse') return parse(owner, request)
      if (action === 'translate') return translate(owner, request)
      if (action === 'target') return target(owner, request)
      if (action === 'review') {
        return workOn(owner, request, async (resume) => {
          // Writes no version: the findings go back as `quality` next to the resume as it is.
          const found = await reviewed(model, pageOf(resume), resume.versions.content.content)
          const result = resultOf('review', resume, [], { quality: reviewOf(resume.versions.content, found) })
          // Without a model name the review is returned with zero credits.
          return model.name ? result : { ...result, credits: 0 }
        })
      }
      if (action === 'achievement_questions') {
        return workOn(owner, request, async (resume) => {
          // The entry is found by `ref`, as its position may have moved while the run waited. The
          // page counts from one, so index 1 is read as `job_2`.
          const index = resume.versions.content.content.experience.findIndex(({ ref }) => ref === request.ref)
          if (index < 0) return failedRun('این سابقه دیگر در رزومه نیست.')
          const { questions } = await achievementQuestions(model, pageOf(resume)[`job_${index + 1}`] as PrintedEntry)
          return resultOf(action, resume, [], { questions })
        })
      }
      if (action === 'fix' && !request.instruction?.trim()) throw new ClientFault('there is no wish')
      // Takes each action not handled above, so a new one in `actions` ends up in `changedContent`
      // unless it gets its own branch.
      return change(owner, request)
    },
  })
}

const notAdded = 'مهارتی که در پروفایل شما نیست اضافه نشد. اگر آن را دارید، اول در پروفایل شغلی بنویسید.'

/**
 * Actions that aren't listed, such as `fix`, get the general label in `workOn`.
 */
const stageLabels: Record<string, string> = {
  review: 'در حال بررسی بخش‌ها',
  translate: 'در حال ترجمهٔ متن',
  target: 'در حال مقایسه با آگهی',
  achievement_questions: 'در حال آماده کردن پرسش‌ها',
}
