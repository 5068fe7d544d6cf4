/** A whole program, as a block on the calendar and as a card for a new task. */
export const programLook = { icon: 'calendar', colour: '#7D7D7D' } as const
