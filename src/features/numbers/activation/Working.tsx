import { Spinner } from '#ui/buttons/Spinner.tsx'
import type { KitColor } from '#ui/colors.ts'
import { useReducedMotion } from '#ui/effects/reduced-motion.ts'
import { Icon, type IconDrawing } from '#ui/icons.tsx'

interface WorkingProps {
  /** Stands in where nothing is to move. */
  icon: IconDrawing
  size: number
  color?: KitColor
}

/** Something goes on by itself. */
export function Working({ icon, size, color = 'readable-accent' }: WorkingProps) {
  return useReducedMotion() ? <Icon icon={icon} size={size} color={color} /> : <Spinner size={size} color={color} />
}
