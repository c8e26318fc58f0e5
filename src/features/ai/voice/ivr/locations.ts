export const ivrPath = '/ai/tools/ivr-voice-generator'

/** A project's page; without one a new project begins. */
export const ivrLocation = (projectId?: string): string =>
  projectId === undefined ? ivrPath : `${ivrPath}?project=${encodeURIComponent(projectId)}`
