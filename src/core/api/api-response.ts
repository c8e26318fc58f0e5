import type { JsonMap } from './json.ts'

/** The answer of a call that succeeded. */
export class ApiResponse<T> {
  constructor(
    readonly data: T,
    readonly meta: JsonMap = {},
    readonly message: string | null = null,
  ) {}

  /** A paged list goes on after this page. */
  get hasMore(): boolean {
    return this.meta.has_more === true
  }
}
