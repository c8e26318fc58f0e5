import { Notifier } from '#core/state/notifier.ts'
import type { StoriesRepository } from './stories-repository.ts'
import { isActive, type StoriesFeed, type StoryItem } from './story.ts'

interface StoriesState {
  readonly feed: StoriesFeed
  /** Ids of those that were seen on this phone. */
  readonly seen: ReadonlySet<string>
}

/** Browsers take a longer wait for none at all. */
const longestWait = 86_400_000

/** The stories of the feed and which of them are new; told anew whenever one expires. */
export class StoriesNotifier extends Notifier<StoriesState> {
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(
    private readonly repository: StoriesRepository,
    feed: StoriesFeed,
  ) {
    super({ feed, seen: new Set(Object.keys(repository.readSeen())) })
  }

  protected override onOpen() {
    this.#scheduleExpiryRefresh()
  }

  protected override onClose() {
    clearTimeout(this.#timer)
  }

  #scheduleExpiryRefresh() {
    const expiries = activeStories(this.state).map(({ expiresAt }) => expiresAt)
    if (expiries.length === 0) return
    const wait = Math.min(...expiries) - Date.now() + 500
    this.#timer = setTimeout(
      () => {
        this.update({})
        this.#scheduleExpiryRefresh()
      },
      Math.min(wait, longestWait),
    )
  }

  markSeen(story: StoryItem) {
    const { seen } = this.state
    if (seen.has(story.id)) return
    this.update({ seen: new Set([...seen, story.id]) })
    void this.repository.writeSeen(story)
  }
}

export const activeStories = ({ feed }: StoriesState): StoryItem[] => feed.stories.filter((story) => isActive(story))

const isNew =
  ({ seen }: StoriesState) =>
  ({ id, isSeen }: StoryItem) =>
    !isSeen && !seen.has(id)

/** Where the viewer begins among the active stories. */
export function startIndex(state: StoriesState): number {
  return state.feed.startsWithFirstUnseen ? Math.max(0, activeStories(state).findIndex(isNew(state))) : 0
}

type StoryRingState = 'none' | 'seen' | 'fresh'

export function storyRingStateOf(state: StoriesState): StoryRingState {
  const active = activeStories(state)
  if (active.length === 0) return 'none'
  return active.some(isNew(state)) ? 'fresh' : 'seen'
}
