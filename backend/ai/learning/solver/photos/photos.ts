import type { ChatFiles } from '#backend/ai/chat/chat-files.ts'
import { fail } from '#backend/core/answers.ts'
import type { NamedFile } from '#backend/core/files.ts'
import type { Owner } from '#backend/core/owner.ts'
import { lineText, questionsIn } from './photo-questions.ts'
import { pictureWidth } from './picture-width.ts'
import { canReadPhotos, readPhoto } from './read-photo.ts'

interface Page {
  lines: string[]
  questions: string[]
  /** What to compare with the sheet. */
  issues: string[]
}

const narrowest = 300

/** The photos that students send, and what is printed on them. */
export class Photos {
  constructor(private readonly files: ChatFiles) {}

  /** Refuses photos on which nothing can be read, unless the student insists. */
  take(owner: Owner, ids: readonly string[], insist = false): NamedFile[] {
    const files = ids.map((id) => this.files.find(owner, id))
    if (!insist && files.some(({ content }) => (pictureWidth(content) ?? narrowest) < narrowest)) {
      fail('VALIDATION_FAILED', 422, 'عکس خیلی کوچک است و نوشته‌اش خوانده نمی‌شود؛ از نزدیک‌تر عکس بگیرید.', {
        meta: { tool_code: 'needs_better_image', actions: [{ action: 'insist', label: 'با همین عکس ادامه بده' }] },
      })
    }
    return files
  }

  async read(files: readonly NamedFile[]): Promise<Page | { problem: string }> {
    if (!canReadPhotos()) return { problem: 'اینجا نمی‌شود سؤال را از روی عکس خواند؛ آن را بنویسید.' }
    if (files.some(({ content }) => pictureWidth(content) === undefined)) {
      return { problem: 'این فایل عکس نیست یا خراب است؛ عکس دیگری بفرستید.' }
    }
    const found = (await Promise.all(files.map(({ content }) => readPhoto(content)))).flat()
    const lines = found.map(lineText).filter((line) => line !== undefined)
    if (lines.length === 0) {
      const advice = 'از نوشتهٔ چاپی، در نور کافی و از روبه‌رو عکس بگیرید؛ دست‌خط خوانده نمی‌شود.'
      return { problem: `نوشته‌ای در عکس خوانده نشد. ${advice} اعتباری کم نشد.` }
    }
    const issues = ['سؤال از روی عکس خوانده شد؛ آن را با برگه مقایسه کنید.']
    return { lines, questions: questionsIn(lines), issues }
  }
}
