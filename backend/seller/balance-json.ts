import type { Json } from '#backend/core/answers.ts'
import { type Account, accountLabels, type Ledger } from '#backend/market/ledger.ts'
import type { Store } from '#backend/market/store.ts'
import { toman } from '#backend/market/toman.ts'

const accounts = Object.keys(accountLabels) as Account[]

/** What the panel and the finance page show of a store's money. */
export const balanceJson = (ledger: Ledger, store: Store): Json => ({
  balance: Object.fromEntries(accounts.map((account) => [account, toman(ledger.balance(store, account))])),
  balance_labels: accountLabels,
})
