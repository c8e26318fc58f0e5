/*
 * Turns a feature's icon name into a drawing through a fixed table. A name that the table lacks,
 * such as the empty one of a plain-text feature, gets the check mark.
 */
import {
  AddIcon,
  CheckIcon,
  ClockIcon,
  CrownIcon,
  GameIcon,
  type IconDrawing,
  LockIcon,
  NetworkIcon,
  SecurityIcon,
  TagIcon,
  UserIcon,
} from '#ui/icons.tsx'

const icons = new Map<string, IconDrawing>([
  ['tag', TagIcon],
  ['shield', SecurityIcon],
  ['wifi', NetworkIcon],
  ['offline', GameIcon],
  ['user', UserIcon],
  ['lock', LockIcon],
  ['plus', AddIcon],
  ['crown', CrownIcon],
  ['clock', ClockIcon],
])

/** The drawing for what the server calls a capacity's feature. */
export const psFeatureIcon = (key: string): IconDrawing => icons.get(key) ?? CheckIcon
