/*
 * Keeps customers, their sessions and access tokens in memory, and decides whose request it is.
 * `openSession` starts a session, `issueTokens` gives it a pair of tokens, `authenticate` checks
 * the access token of a request, and `refresh` trades a refresh token for a new pair. A session
 * counts only while it is in `sessions`; entries of `access` may outlive it.
 */
import { randomBytes } from 'node:crypto'
import { fail } from './answers.ts'
import type { Clock } from './clock.ts'
import { newId } from './ids.ts'

interface Kyc {
  status: string
  label: string | null
  required: boolean
  action_required: boolean
  verify_url: string | null
  note: string | null
}

export const noKyc: Kyc = {
  status: 'not_required',
  label: null,
  required: false,
  action_required: false,
  verify_url: null,
  note: null,
}

export interface Customer {
  id: string
  mobile: string
  displayName: string | null
  nameLocked: boolean
  avatarUrl: string | null
  memberSince: string
  kyc: Kyc
  preferences: { service_updates: boolean; promotional: boolean }
  restrictions: { message: string; scope_label: string }[]
}

export interface Device {
  platform: string
  name: string
  appVersion: string
}

export interface Session {
  id: string
  customer: Customer
  device: Device
  refreshToken: string
  /** Still taken: the answer that brought its successor may have been lost. */
  replacedRefreshToken?: string
  createdAt: string
  lastSeenAt: string
}

const accessSeconds = 15 * 60

export class Accounts {
  customers: Customer[] = []
  sessions: Session[] = []
  /**
   * By access token. `refreshToken` is the one issued in the same pair, which lets `authenticate`
   * see whether the client holds the newest pair.
   */
  access = new Map<string, { session: Session; refreshToken: string; expiresAt: number }>()

  constructor(private readonly clock: Clock) {}

  /** Takes over who is signed in, so that a new back end in place of `earlier` signs nobody out. */
  adopt({ customers, sessions, access }: Pick<Accounts, 'customers' | 'sessions' | 'access'>): void {
    // Shares the same arrays and map instead of copying them, so the tokens keep pointing to the
    // very session objects in `sessions`, as `authenticate` requires.
    Object.assign(this, { customers, sessions, access })
  }

  byMobile(mobile: string): Customer | undefined {
    return this.customers.find((customer) => customer.mobile === mobile)
  }

  create(mobile: string, details: Partial<Customer> = {}): Customer {
    // `details` come last and win over the defaults. `kyc` is a copy, so that changing one
    // customer's doesn't change `noKyc`.
    const customer: Customer = {
      id: newId('cus'),
      mobile,
      displayName: null,
      nameLocked: false,
      avatarUrl: null,
      memberSince: this.clock.iso(),
      kyc: { ...noKyc },
      preferences: { service_updates: true, promotional: true },
      restrictions: [],
      ...details,
    }
    this.customers.push(customer)
    return customer
  }

  openSession(customer: Customer, device: Device, { daysAgo = 0 } = {}): Session {
    const now = this.clock.iso(-daysAgo * 86_400)
    const session = {
      id: newId('ses'),
      customer,
      device,
      refreshToken: newToken('vlr_'),
      createdAt: now,
      lastSeenAt: now,
    }
    this.sessions.push(session)
    return session
  }

  /** A new pair of tokens. The session's previous refresh token stops working once they are used. */
  issueTokens(session: Session) {
    const access = newToken('vla_')
    session.refreshToken = newToken('vlr_')
    const { refreshToken } = session
    this.access.set(access, { session, refreshToken, expiresAt: this.clock.now() + accessSeconds * 1000 })
    return {
      access_token: access,
      refresh_token: session.refreshToken,
      access_expires_at: this.clock.iso(accessSeconds),
      session_id: session.id,
    }
  }

  refresh(refreshToken: string) {
    const session = this.sessions.find((candidate) =>
      [candidate.refreshToken, candidate.replacedRefreshToken].includes(refreshToken),
    )
    if (!session) fail('REFRESH_INVALID', 401, 'اعتبار ورود شما تمام شده است. دوباره وارد شوید.')
    // If the client sends R1 and the answer with R2 gets lost, R1 still matches above and brings
    // R3; R2 then no longer works.
    session.replacedRefreshToken = refreshToken
    return this.issueTokens(session)
  }

  /** The session that an "Authorization" header names; fails as a real server does when it is over. */
  authenticate(header: string): Session {
    const access = this.access.get(header.replace(/^Bearer /, ''))
    if (!access) fail('AUTH_REQUIRED', 401, 'برای ادامه وارد حساب خود شوید.')
    const { session, refreshToken, expiresAt } = access
    // Ending a session leaves its access tokens in the map, so the list decides. This comes before
    // the expiry check: an ended session is reported as revoked even when its token has also
    // expired.
    if (!this.sessions.includes(session)) fail('SESSION_REVOKED', 401, 'از این دستگاه خارج شده‌اید. دوباره وارد شوید.')
    if (this.clock.now() >= expiresAt) fail('TOKEN_EXPIRED', 401, 'اعتبار ورود شما تمام شده است. دوباره وارد شوید.')
    // Only an access token of the newest pair proves that its refresh token arrived too; an older
    // one leaves the replaced token usable.
    if (refreshToken === session.refreshToken) session.replacedRefreshToken = undefined
    session.lastSeenAt = this.clock.iso()
    return session
  }

  endSessions(ended: (session: Session) => boolean): void {
    this.sessions = this.sessions.filter((session) => !ended(session))
  }
}

function newToken(prefix: string): string {
  return `${prefix}${randomBytes(24).toString('hex')}`
}
