import { useEffect, useEffectEvent, useRef } from 'react'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './Slider.module.css'

interface SliderProps {
  value: number
  min: number
  max: number
  /** The distance between two values; without it there are no steps. */
  step?: number
  /** The value in words: what a screen reader says. */
  valueText: string
  disabled?: boolean
  onChange: (value: number) => void
  /** The new value stands: the finger has let go, or a key or a screen reader has moved it. */
  onRelease?: (value: number) => void
  'aria-label': string
  'data-testid'?: string
}

/** A knob on a line. Numbers and time run from left to right. */
export function Slider({ valueText, step, onChange, onRelease, ...input }: SliderProps) {
  const { value, min, max } = input
  const element = useRef<HTMLInputElement>(null)
  const release = useEffectEvent((released: number) => onRelease?.(released))
  // React's `onChange` follows every move; the browser's own event comes at the end, also when a screen reader moves it.
  useEffect(() => {
    const slider = element.current!
    const settle = () => release(Number(slider.value))
    slider.addEventListener('change', settle)
    return () => slider.removeEventListener('change', settle)
  }, [])
  return (
    <input
      {...input}
      ref={element}
      type="range"
      dir="ltr"
      className={styles.slider}
      style={{ '--share': max > min ? (value - min) / (max - min) : 0 }}
      aria-valuetext={valueText}
      step={step ?? 'any'}
      onChange={(event) => onChange(Number(event.currentTarget.value))}
    />
  )
}

/** A slider under its name and its value. */
export function LabelledSlider({ label, ...slider }: Omit<SliderProps, 'aria-label'> & { label: string }) {
  return (
    <Column>
      <Row gap={12} justify="between">
        <Text type="label-2">{label}</Text>
        <Text type="label-2" color="text-secondary" dir="ltr" tabular>
          {slider.valueText}
        </Text>
      </Row>
      <Slider {...slider} aria-label={label} />
    </Column>
  )
}
