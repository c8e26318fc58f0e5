/*
 * Opens a bottom sheet where the user takes a ready swatch or types hex digits, and resolves with
 * the colour they confirm. Swatches and text field write to the same state, the digits without
 * "#". The colour is parsed from those digits on each render and drives the sample, the pressed
 * swatch and the button, so these can't disagree. The button can be pressed only while the digits
 * parse, and it passes the parsed colour to the sheet's `close`.
 */
import { useState } from 'react'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { allowOnly } from '#ui/fields/input-formatters.ts'
import { parseHexColor } from '#ui/format/texts.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'
import { Text } from '#ui/text/Text.tsx'
import styles from './HexColorPicker.module.css'

/**
 * Each must be unique, as it serves as React key, and written just as `parseHexColor` gives it
 * back: a swatch shows as pressed by plain string equality.
 */
const swatches = [
  '#ffffff',
  '#000000',
  '#f5f5f5',
  '#e0e0e0',
  '#1e88e5',
  '#00c896',
  '#43a047',
  '#fdd835',
  '#fb8c00',
  '#e53935',
  '#d81b60',
  '#8e24aa',
]

/** Has the user choose a colour such as "#00c896"; nothing when they think better of it. */
export const askCustomColor = (initial: string): Promise<string | undefined> =>
  showAppBottomSheet<string>({
    title: copyText('رنگ دلخواه'),
    build: (close) => <HexColorPicker initial={initial} onChoose={close} />,
  })

interface HexColorPickerProps {
  initial: string
  onChoose: (color: string) => void
}

/**
 * Made once outside the component, so that the field gets the same array on each render.
 */
const hexDigits = [allowOnly(/[\da-f]/i)]

function HexColorPicker({ initial, onChoose }: HexColorPickerProps) {
  const copyText = useCopyText()
  // `initial` counts for the first render only; "#00c896" becomes "00c896", the form the field
  // edits.
  const [code, setCode] = useState(initial.replace('#', ''))
  const color = parseHexColor(code)
  return (
    <Column gap={16}>
      <div className={styles.swatches}>
        {swatches.map((swatch) => (
          <button
            key={swatch}
            type="button"
            aria-label={swatch}
            aria-pressed={swatch === color}
            className={styles.swatch}
            style={{ background: swatch }}
            onClick={() => setCode(swatch.slice(1))}
            data-testid={`swatch-${swatch}`}
          />
        ))}
      </div>
      <Row gap={12} align="end">
        <span className={styles.sample} style={{ background: color ?? undefined }} />
        <div style={{ flex: 1 }}>
          <AppTextField
            label={copyText('کد رنگ')}
            end={<Text color="text-muted">#</Text>}
            dir="ltr"
            mono
            formatters={hexDigits}
            maxLength={6}
            value={code}
            onChange={setCode}
            data-testid="color-code"
          />
        </div>
      </Row>
      <PrimaryButton
        label={copyText('همین رنگ')}
        onPress={color ? () => onChoose(color) : undefined}
        data-testid="color-done"
      />
    </Column>
  )
}
