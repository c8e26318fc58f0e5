import { ok } from '../core/answers.ts'
import { type Feature, newRoutes } from '../core/api.ts'

export const configRoutes: Feature = ({ startConfig }) => newRoutes().get('/config', (c) => ok(c, startConfig.answer))
