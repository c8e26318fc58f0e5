import { drawnPerson, drawnScene } from '#backend/ai/media/drawn-people.ts'
import type { Generation, Generations } from '#backend/ai/media/videos/generations.ts'
import { newGenerationId } from '#backend/ai/media/videos/generations.ts'
import type { MediaAsset } from '#backend/ai/media/videos/media-asset.ts'
import { newId } from '#backend/core/ids.ts'
import { Owner } from '#backend/core/owner.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import { lendClip } from './sample-clips.ts'

interface SampleVideo {
  prompt: string
  daysAgo: number
  /** A drawing to show in place of the prompt. */
  picture?: string
  tool?: Generation['tool']
  aspect?: number
  failure?: string
}

const swap = (tool: Generation['tool'], shirt: string, daysAgo: number): SampleVideo => ({
  prompt: '',
  picture: drawnScene(854, 480, drawnPerson({ x: 640, y: 340, scale: 1.6, shirt })),
  tool,
  daysAgo,
})

/** The latest last. One has expired, another has failed. */
const samples: SampleVideo[] = [
  { prompt: 'پرنده‌ها بالای کویر هنگام غروب پرواز می‌کنند', daysAgo: 41 },
  { prompt: 'کوه دماوند در برف زمستان', daysAgo: 22 },
  swap('face_swap', '#2f6fb0', 18),
  { prompt: 'گل‌های لاله در باغ بهاری، دوربین آهسته نزدیک می‌شود', daysAgo: 15 },
  swap('character_swap', '#b5483f', 12),
  { prompt: 'گربه‌ای نارنجی در جنگل بارانی', daysAgo: 9 },
  { prompt: 'رقص نور در شهر', daysAgo: 8, failure: 'failed' },
  { prompt: 'ماشینی قرمز در خیابان‌های تهران، شب', daysAgo: 6, aspect: 9 / 16 },
  swap('face_swap', '#3f7d5b', 5),
  { prompt: 'قایقی سفید در دریای آرام، نور صبح', daysAgo: 3 },
  swap('character_swap', '#6a4c93', 2),
  { prompt: 'یک فنجان چای روی میز کنار پنجره، شب بارانی', daysAgo: 1 },
  { prompt: 'یک فنجان قهوه روی میز چوبی، بخار آرام، نور صبح', daysAgo: 0.2 },
]

const inWork = 'کوه و آسمان پرستاره، دوربین آهسته بالا می‌رود'

/** The sample customer's videos, made when somebody plays them. The latest is in work for another minute. */
export function addSampleVideos({ accounts, clock, files, runs }: Backend, generations: Generations): void {
  const owner = new Owner(accounts.byMobile(sampleMobile)!)

  const clipOf = ({ prompt, picture, aspect }: SampleVideo): MediaAsset => ({
    id: newId('clip'),
    seconds: 4,
    ...lendClip(files, { prompt, seconds: 4, aspect, picture }),
  })

  for (const sample of samples) {
    const { prompt, daysAgo, failure, tool = 'generator' } = sample
    generations.add({
      id: newGenerationId(),
      owner,
      tool,
      order: { model: 'auto', text: prompt, options: tool === 'generator' ? { duration: 3, audio: true } : {} },
      credits: 14,
      createdAt: clock.iso(-daysAgo * 86_400 - 60),
      completedAt: clock.iso(-daysAgo * 86_400),
      ...(failure ? { failure } : { video: clipOf(sample) }),
    })
  }

  const latest = generations.add({
    id: newGenerationId(),
    owner,
    tool: 'generator',
    order: { model: 'auto', text: inWork, options: { duration: 3 } },
    credits: 12,
    createdAt: clock.iso(-130),
  })
  latest.run = runs.start({ owner, key: 'the sample video in work', tool: 'video_generator', input: {} }, () => ({
    stages: [{ key: 'processing', label: 'در حال پردازش', seconds: 60 }],
    finish() {
      latest.video = clipOf({ prompt: inWork, daysAgo: 0 })
      latest.completedAt = clock.iso()
      return {}
    },
  }))
}
