/** The lists into which a professional's clients fall; a collaborator has only the first. */
export const clientTables = ['allActiveClients', 'asigned', 'pending', 'archived', 'leads'] as const

export type ClientTable = (typeof clientTables)[number]
