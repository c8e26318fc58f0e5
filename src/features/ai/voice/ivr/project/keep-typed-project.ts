import type { JsonMap } from '#core/api/json.ts'
import { isSame, keepTyped } from '#features/ai/hub/texts/keep-typed.ts'
import { type IvrMessage, IvrProject } from '../records/ivr-project.ts'

/** Whether the user reads and hears the same in both, as the server stores them. */
export const isSameContent = (one: IvrProject, other: IvrProject): boolean => isSame(contentOf(one), contentOf(other))

function contentOf(project: IvrProject): JsonMap {
  const { lock_version, ...content } = IvrProject.toSaveJson(project)
  return { ...content, messages: project.messages.map(({ id, ...message }) => message) }
}

/** What the server makes of a project that it is sent. */
export const asStored = (project: IvrProject): IvrProject => IvrProject.fromJson(IvrProject.toSaveJson(project))

interface ServerProjects {
  readonly before: IvrProject
  readonly sent: readonly IvrProject[]
  readonly now: IvrProject
}

/** As `keepTyped` does it, for every field, script and setting by itself. */
export function keepTypedProject(typed: IvrProject, { before, sent, now }: ServerProjects): IvrProject {
  const isNew = ({ id }: IvrMessage) => !before.messages.some((known) => known.id === id)
  // The server may have stored a new message though its answer was lost.
  const named = (project: IvrProject): IvrProject => ({
    ...project,
    messages: project.messages.map((message, position) => {
      const stored = now.messages[position]
      const isStored = message.id === null && sent.length > 0 && stored?.kind === message.kind && isNew(stored)
      return isStored ? { ...message, id: stored.id } : message
    }),
  })
  const [mine, sentByMe] = [named(typed), sent.map(named)]
  const keep = <Part extends JsonMap>(partOf: (project: IvrProject) => Part) =>
    keepTyped(partOf(mine), { before: partOf(before), sent: sentByMe.map(partOf), now: partOf(now) })

  return {
    ...now,
    ...keep(({ businessName, businessType, tone, voiceId, style, speed }) => ({
      businessName,
      businessType,
      tone,
      voiceId,
      style,
      speed,
    })),
    details: keep(({ details }) => details),
    settings: keep(({ settings }) => settings),
    messages: [
      ...now.messages.map((message) => ({
        ...message,
        ...keep(({ messages }) => ({ ...messages.find(({ id }) => id === message.id) })),
      })),
      ...mine.messages.filter(({ id }) => id === null),
    ],
  }
}
