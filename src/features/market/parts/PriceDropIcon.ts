/*
 * Passes the TrendingDown drawing through alongText once, when the module loads.
 */
import { TrendingDown } from 'lucide-react'
import { alongText } from '#ui/icons.tsx'

export const PriceDropIcon = alongText(TrendingDown)
