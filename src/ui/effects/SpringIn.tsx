import type { ReactNode } from 'react'
import styles from './SpringIn.module.css'

/** For what the user has waited for: it springs in, and a check mark in it draws itself. */
export const SpringIn = ({ children }: { children: ReactNode }) => <div className={styles.box}>{children}</div>
