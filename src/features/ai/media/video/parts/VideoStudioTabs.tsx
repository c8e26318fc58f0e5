import { useCopyText } from '#core/theme/copy-text.ts'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'

interface VideoStudioTabsProps {
  showsSamples: boolean
  onChange: (showsSamples: boolean) => void
}

/** The tool itself, or what others have made with it. */
export function VideoStudioTabs({ showsSamples, onChange }: VideoStudioTabsProps) {
  const copyText = useCopyText()
  const items = [
    { value: 'form', label: copyText('ساخت ویدئو') },
    { value: 'samples', label: copyText('نمونه ویدئو') },
  ]
  return (
    <div data-testid="video-studio-tabs">
      <SegmentedChoice
        name="video-studio"
        items={items}
        selected={showsSamples ? 'samples' : 'form'}
        onSelect={(value) => onChange(value === 'samples')}
      />
    </div>
  )
}
