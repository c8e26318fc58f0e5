import type { Page } from 'playwright-core'
import { correctHeaders } from '#backend/correct-headers.ts'
import type {} from './keep-tokens.ts'

/** Signs in with the real calls and leaves the tokens where the application finds them at its next start. */
export async function signIn(page: Page, address: string, mobile: string): Promise<void> {
  const post = async (path: string, body: object) => {
    const response = await fetch(`${address}/api/v1${path}`, {
      method: 'POST',
      headers: correctHeaders(),
      body: JSON.stringify(body),
    })
    const answer = await response.json()
    if (!answer.success) throw new Error(`${path} answered ${answer.code}: ${answer.message}`)
    return answer.data
  }

  const { challenge } = await post('/auth/otp/request', { mobile, policy_acceptance: true })
  const { code } = await (await fetch(`${address}/backend/control/code/${mobile}`)).json()
  const { tokens } = await post('/auth/otp/verify', { challenge, code })
  await page.goto(`${address}/e2e/support/keep-tokens.html`)
  await page.evaluate((tokens) => window.keepTokens(tokens), tokens)
}
