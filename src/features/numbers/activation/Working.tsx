import { Spinner } from '#ui/buttons/Spinner.tsx'
import { useReducedMotion } from '#ui/effects/reduced-motion.ts'
import { Icon, type IconDrawing } from '#ui/icons.tsx'

interface WorkingProps {
  /** Stands in where nothing is to move. */
  icon: IconDrawing
  size: number
}

/** Something goes on by itself. */
export function Working({ icon, size }: WorkingProps) {
  const look = { size, color: 'readable-accent' } as const
  return useReducedMotion() ? <Icon icon={icon} {...look} /> : <Spinner {...look} />
}
