/*
 * Says what clients may send about a project when they create it and when they save it. The shared
 * parts are plain maps of zod fields, not finished schemas, so that both shapes can spread them
 * and other modules can derive their types from the same source.
 */
import { z } from 'zod'
import { limitsFor } from './ivr-options.ts'

const text = z.string()

/**
 * Empty strings pass here, also in departments; half-filled rows are dropped later, when the lines
 * are written.
 */
const details = z.strictObject({
  days: text.optional(),
  open: text.optional(),
  close: text.optional(),
  holiday: text.optional(),
  return: text.optional(),
  website: text.optional(),
  promo: text.optional(),
  operator_key: text.optional(),
  departments: z
    .array(z.strictObject({ name: text, key: text }))
    .max(limitsFor(false).departments)
    .optional(),
})

export const businessShape = { business_name: text, business_type: text, tone: text, details }

/**
 * Each part may be absent: a build then goes without music, with the default gain or for the
 * "general" system. Unknown keys are refused.
 */
const settingsShape = z.strictObject({
  music: z
    .strictObject({
      mode: z.enum(['none', 'library', 'upload']),
      track: text.nullish(),
      upload_id: text.nullish(),
      upload_name: text.nullish(),
    })
    .optional(),
  mix: z.strictObject({ music_gain_db: z.number() }).optional(),
  export: z.strictObject({ system: text }).optional(),
})
export type IvrSettings = z.output<typeof settingsShape>

/** How it is spoken. */
export const mannerShape = {
  voice_profile_id: text.nullish(),
  style: text.nullish(),
  speed: z.number().positive(),
  settings: settingsShape,
}

export const newProjectShape = { starter: text, ...businessShape, ...mannerShape }

/**
 * Here lock_version is the version that the edit began from, and a message with a null id is a new
 * one.
 */
export const projectShape = {
  lock_version: z.number().int(),
  name: text,
  ...businessShape,
  ...mannerShape,
  messages: z
    .array(z.strictObject({ id: text.nullable(), kind: text, title: text, script: text, enabled: z.boolean() }))
    .max(limitsFor(false).messages),
}
