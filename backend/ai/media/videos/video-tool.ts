import { z } from 'zod'
import { type AiTool, aiTool } from '#backend/ai/hub/ai-tool.ts'
import { fail } from '#backend/core/answers.ts'
import type { Backend } from '#backend/parts.ts'
import { type Generation, type Generations, newGenerationId } from './generations.ts'
import { makeVideo } from './make-video.ts'
import type { MediaAsset } from './media-asset.ts'
import type { VideoPrices } from './video-prices.ts'
import type { VideoProject, VideoProjects } from './video-projects.ts'
import { canMakeVideos, type VideoTool, videoToolTexts } from './video-tools.ts'

interface Parts {
  projects: VideoProjects
  prices: VideoPrices
  generations: Generations
}

export const orderShape = { model: z.string(), text: z.string(), options: z.record(z.string(), z.unknown()) }

const input = { project: z.string(), quote: z.string(), ...orderShape }

const stages = [
  { key: 'queued', label: 'در صف', seconds: 1 },
  { key: 'submitted', label: 'در حال ارسال', seconds: 1 },
  { key: 'processing', label: 'در حال پردازش', seconds: 3 },
  { key: 'finalizing', label: 'در حال نهایی‌سازی', seconds: 1 },
]

/** A run of it begins a video, which is followed by its own calls. */
export const videoTool = (
  { clock, files, push }: Backend,
  { projects, prices, generations }: Parts,
  tool: VideoTool,
  texts: Pick<AiTool, 'summary' | 'icon'>,
): AiTool =>
  aiTool({
    ...videoToolTexts[tool],
    ...texts,
    resultKind: tool === 'generator' ? 'video_generation' : videoToolTexts[tool].slug,
    featured: true,
    needsNoModel: true,
    definition: () => ({}),
    input,
    start({ project: projectId, quote, ...order }, { owner }) {
      if (!canMakeVideos()) fail('PRODUCT_UNAVAILABLE', 409, 'ساخت ویدئو اینجا ممکن نیست.')
      const project = projects.find(owner, projectId)
      if (isIncomplete(project, order.text)) fail('VALIDATION_FAILED', 422, 'برای ساخت ویدئو چیزی انتخاب نشده است.')
      if (project.pending.length > 0) fail('VALIDATION_FAILED', 422, 'ویدئوی مرجع هنوز آماده نشده است.')
      const credits = prices.accept(owner.customer!, project, order, quote)
      const generation: Generation = {
        id: newGenerationId(),
        owner,
        tool,
        order,
        // As it stands now: it can be changed while the video is made.
        project: projects.copy(project),
        credits,
        createdAt: clock.iso(),
      }
      let making: Promise<MediaAsset>
      return {
        stages,
        credits,
        members: { options: { ...order.options, generation: generation.id } },
        begin(run) {
          generations.add(Object.assign(generation, { run }))
          making = makeVideo(files, generation.project!, order)
          // Whoever waits for it hears of its failure.
          making.catch(() => {})
          void run.ended.then(() => {
            generation.completedAt = clock.iso()
            if (run.status !== 'completed') return
            push.send(owner.customer!, {
              notification: { title: 'ویدئوی شما آماده است', body: order.text || videoToolTexts[tool].name },
              data: { type: 'ai.video.completed', route: `/ai/videos/${generation.id}` },
            })
          })
        },
        async finish() {
          generation.video = await making
          return {}
        },
      }
    },
  })

const isIncomplete = ({ tool, references, referenceVideos, people }: VideoProject, text: string): boolean =>
  tool === 'generator'
    ? text.trim() === '' && references.length + referenceVideos.length === 0
    : !people.some(({ replacement }) => replacement)
