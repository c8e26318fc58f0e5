import type { Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { creditText } from '#backend/core/credits.ts'
import type { Files } from '#backend/core/files.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import type { Run, Runs } from '#backend/core/runs.ts'
import { assetJson, type MediaAsset } from './media-asset.ts'
import { findModel } from './video-models.ts'
import type { VideoOrder } from './video-prices.ts'
import type { VideoProject } from './video-projects.ts'
import type { VideoSettings } from './video-settings.ts'
import { type VideoTool, videoToolTexts } from './video-tools.ts'

/** A video that is being made, or was. */
export interface Generation {
  id: string
  owner: Owner
  tool: VideoTool
  order: VideoOrder
  project?: VideoProject
  credits: number
  /** The job, for those that weren't there from the beginning. */
  run?: Run
  video?: MediaAsset
  failure?: string
  createdAt: string
  completedAt?: string
}

const keptDays = 30

export class Generations {
  readonly #generations = new OwnedThings<Generation>('این ویدئو پیدا نشد.')

  constructor(
    private readonly clock: Clock,
    private readonly files: Files,
    private readonly runs: Runs,
    private readonly settings: VideoSettings,
  ) {}

  add(generation: Generation): Generation {
    return this.#generations.add(generation)
  }

  /** Latest first. */
  of(owner: Owner, tool?: VideoTool): Generation[] {
    return this.#generations.of(owner).filter((generation) => !tool || generation.tool === tool)
  }

  find(owner: Owner, id: string): Generation {
    return this.#generations.find(owner, id)
  }

  /** With its files; a job that still runs is given up and costs nothing. */
  delete(generation: Generation): void {
    if (generation.run) this.runs.delete(generation.run)
    for (const address of [generation.video?.address, generation.video?.poster]) {
      if (address) this.files.withdraw(address)
    }
    this.#generations.remove(generation)
  }

  json(generation: Generation): Json {
    const { id, tool, order, credits, run, video, createdAt, completedAt } = generation
    const status = this.#statusOf(generation)
    const isExpired = status === 'completed' && createdAt < this.clock.iso(-keptDays * 86_400)
    const isActive = status !== 'completed' && status !== 'failed'
    const title = order.text || videoToolTexts[tool].name
    return {
      id,
      tool,
      tool_label: videoToolTexts[tool].name,
      status,
      stage: status === 'finalizing' ? 'finalizing_video' : null,
      model: { name: findModel(tool, order.model)?.json.name },
      prompt: order.text || null,
      credits: status === 'completed' ? creditText(credits) : null,
      credits_reserved: isActive ? creditText(credits) : null,
      video: video && !isExpired ? assetJson(video) : null,
      thumbnail: video?.poster
        ? { id: `${id}poster`, url: video.poster, width: video.width, height: video.height }
        : null,
      failure_message: status === 'failed' ? failureMessage(generation.failure ?? run?.members.failure_code) : null,
      created_at: createdAt,
      completed_at: completedAt ?? null,
      share: { title, file_name: this.settings.shareFileName ?? `${title.slice(0, 40)}.mp4` },
      expired: isExpired,
      elapsed_seconds: isActive ? Math.round((this.clock.now() - Date.parse(createdAt)) / 1000) : null,
    }
  }

  #statusOf({ run, failure }: Generation): string {
    if (run) return run.work?.stage?.key ?? run.status
    return failure ? 'failed' : 'completed'
  }
}

const failures: Record<string, string> = {
  no_faces: 'دنبال کردن چهره‌ها در این بخش ممکن نشد؛ بخش دیگری را انتخاب کنید. اعتباری کم نشد.',
  moderation: 'این درخواست با قوانین ساخت ویدئو سازگار نیست. اعتباری کم نشد.',
}

const failureMessage = (code: unknown): string => failures[String(code)] ?? 'ساخت این ویدئو انجام نشد. اعتباری کم نشد.'

export const newGenerationId = () => newId('video')
