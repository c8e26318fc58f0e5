import type { Studio } from '#backend/ai/hub/ai-tool.ts'
import { newRoutes } from '#backend/core/api.ts'
import { communicationRoutes } from './communication-routes.ts'
import { Communications } from './communications.ts'
import { addSampleCommunications } from './sample-communications.ts'
import { writerTool } from './writer-tool.ts'
import { preferenceRoutes, WritingPreferences } from './writing-preferences.ts'

/** The tools for e-mails and letters, and what they have written. */
export const letters: Studio = (backend) => {
  const stores = { communications: new Communications(backend.clock), preferences: new WritingPreferences() }
  backend.aiSamples.push(() => addSampleCommunications(backend, stores.communications))
  const routes = newRoutes()
  routes.route('/', communicationRoutes(stores.communications, backend.model))
  routes.route('/', preferenceRoutes(stores.preferences))
  return {
    routes,
    tools: [
      writerTool(
        {
          slug: 'email_writer',
          name: 'ایمیل‌نویس',
          description: 'ایمیل رسمی یا دوستانه بنویسید، یا به ایمیلی که رسیده پاسخ دهید.',
          summary: 'ایمیل تازه یا پاسخ به ایمیل رسیده',
          icon: 'email',
          placeholder: 'مثلاً: به آقای رضایی بگو از شنبه سه روز مرخصی می‌خواهم…',
        },
        backend,
        stores,
      ),
      writerTool(
        {
          slug: 'letter_writer',
          name: 'نامه‌نویس',
          description: 'نامهٔ اداری، درخواست و شکایت‌نامه با قالب درست و لحن مناسب.',
          summary: 'نامهٔ اداری و درخواست با قالب درست',
          icon: 'letter',
          placeholder: 'مثلاً: شکایت از تأخیر در ارسال سفارش ۴۵۸۱…',
        },
        backend,
        stores,
      ),
    ],
  }
}
