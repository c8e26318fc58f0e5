import type { Chance } from '#backend/pictures/chance.ts'

/** What a game's picture shows, from far to near. The title stands at its foot. */
export type Scene = (next: Chance) => string[]
