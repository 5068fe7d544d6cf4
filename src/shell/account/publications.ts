/** The records on which every page behind the log-in relies: the own one and the team's. The start page asks for them. */
export const accountPublications = ['professionalProfile', 'colleagues', 'appEvents'] as const
