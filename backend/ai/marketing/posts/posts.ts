import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { fail } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { Versions } from '#backend/core/versions.ts'
import type { PostContent } from './post-content.ts'
import { noRemarks, type Remarks, readerWith } from './remarks.ts'
import type { Hook } from './written-hooks.ts'

export type PostTool = 'instagram_caption_generator' | 'reels_script_writer' | 'ad_copy_generator'

export interface Post {
  id: string
  owner: Owner
  tool: PostTool
  versions: Versions<PostContent>
  /** Other first lines to choose from; they outlive the versions. */
  hooks: Hook[]
  /** Of whoever read it last. */
  remarks: Remarks
  /** Notices of the check that the user doesn't want to see again. */
  dismissed: string[]
  status: 'draft' | 'generating' | 'completed' | 'failed'
  failure?: string
  brand?: { id: string; name: string }
  updatedAt: string
}

/** Captions, scripts and ads that were written. */
export class Posts {
  readonly #all = new OwnedThings<Post>('این محتوا پیدا نشد؛ شاید حذف شده باشد.')

  readonly #reader: ReturnType<typeof readerWith>

  constructor(
    private readonly clock: Clock,
    model: LanguageModel,
  ) {
    this.#reader = readerWith(model)
  }

  add(content: PostContent, about: Pick<Post, 'owner' | 'tool' | 'hooks'> & Partial<Post>): Post {
    const { updatedAt = this.clock.iso() } = about
    const versions = new Versions(this.clock, content, { label: 'متن نخست', at: updatedAt })
    return this.#all.add({
      id: newId('post'),
      versions,
      remarks: noRemarks,
      dismissed: [],
      status: 'completed',
      ...about,
      updatedAt,
    })
  }

  of(owner: Owner, tool: string): Post[] {
    return this.#all.of(owner).filter((post) => post.tool === tool)
  }

  get(owner: Owner, id: string): Post | undefined {
    return this.#all.get(owner, id)
  }

  find(owner: Owner, id: string): Post {
    return this.#all.find(owner, id)
  }

  /** For changes: refuses while it is still being written. */
  findReady(owner: Owner, id: string): Post {
    const post = this.find(owner, id)
    if (post.status === 'generating') {
      fail('CONFLICT', 409, 'این محتوا هنوز نوشته می‌شود؛ کمی صبر کنید.', { meta: { tool_code: 'busy' } })
    }
    if (post.status === 'failed') fail('CONFLICT', 409, 'این محتوا ساخته نشده است.', { meta: { tool_code: 'failed' } })
    return post
  }

  /** Has the model look at it as it stands now. */
  async read(post: Post): Promise<Remarks> {
    post.remarks = await this.#reader(post.versions.content)
    return post.remarks
  }

  remove(post: Post): void {
    this.#all.remove(post)
  }

  touch(post: Post): void {
    post.updatedAt = this.clock.iso()
    post.status = 'completed'
  }
}
