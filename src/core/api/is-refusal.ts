import { ApiException } from './api-exception.ts'

/** Whether the server has said no: then nothing was done. After a lost answer nobody knows. */
export const isRefusal = (failure: unknown): boolean => failure instanceof ApiException && !failure.isUnanswered
