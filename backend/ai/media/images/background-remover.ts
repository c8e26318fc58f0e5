import { z } from 'zod'
import { type AiTool, aiTool } from '#backend/ai/hub/ai-tool.ts'
import { failedRun } from '#backend/ai/hub/failed-run.ts'
import { optionsOf } from '#backend/ai/hub/options.ts'
import { cutOut } from '../pictures.ts'
import type { AiImages } from './ai-images.ts'
import { backgrounds, color, withBackground } from './backgrounds.ts'
import { imageSection, lowQuality } from './image-limits.ts'

const slug = 'image_background_remover'
const maxPoints = 200
const share = z.number().min(0).max(1)

const nothingFound = 'در این عکس چیزی پیدا نشد که از پس‌زمینه جدا شود؛ دور سوژه خط بکشید یا عکس دیگری انتخاب کنید.'

/** No finger gets a line right onto the photo's edge. */
const upToEdge = (place: number) => (place < 0.04 ? 0 : place > 0.96 ? 1 : place)

export const backgroundRemover = (images: AiImages): AiTool =>
  aiTool({
    slug,
    name: 'حذف پس‌زمینه',
    description: 'پس‌زمینهٔ عکس را با لبه‌های تمیز برمی‌دارد و پس‌زمینهٔ تازه می‌گذارد.',
    summary: 'پس‌زمینهٔ عکس را با لبه‌های تمیز بردارید',
    icon: 'image-cutout',
    resultKind: 'image',
    needsNoModel: true,
    price: 'هر عکس 2 اعتبار',
    place: 'background-remover',
    definition: () => ({
      submit_label: 'حذف پس‌زمینه',
      busy_label: 'در حال حذف پس‌زمینه…',
      feedback_reasons: [
        { key: 'rough_edges', label: 'لبه‌ها تمیز نبود' },
        { key: 'wrong_subject', label: 'بخشی به‌اشتباه ماند یا حذف شد' },
        lowQuality,
      ],
      image: imageSection(slug, {
        operation: 'background_removal',
        timing: { seconds_base: 3, seconds_per_megapixel: 0.4 },
        backgrounds: optionsOf({ transparent: 'شفاف', white: 'سفید', custom: 'رنگ دلخواه' }),
        output_formats: [
          { key: 'png', label: 'PNG' },
          { key: 'webp', label: 'WebP', description: 'کم‌حجم‌تر' },
        ],
        features: { region: true, custom_background: true, upscale_handoff: true },
        region: { min_points: 3, max_points: maxPoints },
      }),
    }),
    input: {
      image_id: z.string(),
      background: z.enum(backgrounds).optional(),
      color: color.optional(),
      format: z.enum(['png', 'webp']).optional(),
      region: z
        .array(z.tuple([share, share]))
        .min(3)
        .max(maxPoints)
        .optional(),
    },
    start({ image_id: id, background = 'transparent', color, format = 'png', region }, { owner }) {
      const source = images.find(owner, id)
      const outline = region?.map(([x, y]) => [upToEdge(x), upToEdge(y)] as const)
      return {
        credits: 2,
        stages: [
          { key: 'reading', label: 'در حال آماده کردن عکس', seconds: 1 },
          { key: 'cutting', label: 'در حال جدا کردن سوژه از پس‌زمینه', seconds: 1 },
        ],
        finish: async () => {
          const made = await cutOut(await source.load(), { outline, format })
          if (!made) return failedRun(nothingFound)
          const cut = images.addMade(source, { type: 'background_removed', settings: { format } }, made)
          const image = await withBackground(images, cut, { background, color })
          return { result: images.resultOf(image, source) }
        },
      }
    },
  })
