import { Owner } from '#backend/core/owner.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import { type Conversations, titleOf } from './conversations.ts'
import { chatModels, modelFor } from './models.ts'
import { sampleReplyTo } from './sample-replies.ts'
import { usefulWords } from './useful-words.ts'
import { suggestionsOf } from './write-reply.ts'

interface Sample {
  questions: string[]
  /** Where no sample reply belongs to the last question. */
  answer?: string
  hoursAgo: number
  selection?: string
  title?: null
  isUnread?: boolean
}

const samples: readonly Sample[] = [
  {
    questions: ['یک برنامهٔ سفر سه‌روزه به اصفهان برایم بنویس.', 'هتل خوب هم پیشنهاد بده.', 'هزینهٔ سفر را حساب کن'],
    hoursAgo: 2,
  },
  { questions: ['چطور یک فروشگاه اینترنتی راه بیندازم؟'], hoursAgo: 5, isUnread: true },
  { questions: ['آیفون 16 بخرم یا Galaxy S25؟'], hoursAgo: 20, selection: 'model:nova' },
  {
    questions: ['معادلهٔ x^2 - 5x + 6 = 0 را قدم‌به‌قدم حل کن', 'ممنون، عالی بود'],
    answer: 'خواهش می‌کنم! اگر معادلهٔ دیگری هم دارید، بفرستید.',
    hoursAgo: 28,
  },
  { questions: ['با پایتون عکس‌های گوشی را بر اساس تاریخ مرتب کن'], hoursAgo: 50, selection: 'model:fable' },
  {
    questions: ['این ایمیل را به انگلیسی روان ترجمه کن: سفارش شما سه روز دیرتر می‌رسد.'],
    answer: '> Your order will arrive three days late.',
    hoursAgo: 75,
  },
  { questions: ['سلام'], answer: 'سلام! چه کمکی از من برمی‌آید؟', hoursAgo: 98, title: null },
  { questions: ['برای شام با مرغ و سیب‌زمینی چه بپزم؟'], hoursAgo: 122, selection: 'model:sol' },
  { questions: ['یک متن معرفی کوتاه و حرفه‌ای برای کسب‌وکارم بنویس'], hoursAgo: 170 },
  { questions: ['یک برنامهٔ مطالعهٔ هفتگی برای یادگیری زبان برایم بچین'], hoursAgo: 240 },
]

/** The id of one with sixty messages. */
export const longConversation = 'usefulwords'

/** What the sample customer has talked about: a dozen conversations, one of them long. */
export function addSampleConversations({ accounts, clock }: Backend, conversations: Conversations): void {
  const owner = new Owner(accounts.byMobile(sampleMobile)!)

  for (const { questions, answer, hoursAgo, selection = 'mode:auto', title, isUnread } of samples) {
    const conversation = conversations.open(owner, {
      selection,
      title: title === undefined ? titleOf({ text: questions[0]! }) : title,
      isUnread,
    })
    const createdAt = clock.iso(-hoursAgo * 3600)
    for (const question of questions) {
      const reply = question === questions.at(-1) && answer ? { text: answer } : sampleReplyTo(question)
      conversations.add(conversation, { role: 'user', text: question, createdAt })
      conversations.add(conversation, {
        role: 'assistant',
        text: reply.text,
        model: modelFor(selection)!.name,
        durationMs: 2000 + reply.text.length * 4,
        suggestions: suggestionsOf(reply),
        createdAt,
      })
    }
  }

  const lessons = conversations.open(owner, { id: longConversation, title: 'سی واژهٔ کاربردی انگلیسی' })
  const createdAt = clock.iso(-30 * 3600)
  for (const [index, { word, meaning, example }] of usefulWords.entries()) {
    const text = index === 0 ? 'هر بار یک واژهٔ کاربردی انگلیسی با مثال یادم بده.' : 'بعدی'
    conversations.add(lessons, { role: 'user', text, createdAt })
    conversations.add(lessons, {
      role: 'assistant',
      text: `**${word}** یعنی «${meaning}».\n\n> ${example}`,
      model: chatModels[0]!.name,
      durationMs: 1400,
      createdAt,
    })
  }
}
