import type { Customer } from '#backend/core/accounts.ts'
import type { Clock } from '#backend/core/clock.ts'
import { Owner } from '#backend/core/owner.ts'
import { Versions } from '#backend/core/versions.ts'
import { contentOf, outlineOf, type WrittenText } from './content.ts'
import type { WrittenDocuments } from './document-store.ts'
import { contentCalendar } from './samples/content-calendar.ts'
import { remoteWork } from './samples/remote-work.ts'

const day = 86_400

/** Researches and articles of the sample customer, one in each state; the latest is finished after a minute. */
export function addSampleDocuments(documents: WrittenDocuments, clock: Clock, customer: Customer): void {
  const owner = new Owner(customer)
  const add = (tool: string, text: WrittenText, title: string, status: string, daysAgo: number) => {
    const isWritten = ['completed', 'archived'].includes(status)
    const document = documents.create({
      owner,
      tool,
      title,
      request: { topic: title, texts: [], wishes: {} },
      status,
      mode: tool === 'research_writer' ? 'full' : null,
      outline: tool === 'article_writer' && status !== 'planning' ? outlineOf(text) : null,
      text: isWritten ? new Versions(clock, { ...contentOf(text), title }) : undefined,
      sources: isWritten ? text.sources : [],
      updatedAt: clock.iso(-daysAgo * day),
    })
    return documents.keep(document)
  }
  add('research_writer', remoteWork, 'اثر بازی‌های رایانه‌ای بر تمرکز نوجوانان', 'failed', 40)
  add('research_writer', remoteWork, 'دورکاری در سال‌های همه‌گیری', 'archived', 31)
  add('research_writer', remoteWork, 'مقایسهٔ روش‌های آبیاری در اقلیم خشک', 'draft', 12)
  add('research_writer', remoteWork, remoteWork.title, 'completed', 3)
  const underway = add('research_writer', remoteWork, 'دورکاری یا کار ترکیبی؟', 'writing', 0)
  clock.after(60, () => {
    underway.sources = remoteWork.sources
    documents.write(underway, { ...contentOf(remoteWork), title: underway.title }, 'نسخهٔ نخست')
  })

  add('article_writer', contentCalendar, 'راهنمای عکاسی محصول با گوشی', 'planning', 9)
  add('article_writer', contentCalendar, 'پاسخ به نظر مشتری‌ها', 'outline_ready', 5)
  add('article_writer', contentCalendar, contentCalendar.title, 'completed', 2)
}
