/** What happens to a file, or to several, of which the form holds those that the user has chosen by now. */
export interface FileStatus<Files> {
  /** On their way to the server, or there. */
  readonly sent?: Files
  readonly status?: string
}

/** None before they are sent. */
export const statusOf = <Files>(chosen: Files, { sent, status }: FileStatus<Files>): string | undefined =>
  sent === chosen ? status : undefined
