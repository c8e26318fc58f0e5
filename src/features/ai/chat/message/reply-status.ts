/*
 * Turns the progress of a reply into the one line shown while the reader waits. The phase decides
 * first; preparation and research then look at further fields through helpers of their own. The
 * result is null only in the writing branch, once a block or a picture is there to be seen in its
 * place.
 */
import { copyText } from '#core/theme/copy-text.ts'
import type { ReplyProgress } from '../records/reply-progress.ts'
import type { MdBlock } from './blocks/md-block.ts'

/** What the assistant is doing; null once some of what it writes is `drawn`. */
export function replyStatusText(progress: ReplyProgress, drawn: readonly MdBlock[]): string | null {
  switch (progress.phase) {
    case 'sending':
      return copyText('در حال ارسال…')
    case 'accepted':
      return preparationText(progress)
    case 'thinking':
      return copyText('در حال فکر کردن…')
    case 'researching': {
      const stage = researchStageText(progress.researchStage)
      // A count of 0 is left out along with a missing one.
      return progress.found ? `${stage} (${copyText('{n} منبع', { n: progress.found })})` : stage
    }
    case 'generatingImage':
      return copyText('در حال ساخت تصویر… معمولاً چند لحظه طول می‌کشد.')
    default:
      // This also takes any phase not named above. Pictures count as well as blocks, so a reply of
      // images alone ends the status.
      return drawn.length + progress.images.length === 0 ? copyText('در حال نوشتن…') : null
  }
}

function preparationText({ researchFailed, sources, modelName }: ReplyProgress): string {
  // Failure is asked first, since sources may be set at the same time and would promise research
  // that the answer lacks.
  if (researchFailed) return copyText('دسترسی به منابع آنلاین با مشکل روبه‌رو شد؛ پاسخ بدون اطلاعات به‌روز آماده می‌شود.')
  // Compared with null, so that a finished research with 0 sources is still reported.
  if (sources !== null) return copyText('{n} منبع بررسی شد؛ در حال آماده‌سازی پاسخ…', { n: sources })
  return copyText(modelName === null ? 'در حال انتخاب مدل مناسب…' : 'در حال آماده‌سازی پاسخ…')
}

/**
 * A stage that isn't listed gets the general search text, so a new one from the server needs no
 * change here to be shown.
 */
const stageTexts = new Map([
  ['planning', 'در حال بررسی سؤال…'],
  ['reviewing', 'در حال بررسی منابع…'],
  ['reading', 'در حال خواندن صفحه‌ها…'],
  ['ranking', 'در حال مقایسه اطلاعات…'],
  ['synthesizing', 'در حال آماده‌سازی پاسخ…'],
])

/** What a research is at. */
const researchStageText = (stage: string | null) => copyText(stageTexts.get(stage ?? '') ?? 'در حال جست‌وجو…')
