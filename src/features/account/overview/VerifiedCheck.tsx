import { BadgeCheck } from 'lucide-react'
import styles from './account.module.css'

/** The blue badge known from other networks; the same in every theme. */
export const VerifiedCheck = () => <BadgeCheck aria-hidden size={24} className={styles.check} />
