import type { Json } from '#backend/core/answers.ts'
import type { Run } from '#backend/core/runs.ts'

const offers = {
  summarizer: { label: 'خلاصه کردن متن', path: '/ai/tools/summarizer' },
  persian_spell_checker: { label: 'ویرایش و غلط‌گیری', path: '/ai/tools/persian-spell-checker' },
  persian_rewriter: { label: 'بازنویسی', path: '/ai/tools/persian-rewriter' },
  natural_translator: { label: 'ترجمه', path: '/ai/tools/translator' },
  instagram_caption_generator: { label: 'کپشن اینستاگرام', path: '/ai/tools/instagram-caption' },
  reels_script_writer: { label: 'سناریوی ریلز', path: '/ai/tools/reels-script' },
  ad_copy_generator: { label: 'متن تبلیغاتی', path: '/ai/tools/ad-copy-generator' },
  presentation_builder: { label: 'ساخت ارائه', path: '/ai/tools/presentation-maker' },
  text_to_speech: { label: 'تبدیل به صدا', path: '/ai/tools/text-to-speech' },
}

/** The members of a run by which its result goes on elsewhere. */
export const goesOnIn = (run: Run, ...tools: (keyof typeof offers)[]): Json => ({
  continue_in_chat: true,
  handoffs: tools.map((tool) => ({ tool, ...offers[tool], source_run: run.id })),
})
