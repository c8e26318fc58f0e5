/*
 * Keeps written product descriptions by owner, each with all its versions. Reading and removing go
 * through OwnedThings; changes are made on an entry's versions directly, after which the caller
 * has to call touch.
 */
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { Versions } from '#backend/core/versions.ts'
import type { WrittenDescription } from './written-description.ts'

export interface ProductContent {
  id: string
  owner: Owner
  /** Of the shop's own goods. */
  ref?: string
  category: string
  versions: Versions<WrittenDescription>
  updatedAt: string
}

/** The product descriptions that were written. */
export class ProductContents {
  readonly #all = new OwnedThings<ProductContent>('این توضیحات پیدا نشد؛ شاید حذف شده باشد.')

  constructor(private readonly clock: Clock) {}

  /**
   * A caller may give the time itself, else it is now. The first version and the entry get the
   * same one.
   */
  add(
    text: WrittenDescription,
    about: Pick<ProductContent, 'owner' | 'category' | 'ref'>,
    updatedAt = this.clock.iso(),
  ) {
    const versions = new Versions(this.clock, text, { label: 'متن نخست', at: updatedAt })
    return this.#all.add({ id: newId('desc'), versions, updatedAt, ...about })
  }

  of(owner: Owner): ProductContent[] {
    return this.#all.of(owner)
  }

  /**
   * Leaves it to the caller to deal with a missing entry; find is for callers that can't go on
   * without one.
   */
  get(owner: Owner, id: string): ProductContent | undefined {
    return this.#all.get(owner, id)
  }

  find(owner: Owner, id: string): ProductContent {
    return this.#all.find(owner, id)
  }

  remove(content: ProductContent): void {
    this.#all.remove(content)
  }

  /**
   * A new version doesn't move this time by itself. The routes and the tool call this after they
   * have changed something.
   */
  touch(content: ProductContent): void {
    content.updatedAt = this.clock.iso()
  }
}
