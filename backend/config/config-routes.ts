/*
 * Answers "/config" with the start configuration as it stands at each request.
 */
import { ok } from '#backend/core/answers.ts'
import { newRoutes } from '#backend/core/api.ts'
import type { Feature } from '#backend/parts.ts'

export const configRoutes: Feature = ({ startConfig }) => newRoutes().get('/config', (c) => ok(c, startConfig.answer))
