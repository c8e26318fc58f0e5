/*
 * Column counts by width for a grid, and its greatest width.
 */
import { columnsFrom } from '#ui/layout/EqualColumns.tsx'

export const psGridLayout = {
  columns: columnsFrom(
    [
      [860, 3],
      [560, 2],
    ],
    1,
  ),
  maxWidth: 1100,
}
