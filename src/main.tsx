import '#app/theme/theme.css'
import { bootstrap } from '#app/bootstrap.tsx'

void bootstrap(Date.now())
