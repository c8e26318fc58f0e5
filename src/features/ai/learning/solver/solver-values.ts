import type { SharedFile } from '#core/navigation/hand-off.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { EducationToolConfig } from '../records/education-config.ts'
import type { SolvedQuestion } from '../records/solved-question.ts'

/** What the solver is opened with. */
export interface SolverStart {
  readonly questionId?: string
  readonly prefill?: string
  readonly sharedImage?: SharedFile
}

/** How a student has solved a question. It stays until it was checked, also while its sheet is closed. */
export interface StudentWork {
  readonly questionId?: string
  readonly text: string
  readonly photos: readonly File[]
}

/** What is to be done with photos as they stand by then. */
export type PhotosChange = (photos: readonly File[]) => readonly File[]

export interface QuestionSolverValues {
  readonly config: EducationToolConfig
  /** Guests can't send any. */
  readonly offersPhotos: boolean
  readonly input: 'photo' | 'text'
  readonly text: string
  readonly photos: readonly File[]
  readonly mode?: string
  /** The server finds out by itself where none is chosen; so for the level. */
  readonly subject?: string
  readonly level?: string
  readonly question?: SolvedQuestion
  /** The one from a photo whose text is in the form, to be corrected where that is needed. */
  readonly readId?: string
  /** The form shows though a question is open. */
  readonly isComposing: boolean
  /** The one that has brought the open question. */
  readonly run?: AiToolRun
  readonly work: StudentWork
}

export const noWork: StudentWork = { text: '', photos: [] }
export const nothingOpen = { question: undefined, readId: undefined, run: undefined, isComposing: false, work: noWork }

/** What the student has to show for the open question. */
export const workOf = ({ question, work }: Pick<QuestionSolverValues, 'question' | 'work'>): StudentWork =>
  work.questionId === question?.id ? work : { ...noWork, questionId: question?.id }

/** Runs that end like this have brought nothing; what they say tells how to mend it. */
export const mendableResults = ['needs_better_image', 'incomplete', 'unusable']

/** What this user may do with the tool. */
export function offerOf(tool: AiToolDefinition) {
  const config = EducationToolConfig.fromTool(tool)
  return { config, offersPhotos: config.features.has('image') && tool.guestDailyLimit === null }
}
