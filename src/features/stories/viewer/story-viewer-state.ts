import { environmentConfigProvider, imageLoaderProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { openTarget } from '#ui/links/open-target.ts'
import { storiesFeedProvider, storiesProvider, storiesRepositoryProvider } from '../providers.ts'
import { activeStories, startIndex } from '../stories-notifier.ts'
import { isActive, type StoryItem } from '../story.ts'

/** What keeps a story from going on, beside the pause button. */
type Hold = 'finger' | 'background' | 'other page'

interface StoryViewerValues {
  /** None until they are known. */
  readonly stories: readonly StoryItem[]
  readonly index: number
  /** Another number for each story shown: what loads for an earlier one no longer counts. */
  readonly showing: number
  readonly media: 'loading' | 'ready' | 'failed'
  /** The shown picture, once it has loaded. */
  readonly picture: string | null
  readonly isPaused: boolean
  readonly holds: ReadonlySet<Hold>
  readonly isMuted: boolean
  /** The server's own words for the time, in place of how long ago it was. */
  readonly showsLabel: boolean
}

interface StoryViewerOptions {
  readonly navigator: Navigator
  /** The viewer's own page. */
  readonly pageId: number
  /** The story that a link names. */
  readonly firstStory?: string
}

type StoryVideo = Pick<HTMLVideoElement, 'play' | 'pause' | 'muted' | 'currentTime' | 'duration'>

/** Plays one story after another. */
export class StoryViewerState extends Notifier<StoryViewerValues> {
  #video: StoryVideo | undefined
  /** Milliseconds of the shown story. */
  #elapsed = 0
  #isViewed = false
  #hasLeft = false
  #stops: (() => void)[] = []

  constructor(
    private readonly container: Container,
    private readonly options: StoryViewerOptions,
  ) {
    super({
      stories: [],
      index: 0,
      showing: 0,
      media: 'loading',
      picture: null,
      isPaused: false,
      holds: new Set(),
      isMuted: true,
      showsLabel: false,
    })
  }

  get #repository() {
    return this.container.read(storiesRepositoryProvider)
  }

  get #story(): StoryItem | undefined {
    return this.state.stories[this.state.index]
  }

  get #isStopped(): boolean {
    return this.state.isPaused || this.state.holds.size > 0
  }

  protected override onOpen() {
    const { navigator, pageId } = this.options
    const look = setInterval(() => this.#pruneExpired(), 1000)
    this.#stops = [
      () => clearInterval(look),
      navigator.subscribe(() => this.setHeld('other page', navigator.current.id !== pageId)),
      appLifecycle.listen((state) => {
        const isAway = state === 'paused'
        this.setHeld('background', isAway)
        if (isAway) void this.#repository.events.flush({ isLeaving: true })
        else this.setHeld('finger', false)
      }),
    ]
    void this.#start()
  }

  protected override onClose() {
    for (const stop of this.#stops) stop()
    void this.#repository.events.flush()
  }

  async #start() {
    const { firstStory } = this.options
    const stories = await this.#findStories()
    if (!this.isOpen) return
    if (stories.length === 0) return this.leave()
    const asked = stories.findIndex(({ id }) => id === firstStory)
    this.showStory(firstStory ? Math.max(0, asked) : startIndex(this.container.read(storiesProvider)), stories)
  }

  /** A link may be newer than what was loaded. */
  async #findStories(): Promise<StoryItem[]> {
    const { container } = this
    const { firstStory } = this.options
    const known = () => activeStories(container.read(storiesProvider))
    if (known().some(({ id }) => !firstStory || id === firstStory)) return known()
    const { loading } = container.read(storiesFeedProvider)
    await (loading ? container.load(storiesFeedProvider) : container.reload(storiesFeedProvider)).catch(() => {})
    return known()
  }

  showStory(index: number, stories = this.state.stories) {
    this.#elapsed = 0
    this.#isViewed = false
    this.#video?.pause()
    this.#video = undefined
    const showing = this.state.showing + 1
    this.update({ stories, index, showing, media: 'loading', picture: null, showsLabel: false })
    const story = stories[index]!
    if (!story.videoUrl) void this.#loadPicture(story, showing)
    const next = stories[index + 1]
    if (next && !next.videoUrl) void this.#fetchPicture(next).catch(() => {})
  }

  async #fetchPicture({ imageUrl }: StoryItem): Promise<string> {
    if (!imageUrl) throw new Error('a story without a picture')
    return this.container.read(imageLoaderProvider).fetch(imageUrl)
  }

  async #loadPicture(story: StoryItem, showing: number) {
    try {
      const picture = await this.#fetchPicture(story)
      if (this.state.showing === showing) this.update({ picture })
    } catch {
      this.onMediaFailed(showing)
    }
  }

  /** To be called once the picture, or the first one of the video, can be seen. */
  onMediaReady(showing: number) {
    const story = this.#story
    if (!story || showing !== this.state.showing || this.state.media === 'ready') return
    this.update({ media: 'ready' })
    this.#repository.events.note(story, 'impression')
    this.container.read(storiesProvider.notifier).markSeen(story)
    this.#applyPlayback()
  }

  onMediaFailed(showing: number) {
    if (showing === this.state.showing) this.update({ media: 'failed' })
  }

  onVideoEnded(showing: number) {
    if (showing === this.state.showing) this.next()
  }

  /** Takes the player of the shown video; gives what lets go of it. */
  readonly attachVideo = (video: StoryVideo | null) => {
    if (!video) return
    this.#video = video
    this.#applyPlayback()
    return () => {
      video.pause()
      if (this.#video === video) this.#video = undefined
    }
  }

  #applyPlayback() {
    const video = this.#video
    if (!video) return
    video.muted = this.state.isMuted
    if (this.#isStopped || this.state.media !== 'ready') return video.pause()
    video.play().catch((refusal: Error) => {
      // Some browsers refuse sound until the page has been touched.
      if (refusal.name === 'NotAllowedError' && !this.state.isMuted) this.toggleSound()
    })
  }

  /** Lets time pass. Gives how much of the story is over, from 0 to 1. */
  tick(milliseconds: number): number {
    const story = this.#story
    if (!story || this.state.media !== 'ready') return 0
    if (this.#video) this.#elapsed = this.#video.currentTime * 1000
    else if (!this.#isStopped) this.#elapsed += milliseconds
    const duration = this.#video ? this.#video.duration * 1000 : story.displayDuration
    this.#noteView(story, duration)
    if (!this.#video && this.#elapsed >= duration) this.next()
    return Math.min(this.#elapsed / duration, 1) || 0
  }

  #noteView(story: StoryItem, duration: number) {
    const { minViewTime } = this.container.read(storiesProvider).feed
    if (this.#isViewed || this.#elapsed < Math.min(minViewTime, 0.9 * duration)) return
    this.#isViewed = true
    this.#repository.events.note(story, 'view')
  }

  next() {
    const { index, stories } = this.state
    if (index < stories.length - 1) this.showStory(index + 1)
    else this.leave()
  }

  /** The first story starts again. */
  previous() {
    const { index } = this.state
    if (index > 0) return this.showStory(index - 1)
    this.#elapsed = 0
    if (this.#video) this.#video.currentTime = 0
  }

  togglePause() {
    this.update({ isPaused: !this.state.isPaused })
    this.#applyPlayback()
  }

  toggleSound() {
    this.update({ isMuted: !this.state.isMuted })
    this.#applyPlayback()
  }

  toggleLabel() {
    this.update({ showsLabel: !this.state.showsLabel })
  }

  setHeld(hold: Hold, isHeld: boolean) {
    const { holds } = this.state
    if (holds.has(hold) === isHeld) return
    this.update({ holds: new Set(isHeld ? [...holds, hold] : [...holds].filter((other) => other !== hold)) })
    this.#applyPlayback()
  }

  /** Follows the story's button. At once: browsers block a tab that opens after an answer. */
  openCta() {
    const story = this.#story
    if (!story?.cta) return
    this.#repository.events.note(story, 'click')
    void this.#repository.postCtaClick(story)
    this.leave()
    const { siteUrl } = this.container.read(environmentConfigProvider)
    openTarget(this.options.navigator, siteUrl, { url: story.cta.url })
  }

  /** Closes the viewer's own page, once, whatever lies on top of it. */
  leave() {
    if (this.#hasLeft) return
    this.#hasLeft = true
    const { navigator, pageId } = this.options
    navigator.keepPages(({ id }) => id !== pageId)
  }

  #pruneExpired() {
    const { stories, index } = this.state
    const left = stories.filter((story) => isActive(story))
    if (left.length === stories.length) return
    if (left.length === 0) return this.leave()
    const current = stories[index]!
    if (left.includes(current)) return this.update({ stories: left, index: left.indexOf(current) })
    const following = stories.slice(index).find((story) => left.includes(story))
    this.showStory(following ? left.indexOf(following) : left.length - 1, left)
  }
}
