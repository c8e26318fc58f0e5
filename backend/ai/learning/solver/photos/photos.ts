/*
 * Takes a student's photos from the chat files and turns them into questions or into lines of
 * written work. The files come from take, which looks them up and screens them; questionsOn and
 * workOn then send them through the same #read. With a named model the pictures go to it without
 * being read here first; otherwise their print is read beforehand and handed over too. Photos that
 * yield nothing come back as a problem to show the student, not as a failure.
 */
import type { ChatFiles } from '#backend/ai/chat/chat-files.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { fail } from '#backend/core/answers.ts'
import type { NamedFile } from '#backend/core/files.ts'
import type { Owner } from '#backend/core/owner.ts'
import { readQuestions, readWork } from '../written-copies.ts'
import { lineText, questionsIn } from './photo-questions.ts'
import { pictureWidth } from './picture-width.ts'
import { canReadPhotos, readPhoto } from './read-photo.ts'

const narrowest = 300

/** The photos that students send, and what stands on them. */
export class Photos {
  constructor(
    private readonly files: ChatFiles,
    private readonly model: LanguageModel,
  ) {}

  /** Refuses photos on which nothing can be read, unless the student insists. */
  take(owner: Owner, ids: readonly string[], insist = false): NamedFile[] {
    const files = ids.map((id) => this.files.find(owner, id))
    // A width that can't be told counts as 300 and passes here, for #read to report as a problem.
    // A picture 299 wide is refused.
    if (!insist && files.some(({ content }) => (pictureWidth(content) ?? narrowest) < narrowest)) {
      fail('VALIDATION_FAILED', 422, 'عکس خیلی کوچک است و نوشته‌اش خوانده نمی‌شود؛ از نزدیک‌تر عکس بگیرید.', {
        meta: { tool_code: 'needs_better_image', actions: [{ action: 'insist', label: 'با همین عکس ادامه بده' }] },
      })
    }
    return files
  }

  questionsOn(files: readonly NamedFile[]): Promise<string[] | { problem: string }> {
    return this.#read(files, async (pictures, printed) => {
      // Of an empty list questionsIn would make one empty question, so where nothing was printed
      // an empty list goes on instead.
      const { questions } = await readQuestions(this.model, pictures, printed.length > 0 ? questionsIn(printed) : [])
      return questions
    })
  }

  workOn(files: readonly NamedFile[]): Promise<string[] | { problem: string }> {
    return this.#read(files, async (pictures, printed) => (await readWork(this.model, pictures, printed)).lines)
  }

  async #read(
    files: readonly NamedFile[],
    read: (pictures: Parameters<typeof readWork>[1], printed: readonly string[]) => Promise<string[]>,
  ): Promise<string[] | { problem: string }> {
    const hasModel = this.model.name !== undefined
    if (!hasModel && !canReadPhotos()) return { problem: 'اینجا نمی‌شود سؤال را از روی عکس خواند؛ آن را بنویسید.' }
    if (files.some(({ content }) => pictureWidth(content) === undefined)) {
      return { problem: 'این فایل عکس نیست یا خراب است؛ عکس دیگری بفرستید.' }
    }
    const pictures = files.map(({ type, content }) => ({
      type,
      content,
      // Runs only when called, so with a model no time is spent on print that nobody asks for.
      read: async () => (await printedOn(content)).join('\n'),
    }))
    // Promise.all keeps the order of the files, so the lines of the second photo follow those of
    // the first.
    const printed = hasModel ? [] : (await Promise.all(files.map(({ content }) => printedOn(content)))).flat()
    const found = (await read(pictures, printed)).filter((text) => text.trim())
    if (found.length > 0) return found
    const advice = `در نور کافی و از روبه‌رو عکس بگیرید${hasModel ? '' : '؛ دست‌خط خوانده نمی‌شود'}.`
    return { problem: `نوشته‌ای در عکس خوانده نشد. ${advice}` }
  }
}

/** Print only, and hardly any words among formulas: for want of a model that sees. */
const printedOn = async (content: Uint8Array): Promise<string[]> =>
  canReadPhotos() ? (await readPhoto(content)).map(lineText).filter((line) => line !== undefined) : []
