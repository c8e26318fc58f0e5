/*
 * Describes the tool that enlarges a photo two, three or four times and does the work of a run.
 * The definition tells the client which scales, formats and limits there are; start checks a
 * request against them and gives back the price, the stages and a finish function. The enlarging
 * itself waits in finish, so a request that is refused costs no picture work. The result is stored
 * as a child of its source.
 */
import { z } from 'zod'
import { type AiTool, aiTool } from '#backend/ai/hub/ai-tool.ts'
import { optionsOf } from '#backend/ai/hub/options.ts'
import { refuse } from '#backend/core/answers.ts'
import { enlarge } from '../pictures.ts'
import { type AiImages, formatOf } from './ai-images.ts'
import { imageSection, lowQuality } from './image-limits.ts'

const slug = 'image_upscaler'
/**
 * Told to the client in the definition and enforced in start, so that both speak of the same
 * limit.
 */
const maxOutputPixels = 64_000_000

export const upscaler = (images: AiImages): AiTool =>
  aiTool({
    slug,
    name: 'افزایش کیفیت عکس',
    description: 'عکس‌های کوچک و تار را بزرگ‌تر و واضح‌تر می‌کند.',
    summary: 'عکس‌های تار را واضح‌تر کنید',
    icon: 'image-up',
    resultKind: 'image',
    needsNoModel: true,
    price: 'هر عکس 2 اعتبار',
    definition: () => ({
      submit_label: 'افزایش کیفیت',
      busy_label: 'در حال افزایش کیفیت…',
      feedback_reasons: [
        { key: 'still_blurry', label: 'هنوز تار است' },
        { key: 'unnatural', label: 'غیرطبیعی شده است' },
        lowQuality,
      ],
      image: imageSection(slug, {
        operation: 'upscale',
        timing: { seconds_base: 2, seconds_per_megapixel: 1.2 },
        scales: optionsOf({ '2': '2 برابر', '3': '3 برابر', '4': '4 برابر' }),
        output_formats: optionsOf({ jpeg: 'JPEG', png: 'PNG', webp: 'WebP' }),
        max_output_pixels: maxOutputPixels,
        features: { background_handoff: true },
        notice: 'عکس بزرگ‌تر و لبه‌هایش واضح‌تر می‌شود؛ جزئیاتی که در عکس نیست ساخته نمی‌شود.',
      }),
    }),
    input: {
      image_id: z.string(),
      scale: z.enum(['2', '3', '4']).optional(),
      format: z.enum(['jpeg', 'png', 'webp']).optional(),
    },
    start({ image_id: id, scale = '2', format: wanted }, { owner }) {
      const source = images.find(owner, id)
      // With no format asked for, the source's own is kept, so a see-through PNG stays
      // see-through.
      const format = wanted ?? formatOf(source)
      const factor = Number(scale)
      // Both sides grow, so the pixels grow by the square of the factor: 4000 × 3000 is 12
      // million, which makes 48 million at 2 and passes, but 108 million at 3 and is refused.
      if (source.width * source.height * factor ** 2 > maxOutputPixels) {
        refuse('scale', 'خروجی بیش از اندازه بزرگ می‌شود؛ بزرگ‌نمایی کمتری انتخاب کنید.')
      }
      // JPEG has no alpha channel, so a see-through source loses its transparency there. This is
      // settled before the work and used twice in finish: for the notice to the customer and for
      // the facts of the new image.
      const isFlattened = source.hasAlpha && format === 'jpeg'
      return {
        credits: 2,
        stages: [
          { key: 'reading', label: 'در حال آماده کردن عکس', seconds: 1 },
          { key: 'enlarging', label: 'در حال بزرگ و واضح کردن عکس', seconds: 1 },
        ],
        finish: async () => {
          const made = await enlarge(await source.load(), factor, format)
          const notices = isFlattened
            ? [
                {
                  code: 'flattened',
                  text: 'قالب JPEG پس‌زمینهٔ شفاف ندارد؛ پس‌زمینه سفید شد. برای پس‌زمینهٔ شفاف PNG را انتخاب کنید.',
                },
              ]
            : []
          // The settings hold the scale and format that were really used, defaults included: a
          // request with an image id alone is stored with scale "2" and the source's format.
          const image = images.addMade(source, { type: 'upscaled', settings: { scale, format }, notices }, made)
          // Brings the stored facts in line with the flattened file, as the source they belong to
          // was see-through.
          if (isFlattened) image.hasAlpha = false
          return { result: images.resultOf(image, source) }
        },
      }
    },
  })
