/** The publications with the user's own record and the team's. Every page behind the log-in needs them. */
export const accountPublications = ['professionalProfile', 'colleagues', 'appEvents'] as const
