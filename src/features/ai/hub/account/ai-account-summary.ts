import {
  type JsonMap,
  readBoolField,
  readDouble,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import { readMoneyField } from '#core/api/money.ts'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { formatCreditsRoundDown } from '#ui/format/numbers.ts'
import { nonEmptyOrNull } from '#ui/format/texts.ts'
import { ReasoningModeSettings } from './reasoning-mode-settings.ts'

/** The user's AI account: what they have, what they can buy, and what the chat may do. */
export type AiAccountSummary = ReturnType<typeof AiAccountSummary.fromJson>

export const AiAccountSummary = {
  fromJson(json: JsonMap) {
    const subscription = readMapOrNull(json, 'subscription')
    const freePlan = readMapOrNull(json, 'free_plan')
    return {
      credits: AiCreditBalance.fromJson(readMapField(json, 'credits')),
      subscription: subscription && AiSubscriptionStatus.fromJson(subscription),
      /** Paid for; they begin when the one before ends. */
      nextSubscriptions: readMapList(json, 'next_subscriptions').map(AiSubscriptionStatus.fromJson),
      plans: readMapList(json, 'plans').map(AiPlan.fromJson),
      packages: readMapList(json, 'packages').map(AiCreditPackage.fromJson),
      features: AiFeatureFlags.fromJson(readMapField(json, 'features')),
      defaults: AiChatDefaults.fromJson(readMapField(json, 'defaults')),
      reasoning: ReasoningModeSettings.fromJson(readMapField(json, 'reasoning')),
      welcomeBonus: AiWelcomeBonus.fromJson(readMapField(json, 'welcome_bonus')),
      freePlan: freePlan && AiFreePlan.fromJson(freePlan),
      allModelsNote: readNote(json, 'all_models_note'),
    }
  },
}

/** Credits as decimal texts, such as "1250.5000". */
export type AiCreditBalance = ReturnType<typeof AiCreditBalance.fromJson>

export const AiCreditBalance = {
  fromJson(json: JsonMap) {
    const total = readStringField(json, 'total', '0')
    return {
      total,
      /** As the user reads it. */
      totalLabel:
        readDouble(readStringField(json, 'total')) === null
          ? readStringField(json, 'total_label', '0')
          : formatCreditsRoundDown(total),
      /** Held for what runs now. */
      reserved: readStringField(json, 'reserved', '0'),
      purchased: readStringField(json, 'purchased', '0'),
      promotional: readStringField(json, 'promotional', '0'),
      subscription: readStringField(json, 'subscription', '0'),
      expiresNextAt: readStringOrNull(json, 'expires_next_at'),
      expiresNextAmount: readStringOrNull(json, 'expires_next_amount'),
    }
  },
}

/** Nothing can be paid for with these. */
export const hasNoAiCredit = ({ total }: Pick<AiCreditBalance, 'total'>): boolean => !((readDouble(total) ?? 0) > 0)

export type AiSubscriptionStatus = ReturnType<typeof AiSubscriptionStatus.fromJson>

const AiSubscriptionStatus = {
  fromJson: (json: JsonMap) => ({
    plan: readLtrStringOrNull(json, 'plan'),
    planKey: readStringOrNull(json, 'plan_key'),
    /** "active", "scheduled", "pending", "past_due", "cancelled", "expired", "suspended" or something newer. */
    status: readStringField(json, 'status'),
    /** Its benefits are in force now. */
    entitled: readBoolField(json, 'entitled'),
    /** Of one that has yet to begin. */
    startsAt: readStringOrNull(json, 'starts_at'),
    periodEnd: readStringOrNull(json, 'period_end'),
    endsAt: readStringOrNull(json, 'ends_at'),
  }),
}

export type AiPlan = ReturnType<typeof AiPlan.fromJson>

const AiPlan = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    name: readLtrStringField(json, 'name'),
    description: readLtrStringOrNull(json, 'description'),
    price: readMoneyField(json, 'price'),
    periodDays: readIntField(json, 'period_days'),
    monthlyCreditsLabel: readStringField(json, 'monthly_credits_label'),
    badge: readLtrStringOrNull(json, 'badge'),
    isFeatured: readBoolField(json, 'is_featured'),
    allModels: readBoolField(json, 'all_models'),
    highlights: readPlanHighlights(json),
    /** When it starts and what becomes of the plan that runs now, where that says something. */
    startNote: readNote(json, 'start_note'),
  }),
}

export type AiCreditPackage = ReturnType<typeof AiCreditPackage.fromJson>

const AiCreditPackage = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    name: readLtrStringField(json, 'name'),
    creditsLabel: readStringField(json, 'credits_label'),
    price: readMoneyField(json, 'price'),
  }),
}

const AiFeatureFlags = {
  fromJson: (json: JsonMap) => ({
    attachments: readBoolField(json, 'attachments'),
    voice: readBoolField(json, 'voice'),
    webResearch: readBoolField(json, 'web_research'),
    reasoning: readBoolField(json, 'reasoning'),
    liveVoice: readBoolField(json, 'live_voice'),
  }),
}

const AiChatDefaults = {
  fromJson: (json: JsonMap) => ({
    /** The model that a new chat begins with. */
    selection: readStringField(json, 'selection', 'mode:auto'),
    maxPromptCharacters: readIntField(json, 'max_prompt_characters', 12_000),
  }),
}

const AiWelcomeBonus = {
  fromJson: (json: JsonMap) => ({
    available: readBoolField(json, 'available'),
    credits: readStringField(json, 'credits', '0'),
    creditsLabel: readLtrStringField(json, 'credits_label'),
  }),
}

export type AiFreePlan = ReturnType<typeof AiFreePlan.fromJson>

const AiFreePlan = {
  fromJson: (json: JsonMap) => ({
    name: readLtrStringField(json, 'name'),
    credits: readStringField(json, 'credits', '0'),
    creditsLabel: readLtrStringField(json, 'credits_label'),
    /** How long the free credits last. */
    days: readIntField(json, 'days'),
    allModels: readBoolField(json, 'all_models'),
    description: readNote(json, 'description'),
    highlights: readPlanHighlights(json),
  }),
}

const readNote = (json: JsonMap, key: string) => nonEmptyOrNull(readLtrStringField(json, key).trim())

const readPlanHighlights = (json: JsonMap): string[] =>
  readStringList(json, 'highlights').flatMap((line) => (line.trim() ? [wrapLtrRuns(line.trim())] : []))
