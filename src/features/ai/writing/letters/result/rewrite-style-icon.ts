import { BriefcaseBusiness, FoldHorizontal, HandHeart, Leaf, Smile, Target } from 'lucide-react'
import { AiIcon, alongText, type IconDrawing } from '#ui/icons.tsx'

const icons = new Map<string, IconDrawing>([
  ['formal', BriefcaseBusiness],
  ['professional', BriefcaseBusiness],
  ['shorter', alongText(FoldHorizontal)],
  ['friendly', Smile],
  ['assertive', Target],
  ['polite', HandHeart],
  ['natural', Leaf],
])

export const rewriteStyleIcon = (style: string): IconDrawing => icons.get(style) ?? AiIcon
