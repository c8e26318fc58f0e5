import '#app/theme/theme.css'
import '#app/secure-store.ts'
import { bootstrap } from '#app/bootstrap.tsx'

void bootstrap(Date.now())
