import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { columnsFrom, EqualColumns } from './EqualColumns.tsx'

export const title = 'Equal columns'

const columns = columnsFrom([[600, 4]], 2)

export default function EqualColumnsDemo() {
  return (
    <EqualColumns columns={columns} maxRows={2}>
      {['آمریکا', 'انگلستان', 'آلمان', 'ترکیه', 'امارات'].map((country) => (
        <AppCard key={country}>{country}</AppCard>
      ))}
    </EqualColumns>
  )
}
