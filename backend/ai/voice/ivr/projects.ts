/*
 * Holds the projects of each owner and the rules by which their content changes. A new project
 * gets its messages from a starter and the ready lines; later edits go through change, which
 * raises the lock version and makes the project a draft again. Builds are added to the same
 * project objects from outside, and the status shown to clients is derived from the draft flag and
 * that list.
 */
import type { z } from 'zod'
import { fail, type Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { defaultVoice, findVoice, type Manner } from '../voices.ts'
import { kindLabel, starters } from './ivr-options.ts'
import { tracksFor } from './music/tracks.ts'
import type { newProjectShape, projectShape } from './project-shape.ts'
import { readyLines } from './ready-messages.ts'
import { type Render, renderJson } from './renders/render.ts'

type NewProject = z.output<z.ZodObject<typeof newProjectShape>>
type SavedProject = z.output<z.ZodObject<typeof projectShape>>

/**
 * Unlike in the saved shape, the id is never null here: create and save give one to each message
 * that lacks it.
 */
interface Message {
  id: string
  kind: string
  title: string
  script: string
  enabled: boolean
}

/** What the user writes and chooses. */
export type ProjectContent = Omit<SavedProject, 'lock_version' | 'messages'> & { messages: Message[] }

export interface Project {
  id: string
  owner: Owner
  /** Rises with each change, so that nobody stores over what somebody else has written. */
  lockVersion: number
  /**
   * An edit puts a new object here instead of writing into the old one, so a build that has
   * already taken the content keeps what it was ordered for.
   */
  content: ProjectContent
  /** Latest first. */
  renders: Render[]
  /** Changed since its files were made, or without any. */
  isDraft: boolean
  /** Somebody else works on it too. */
  isShared?: boolean
}

/** The telephone menus that customers work on. */
export class Projects {
  readonly #all = new OwnedThings<Project>('این پروژه پیدا نشد.')

  constructor(private readonly clock: Clock) {}

  create(owner: Owner, { starter, ...wishes }: NewProject): Project {
    // An unknown starter falls back to the first one instead of failing.
    const { kinds } = starters.find(({ key }) => key === starter) ?? starters[0]!
    // The scripts are written from the business details only here. A later save takes them as
    // sent, so new details don't rewrite them.
    const messages = kinds.map((kind) => ({
      id: newId('msg'),
      kind,
      title: kindLabel(kind),
      script: readyLines(kind, wishes).join('\n'),
      enabled: true,
    }))
    // The new project isn't stored yet, hence the 1: an owner with two projects gets number 3.
    const name = wishes.business_name || `تلفن گویا ${this.of(owner).length + 1}`
    const content = { ...wishes, name, messages }
    return this.#all.add({ id: newId('ivr'), owner, lockVersion: 1, content, renders: [], isDraft: true })
  }

  of(owner: Owner): Project[] {
    return this.#all.of(owner)
  }

  find(owner: Owner, id: string): Project {
    return this.#all.find(owner, id)
  }

  /** Takes the place of all there was, which must still be what the change began from. */
  save(project: Project, { lock_version: base, messages, ...content }: SavedProject): void {
    // Compared before anything is written. If two people open version 4, the first save makes it 5
    // and the second, still based on 4, is refused and gets the current project with the answer.
    if (base !== project.lockVersion) {
      fail('CONFLICT', 409, 'این پروژه جای دیگری تغییر کرده است؛ آخرین نسخه را می‌بینید.', {
        meta: { project: projectJson(project) },
      })
    }
    // Messages that are absent from the list are gone afterwards.
    this.change(project, {
      ...content,
      messages: messages.map((message) => ({ ...message, id: message.id ?? newId('msg') })),
    })
  }

  change(project: Project, content: Partial<ProjectContent>): void {
    // The merge is shallow: fields that aren't given stay, but details, settings or messages are
    // replaced as a whole.
    project.content = { ...project.content, ...content }
    project.lockVersion += 1
    project.isDraft = true
  }

  /** What a colleague does ten seconds after it was opened here. */
  changeElsewhere(project: Project): void {
    this.clock.after(10, () => {
      // Read when the time has come, not when the timer is set, so edits made in those ten seconds
      // survive.
      const [first, ...others] = project.content.messages
      if (!first) return
      const addition = '\nاین شعبه جمعه‌ها هم باز است.'
      // Adds the line, or takes it away if it is there already, so each call makes a real change.
      // As it passes through change, a save based on the earlier version then meets a conflict.
      const script = first.script.includes(addition) ? first.script.replace(addition, '') : first.script + addition
      this.change(project, { messages: [{ ...first, script }, ...others] })
    })
  }
}

/** Whoever reads the messages, and how. */
export const mannerOf = (wishes: Pick<ProjectContent, 'voice_profile_id' | 'style' | 'speed'>): Manner => ({
  voice: findVoice(wishes.voice_profile_id) ?? defaultVoice,
  style: wishes.style,
  speed: wishes.speed,
})

/**
 * A draft with at least one listed build counts as changed; without any it was never built.
 */
const statusOf = ({ isDraft, renders }: Project): [status: string, label: string] => {
  if (!isDraft) return ['ready', 'فایل‌ها آماده است']
  return renders.length > 0 ? ['changed', 'تغییر کرده است'] : ['draft', 'پیش‌نویس']
}

export function projectJson(project: Project): Json {
  const { id, lockVersion, content, renders } = project
  const [status, status_label] = statusOf(project)
  return {
    id,
    status,
    status_label,
    lock_version: lockVersion,
    ...content,
    renders: renders.map(renderJson),
    recommended_music: tracksFor(content.business_type),
  }
}

export const projectSummary = (project: Project): Json => {
  const [status, status_label] = statusOf(project)
  return { id: project.id, name: project.content.name, status, status_label }
}
