import type { Hono } from 'hono'
import type { z } from 'zod'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import type { Json } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes } from '#backend/core/api.ts'
import type { Owner } from '#backend/core/owner.ts'
import type { Run, RunPlan } from '#backend/core/runs.ts'
import type { Backend } from '#backend/parts.ts'

/** What a tool is called, as lists show it. */
interface ToolTexts {
  slug: string
  name: string
  description: string
  /** In short, for lists. */
  summary: string
  icon: string
  resultKind: string
  /** The last part of its location, where that isn't the slug. */
  place?: string
  featured?: boolean
  /** What customers are told of it before they pay. */
  price?: string
  /** Its work is real while no language model is connected. */
  needsNoModel?: boolean
}

export interface ToolContext {
  owner: Owner
  /** A run that the input names, such as its "source_run". Ends the call when the owner has none of that id, or nothing came of it. */
  earlier: (runId: string) => Run
}

export interface AiTool<Shape extends z.ZodRawShape = z.ZodRawShape> extends ToolTexts {
  /** What else the application is told: the form, its limits … Guests may get others. */
  definition: (isGuest: boolean) => Json
  /** How many runs a guest has each day. Without any, only customers may use the tool. */
  guestRuns?: number
  /** Exactly what a run's body may hold besides "idempotency_key" and "stream". */
  input: Shape
  /** May refuse the input. */
  start: (input: z.output<z.ZodObject<Shape>>, context: ToolContext) => RunPlan
}

/** What a studio brings: its tools, and the calls for what these make. */
export type Studio = (backend: Backend) => { tools: AiTool[]; routes?: Hono<ApiEnv> }

/** A studio that is made up of several, each with what only its own tools remember. */
export const joinStudios =
  (studios: readonly Studio[]): Studio =>
  (backend) => {
    const opened = studios.map((open) => open(backend))
    const routes = newRoutes()
    for (const studio of opened) if (studio.routes) routes.route('/', studio.routes)
    return { routes, tools: opened.flatMap(({ tools }) => tools) }
  }

/** Has `start` know the types of its input. */
export const aiTool = <Shape extends z.ZodRawShape>(tool: AiTool<Shape>): AiTool => tool as unknown as AiTool

export const toolPath = ({ slug, place }: ToolTexts) => `/ai/tools/${place ?? slug.replaceAll('_', '-')}`

const withoutModel = 'هنوز مدل زبانی وصل نیست؛ نوشته‌ها نمونه‌اند و اعتبار این سرور آزمایشی است.'

/** As "/ai/tools" describes it. */
export function toolJson(tool: AiTool, isGuest: boolean, model: LanguageModel): Json {
  const { notice, ...definition } = tool.definition(isGuest)
  const price = !isGuest && tool.price && `هزینه: ${tool.price}.`
  return {
    slug: tool.slug,
    name: tool.name,
    description: tool.description,
    summary: tool.summary,
    icon: tool.icon,
    path: toolPath(tool),
    result_kind: tool.resultKind,
    availability: { available: true },
    presentation: { featured: tool.featured ?? false },
    ...definition,
    notice: [!model.name && !tool.needsNoModel && withoutModel, notice, price].filter(Boolean).join(' ') || null,
  }
}
