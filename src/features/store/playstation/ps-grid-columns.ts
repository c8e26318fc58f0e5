/*
 * Column steps for PlayStation grids, listed from wide to narrow.
 */
import { columnsFrom } from '#ui/layout/EqualColumns.tsx'

export const psGridColumns = columnsFrom(
  [
    [860, 3],
    [560, 2],
  ],
  1,
)
