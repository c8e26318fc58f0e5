import { ok } from '#backend/core/answers.ts'
import { type Feature, newRoutes } from '#backend/core/api.ts'

export const configRoutes: Feature = ({ startConfig }) => newRoutes().get('/config', (c) => ok(c, startConfig.answer))
