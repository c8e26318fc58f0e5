/*
 * Carries out the actions that change what a resume says, and holds their prices and labels.
 * `changedContent` sends either the skills or the chosen texts to the model and puts the answer
 * back into the content; a plain string in its place is the reason for a failure. `fittedContent`
 * needs no model: it reorders bullets and skills by the words of a finished comparison.
 */
import type { Language } from '#backend/ai/hub/languages.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import type { Clock } from '#backend/core/clock.ts'
import { monthsOf } from './dates.ts'
import { type ResumeContent, type SkillGroup, skillsHeading } from './resume-content.ts'
import { readablePage } from './resume-page.ts'
import { filledTexts, ownTexts, type Place, withTexts } from './resume-texts.ts'
import type { Comparison } from './written-comparison.ts'
import { type Order, regrouped, rewritten } from './written-resume.ts'

/** In credits; what isn't listed is free. */
export const costs: Record<string, number> = {
  parse: 2,
  write: 5,
  review: 2,
  translate: 6,
  target: 6,
  fix: 1,
  polish: 1,
  improve_experience: 1,
  improve_project: 1,
  organize_skills: 1,
  achievement_questions: 1,
}

export const actionLabels: Record<string, string> = {
  write: 'متن حرفه‌ای',
  fix: 'اصلاح یک بخش',
  polish: 'بازنویسی یک بخش',
  improve_experience: 'شرح کار بهتر',
  improve_project: 'توضیح پروژهٔ بهتر',
  organize_skills: 'مهارت‌های مرتب',
}

/**
 * An ISO time such as "2025-03-14T09:00" is cut to "2025-03" before it is counted in months.
 */
export const thisMonth = (clock: Clock) => monthsOf(clock.iso().slice(0, 7))

interface Wish extends Place {
  action: string
  style?: string | undefined
  instruction?: string | undefined
}

interface Written {
  language: Language
  month: number
}

/** The content after an action that changes the resume itself, or why that can't be done. */
export async function changedContent(
  model: LanguageModel,
  content: ResumeContent,
  request: Wish,
  { language, month }: Written,
): Promise<ResumeContent | string> {
  const { action, section, ref, style } = request
  // An instruction counts only for `fix`; with another action it is ignored.
  const wish = action === 'fix' ? request.instruction : undefined
  if (action === 'organize_skills' || section === 'skills') {
    // Skills are names: nothing about them can be said better.
    return action === 'polish' ? content : changedSkills(model, content, { wish, language })
  }

  // `write` covers the whole resume. The two `improve_` actions bring their own section, whatever
  // the request names, and anything else falls back to the summary.
  const place = action === 'write' ? {} : { section: sections[action] ?? section ?? 'summary', ref }
  // Empty texts are left out, as there is nothing to rewrite. A wish may fill them, though, and
  // `write` may make a summary out of nothing.
  const isMeant = ([name, text]: [string, string]) => text !== '' || wish || (action === 'write' && name === 'summary')
  const texts = Object.fromEntries(Object.entries(ownTexts(content, place)).filter(isMeant))
  const names = Object.keys(texts)
  if (names.length === 0) return 'این بخش هنوز متنی ندارد؛ اول چند کلمه در آن بنویسید.'
  // The texts to be rewritten are blanked in the page that goes along, so their old wording
  // reaches the model only through `texts`.
  const page = readablePage(withTexts(content, Object.fromEntries(names.map((name) => [name, '']))), language, month)
  // Only a new summary draws on the rest. Beside other jobs, their deeds would end up in this one.
  const isWhole = 'summary' in texts && action !== 'polish'
  const about = isWhole ? page : Object.fromEntries(names.map((name) => [name, page[name]]))
  const answer = await rewritten(model, texts, about, { language, wish, style })
  return answer.problem ?? withTexts(content, wish ? answer.texts : filledTexts(answer.texts))
}

async function changedSkills(
  model: LanguageModel,
  content: ResumeContent,
  order: Order,
): Promise<ResumeContent | string> {
  const { groups } = content.skills
  const unnamed = skillsHeading(order.language)
  const answer = await regrouped(model, groups, { ...order, unnamed, title: content.basics.professional_title })
  if (answer.problem) return answer.problem
  // With a wish, the answer may add or drop skills, and only empty groups are removed. Without
  // one, `sorted` holds it to the skills that were there.
  return { ...content, skills: { groups: order.wish ? filled(answer.groups) : sorted(groups, answer.groups, unnamed) } }
}

const sections: Record<string, string> = { improve_experience: 'experience', improve_project: 'projects' }

const filled = (groups: readonly SkillGroup[]) => groups.filter(({ items }) => items.length > 0)

/** In the order of the answer, but with each skill that was there, none that wasn't, and the groups that users have named. */
function sorted(groups: readonly SkillGroup[], answer: readonly SkillGroup[], unnamed: string): SkillGroup[] {
  const placesIn = (all: readonly SkillGroup[]) =>
    all.flatMap(({ name, items }) => items.map((item) => ({ item, name })))
  // A skill that stands in two groups is kept once, under the name of the last.
  const before = new Map(placesIn(groups).map(({ item, name }) => [item, name]))
  const after = new Map<string, Set<string>>()
  // The answer comes first, so its order wins; the old groups follow to bring back what it left
  // out. Say "Skills" is the unnamed heading with React and Docker, and Tools holds Git. An answer
  // of Frontend with React, Git and Vue gives Frontend: React, Tools: Git, Skills: Docker. Vue is
  // skipped as unknown.
  for (const { item, name } of [...placesIn(answer), ...placesIn(groups)]) {
    const own = before.get(item)
    if (own === undefined) continue
    // Once placed, a skill is no longer known, so its second mention in the old groups is passed
    // over.
    before.delete(item)
    const group = own === unnamed ? name : own
    after.set(group, (after.get(group) ?? new Set()).add(item))
  }
  return filled([...after].map(([name, items]) => ({ name, items: [...items] })))
}

/** The same resume with what fits the posting first. */
export function fittedContent(content: ResumeContent, { matched, headline, summary }: Comparison): ResumeContent {
  const words = matched.flatMap(({ name, in_resume }) => [name, in_resume!]).map((word) => word.toLowerCase())
  const fits = (text: string) => words.filter((word) => text.toLowerCase().includes(word)).length
  // Sorts a copy, so the given content stays as it is. Texts with equally many matches keep their
  // order: with 0, 2, 0 and 1 matches, the second comes first, then the fourth, the first and the
  // third.
  const fittingFirst = (texts: readonly string[] = []) => [...texts].sort((a, b) => fits(b) - fits(a))
  return {
    ...content,
    basics: { ...content.basics, professional_title: headline || content.basics.professional_title },
    summary: summary || content.summary,
    experience: content.experience.map((item) => ({ ...item, bullets: fittingFirst(item.bullets) })),
    skills: { groups: content.skills.groups.map(({ name, items }) => ({ name, items: fittingFirst(items) })) },
  }
}
