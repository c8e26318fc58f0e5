/*
 * Offers to open a finished image in the other of the two image tools. The current tool's config
 * decides which tool comes next, the catalogue decides whether it can be offered, and a press
 * navigates with the image's id in the address.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { aiToolCatalogueProvider } from '#features/ai/hub/tools/providers.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { ContinueIcon } from '#ui/icons.tsx'
import type { AiImage } from '../ai-image.ts'
import type { ImageToolConfig } from '../image-tool-config.ts'
import type { ImageToolState } from '../image-tool-state.ts'
import { imageToolLocation } from '../locations.ts'

interface HandoffButtonProps {
  state: ImageToolState
  image: AiImage
  disabled: boolean
}

/** Carries a result into the other image tool, where the user is offered that. */
export function HandoffButton({ state, image, disabled }: HandoffButtonProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { config } = useNotifierState(state)
  const { value: tools = [] } = useWatch(aiToolCatalogueProvider)
  const next = handoffAction(config)
  // Both conditions are needed: the feature flag and the tool's presence in the catalogue. Until
  // the catalogue has a value its list is empty, so the button stays hidden.
  if (!next || !tools.some(({ slug }) => slug === next.tool)) return null
  return (
    <AppButton
      variant="secondary"
      icon={ContinueIcon}
      label={copyText(next.label)}
      onPress={disabled ? undefined : () => void navigator.push(imageToolLocation(next.tool, image.id))}
      data-testid="result-handoff"
    />
  )
}

/**
 * The flag is read from the tool being left, not the one being entered. An upscaler with
 * background_handoff leads to the background remover.
 */
function handoffAction({ isUpscale, features }: ImageToolConfig) {
  if (isUpscale) {
    return features.has('background_handoff')
      ? ({ tool: 'image_background_remover', label: 'حذف پس‌زمینهٔ همین عکس' } as const)
      : undefined
  }
  return features.has('upscale_handoff')
    ? ({ tool: 'image_upscaler', label: 'افزایش کیفیت همین عکس' } as const)
    : undefined
}
