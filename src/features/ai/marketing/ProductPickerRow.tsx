/*
 * Draws a pressable card that shows the chosen product's name, or an invitation to choose one. It
 * keeps no state of its own: presses go out through `onOpen` and `onClear`, and the row changes
 * once the parent passes another `product`.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { CloseIcon, ForwardIcon, Icon, PackageIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ProductSearchItem } from './products/product-contents-repository.ts'

interface ProductPickerRowProps {
  label: string
  /**
   * Undefined means nothing is chosen yet. That one value switches the name to the prompt, the
   * clear button to a forward arrow, and the end padding from 4 to 14.
   */
  product: ProductSearchItem | undefined
  disabled: boolean
  onOpen: () => void
  /**
   * Reached only while a product is shown and the row is enabled. The clear button's test id is
   * derived from the row's, so `ad-product` gives `ad-product-clear`.
   */
  onClear: () => void
  'data-testid': string
}

/** The product of the shop that a text is to be about. */
export function ProductPickerRow(props: ProductPickerRowProps) {
  const { label, product, disabled, onOpen, onClear, 'data-testid': testId } = props
  const copyText = useCopyText()
  return (
    <AppCard
      padding={{ start: 14, end: product ? 4 : 14, y: 8 }}
      onPress={onOpen}
      disabled={disabled}
      data-testid={testId}
    >
      <Row gap={12} style={{ minBlockSize: 48 }}>
        <Icon icon={PackageIcon} size={22} color="readable-accent" />
        <Column grow gap={2}>
          <Text type="body-3" color="text-muted">
            {label}
          </Text>
          <Text type="heading-6" lines={2}>
            {product ? wrapLtrRuns(product.name) : copyText('انتخاب محصول')}
          </Text>
        </Column>
        {product ? (
          <IconButton
            icon={CloseIcon}
            size={20}
            color="text-secondary"
            label={copyText('برداشتن')}
            onPress={disabled ? undefined : onClear}
            data-testid={`${testId}-clear`}
          />
        ) : (
          <Icon icon={ForwardIcon} size={17} color="text-muted" />
        )}
      </Row>
    </AppCard>
  )
}
