/*
 * Draws a variant part by part, in the order that partsFor gives for the channel rather than that
 * of the variant's own map. Each part comes with its label and a length count against the limit
 * for that channel. Given onEditPart, each part also gets an edit handler bound to its name.
 */
import { ResultPart } from '#features/ai/hub/result/ResultPart.tsx'
import { DirectionalText } from '../../DirectionalText.tsx'
import { LengthCount } from '../../LengthCount.tsx'
import type { AdVariant } from '../ad-content.ts'
import { type AdCopyConfig, adPartLabel, limitFor, partsFor } from '../ad-copy-config.ts'

interface AdVariantTextProps {
  variant: AdVariant
  channel: string
  language: string
  config: AdCopyConfig
  isLocked?: boolean
  onEditPart?: (part: string) => void
}

/** One wording of an ad, as its channel shows it. */
export function AdVariantText({ variant, channel, language, config, isLocked, onEditPart }: AdVariantTextProps) {
  const parts = partsFor(config, channel)
  // Only the first match becomes the heading: if a channel lists both a headline and a hook, the
  // later one is set as body text.
  const title = parts.find((part) => part === 'headline' || part === 'hook')
  return parts.map((part) => {
    const text = variant.parts.get(part)
    // Skips parts the variant doesn't have; an empty string still gets its row.
    if (text === undefined) return null
    return (
      <ResultPart
        key={part}
        part={part}
        label={adPartLabel(config, part)}
        text={text}
        isLocked={isLocked}
        onEdit={onEditPart && (() => onEditPart(part))}
      >
        <div>
          <DirectionalText
            as="div"
            type={part === title ? 'heading-4' : 'body-1'}
            weight={part === 'cta' ? 600 : undefined}
            lineHeight={1.8}
            text={text}
            language={language}
            style={{ whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}
            data-selectable
            data-testid={`part-text-${part}`}
          />
          <LengthCount text={text} limit={limitFor(config, channel, part)} data-testid={`limit-${part}`} />
        </div>
      </ResultPart>
    )
  })
}
