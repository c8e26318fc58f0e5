/*
 * Builds a fixed conversation of two questions and two answers. The plain objects go through the
 * same parsing as JSON from the server, so the placeholders have the shape of real messages. The
 * status is added to all of them in one place, at the end.
 */
import { ChatMessage } from '../records/chat-message.ts'
import { ChatServerMessage } from '../records/conversation-page.ts'

const model = 'Luna'

/** Drawn as bare bones while a conversation loads. */
export const sampleChatMessages: readonly ChatMessage[] = [
  { id: 'sk-1', role: 'user', text: 'یک برنامهٔ سفر سه‌روزه به اصفهان برایم بنویس.' },
  {
    id: 'sk-2',
    role: 'assistant',
    model,
    text: [
      'روز اول: میدان نقش جهان، مسجد شیخ لطف‌الله و بازار قیصریه.',
      'روز دوم: جلفا و کلیسای وانک، پل خواجو در غروب.',
      'روز سوم: باغ‌ها و کاخ چهل‌ستون.',
    ].join('\n'),
  },
  { id: 'sk-3', role: 'user', text: 'هتل خوب هم پیشنهاد بده.' },
  {
    id: 'sk-4',
    role: 'assistant',
    model,
    text: 'چند گزینه نزدیک میدان نقش جهان: هتل عباسی، هتل پارسیان کوثر.',
  },
].map((message) => ChatMessage.fromServer(ChatServerMessage.fromJson({ ...message, status: 'complete' })))
