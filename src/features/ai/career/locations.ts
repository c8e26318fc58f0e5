export const resumeBuilderLocation = '/ai/tools/resume-builder'
export const careerProfileLocation = `${resumeBuilderLocation}/profile`

export const resumeLocation = (id: string) => `${resumeBuilderLocation}/resumes/${encodeURIComponent(id)}`

/** Fits a resume to a job posting, at first this one. */
export const jobTargetingLocation = (resumeId?: string) =>
  resumeId === undefined
    ? `${resumeBuilderLocation}/job`
    : `${resumeBuilderLocation}/job?resume=${encodeURIComponent(resumeId)}`
