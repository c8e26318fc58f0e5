/*
 * Takes in the text of a job posting over HTTP and keeps it for its owner under a new id. The
 * route settles which text counts and checks its length before `JobPostings.add` stores it; `find`
 * gives it back by that id, to the same owner.
 */
import type { Hono } from 'hono'
import { z } from 'zod'
import { refuseLong } from '#backend/ai/hub/refuse-long.ts'
import { fail, ok, refuse } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { readBody } from '#backend/core/read.ts'
import { limitsOf } from './career-options.ts'

interface JobPosting {
  id: string
  owner: Owner
  /** The application's idempotency key. */
  key: string
  text: string
}

/** The one link that can be read here. */
export const samplePostingUrl = 'https://jobs.example.com/front-end'

const samplePosting = `استخدام توسعه‌دهندهٔ فرانت‌اند در شرکت پارس‌کالا
دنبال همکاری هستیم که تجربهٔ خرید مشتری‌های ما را سریع‌تر کند.
مهارت‌های ضروری: React، TypeScript و Next.js
آشنایی با GraphQL و تست خودکار لازم است.
آشنایی با Docker مزیت است.
محل کار: تهران، دو روز دورکاری در هفته`

const keptHours = 24

/** Postings for which somebody wants to fit a resume, for a day. */
export class JobPostings {
  readonly #all = new OwnedThings<JobPosting>()

  constructor(private readonly clock: Clock) {}

  add(owner: Owner, key: string, text: string): JobPosting {
    // Only this owner's postings are searched, so two owners may use the same key. A repeated key
    // gives back the first posting, even if the text differs this time.
    const known = this.#all.of(owner).find((posting) => posting.key === key)
    if (known) return known
    const posting = this.#all.add({ id: newId('job'), owner, key, text })
    // 24 × 3600 = 86,400 seconds, counted from the first add: a repeat has returned above and
    // doesn't extend it.
    this.clock.after(keptHours * 3600, () => this.#all.remove(posting))
    return posting
  }

  find(owner: Owner, id: string): JobPosting {
    const posting = this.#all.get(owner, id)
    return posting ?? fail('NOT_FOUND', 404, 'این آگهی دیگر در دسترس نیست؛ دوباره آن را بفرستید.')
  }
}

export function jobRoutes(postings: JobPostings): Hono<ApiEnv> {
  return newRoutes().post('/ai/career/jobs', signedIn, async (c) => {
    const { text, url, idempotency_key } = await readBody(c, {
      text: z.string().optional(),
      url: z.string().optional(),
      source_type: z.enum(['share', 'url', 'paste']),
      idempotency_key: z.string().min(16),
    })
    if (url && url !== samplePostingUrl) refuse('url', 'این لینک باز نشد؛ متن آگهی را کپی کنید و اینجا بچسبانید.')
    // The link wins over a text sent with it. A missing text becomes empty and, like one of mere
    // spaces, fails the check for 40 characters below.
    const posting = url ? samplePosting : (text?.trim() ?? '')
    if (posting.length < 40) refuse('text', 'متن آگهی کوتاه است؛ شرح کار و مهارت‌ها را هم بیاورید.')
    refuseLong('text', posting, limitsOf(false).max_job_description_chars)
    const { id } = postings.add(c.var.owner, idempotency_key, posting)
    return ok(c, { job: { id } })
  })
}
