import { z } from 'zod'
import { aiTool } from '../ai-tool.ts'
import { failedRun } from '../failed-run.ts'
import type { ToolUploads } from '../uploads.ts'
import { addressed } from './addressed.ts'
import { goesOnIn } from './handoffs.ts'
import { meaningsFor } from './hard-terms.ts'
import { asMeant, correctPersian } from './persian-corrections.ts'
import { officialWordsIn } from './plain-words.ts'
import { asList, endWith, inTone, isInTone, isSame, shortened, type Tone } from './rewrite-text.ts'
import { surelyMarked } from './sentence-marks.ts'
import { inFewerWords, noTrouble } from './shorter-wordings.ts'
import { formInput, textSource } from './text-source.ts'
import { changedWords, draftOf, endRefined, quoted } from './tone-doubts.ts'

const tones = { formal: 'formal', friendly: 'spoken', simple: 'simple' } as const satisfies Record<string, Tone>
const audiences = new Map([
  ['anyone', ''],
  ['manager', 'مدیر گرامی'],
  ['customer', 'مشتری گرامی'],
  ['teacher', 'استاد گرامی'],
])

/** Why a text costs nothing. */
const freeNote = (hard: readonly string[]) =>
  `${hard.length > 0 ? `این واژه‌ها همان‌طور ماندند: ${quoted(hard)}` : 'تغییر کمی لازم بود'}؛ اعتباری کسر نشد.`
const noShorter =
  'در این متن تعارف یا تکراری پیدا نکردیم که با اطمینان کنار برود؛ اعتباری کسر نشد. اندازه را «همین اندازه» بگذارید تا فقط لحنش عوض شود.'

export const rewriter = (uploads: ToolUploads) =>
  aiTool({
    slug: 'persian_rewriter',
    name: 'بازنویسی متن',
    description: 'همان حرف را با لحن و اندازه‌ای که می‌خواهید از نو می‌نویسد.',
    summary: 'همان حرف، با لحن و اندازهٔ دلخواه',
    icon: 'essay',
    resultKind: 'text',
    guestRuns: 2,
    price: 'هر متن 3 اعتبار',
    definition: (isGuest) => ({
      notice: 'نام‌ها و عددها همان می‌مانند که نوشته‌اید.',
      submit_label: 'بازنویسی کن',
      busy_label: 'در حال بازنویسی…',
      controls: [
        {
          key: 'text',
          type: 'textarea',
          label: 'متن',
          placeholder: 'متنی را که می‌خواهید بهتر شود بنویسید…',
          min_chars: 10,
          max_chars: isGuest ? 1000 : 6000,
        },
        {
          key: 'tone',
          type: 'choice',
          display: 'segmented',
          label: 'لحن',
          default: 'formal',
          choices: [
            { key: 'formal', label: 'رسمی' },
            { key: 'friendly', label: 'خودمانی' },
            { key: 'simple', label: 'ساده' },
          ],
        },
        {
          key: 'options.length',
          type: 'choice',
          label: 'اندازه',
          choices: [
            { key: 'same', label: 'همین اندازه' },
            { key: 'shorter', label: 'کوتاه‌تر', description: 'تعارف‌ها و تکرارها کنار می‌روند.' },
          ],
        },
        {
          key: 'format',
          type: 'toggles',
          label: 'شکل متن',
          items: [{ key: 'list', label: 'هر نکته در یک خط' }],
        },
        {
          key: 'options.audience',
          type: 'select',
          group: 'advanced',
          label: 'برای چه کسی؟',
          default: 'anyone',
          choices: [
            { key: 'anyone', label: 'فرقی نمی‌کند' },
            { key: 'manager', label: 'مدیر' },
            { key: 'customer', label: 'مشتری' },
            { key: 'teacher', label: 'استاد' },
          ],
        },
        {
          key: 'title',
          type: 'text',
          group: 'advanced',
          label: 'عنوان (اختیاری)',
          placeholder: 'مثلاً درخواست مرخصی',
          max_chars: 80,
        },
      ],
      refinements: [
        { key: 'shorter', label: 'کوتاه‌تر' },
        { key: 'formal', label: 'رسمی‌تر' },
        { key: 'friendly', label: 'خودمانی‌تر' },
      ],
      feedback_reasons: [
        { key: 'tone', label: 'لحن مناسب نیست' },
        { key: 'meaning', label: 'معنی عوض شده است' },
      ],
    }),
    input: {
      ...formInput,
      tone: z.enum(['formal', 'friendly', 'simple']).optional(),
      title: z.string().max(80).optional(),
    },
    start(input, context) {
      const { text } = textSource(input, context, uploads)
      const { length, list, audience } = input.options ?? {}
      const tone = tones[input.tone ?? 'formal']
      const meant = surelyMarked(asMeant([input.title, text].filter(Boolean).join('\n')))
      // Official verbs hide from the guard where a clause ends.
      const told = length === 'shorter' ? inFewerWords(meant.replace(noTrouble, '')) : meant
      const plain = tone === 'simple' ? inTone(told, tone) : told
      return {
        credits: 3,
        members: { input: text },
        says: { relation: 'same', source: tone === 'simple' ? plain + meaningsFor(plain) : told },
        finish(run) {
          const further = goesOnIn(run, 'natural_translator', 'text_to_speech')
          const refined = endRefined(input.refinement, { text, ...further })
          if (refined) return refined
          const mended = correctPersian(text).output
          // Among friends nobody misses a comma.
          const marked = tone === 'formal' ? surelyMarked(mended) : mended
          const wanted = length === 'shorter' ? shortened(marked) : marked
          const staysAsItIs =
            length === 'shorter' && tone !== 'simple' && [wanted, text].some((one) => isInTone(one, tone))
          const toned = staysAsItIs ? wanted : inTone(wanted, tone)
          const isGreetingLost = length === 'shorter' && /^.{0,60}سلام/.test(text) && !/سلام/.test(toned)
          const rewritten = isGreetingLost ? `${tone === 'formal' ? 'با سلام' : 'سلام'}، ${toned}` : toned
          const title = input.title ? `${input.title}\n\n` : ''
          const whom = audiences.get(String(audience))
          const said = !whom ? rewritten : tone === 'formal' ? addressed(rewritten, whom) : `${whom}،\n${rewritten}`
          const isHardlyShorter = length === 'shorter' && said.length > text.length * 0.9
          const draft = staysAsItIs ? undefined : draftOf(text, said, tone)
          const hard = tone === 'simple' ? officialWordsIn(said) : []
          const meanings = tone === 'simple' ? meaningsFor(said) : ''
          const output = title + (list ? asList(said) : said) + meanings
          if (draft) return endWith(output, { text, ...further, ...draft })
          const changed = changedWords(tone === 'simple' ? marked : text, said + meanings)
          if (isHardlyShorter && (changed < 2 || isSame(text, output))) return failedRun(noShorter)
          if (tone !== 'formal' && !list && changed === 0)
            return failedRun(
              `این متن را با اطمینان ${tone === 'simple' ? 'ساده‌تر' : 'خودمانی‌تر'} از این نمی‌توانیم بنویسیم؛ اعتباری کسر نشد.`,
            )
          // Nobody pays for «می‌گردد» that became «می‌شود», nor for a text that should be shorter or simpler and isn't.
          const least = length === 'shorter' ? 2 : text.split(/\s+/).length / 8
          const isFree = isHardlyShorter || hard.length > 0 || (tone !== 'formal' && !list && changed < least)
          const free = isFree && { credits: 0, result: { notes: [freeNote(hard)] } }
          return endWith(output, { text, ...further, ...free })
        },
      }
    },
  })
