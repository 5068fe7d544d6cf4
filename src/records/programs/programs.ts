export interface ProgramWeeks {
  weeks: { weekDays?: ProgramDay[] }[]
}

interface ProgramDay {
  /** Counts the days of the whole program, from 1. */
  dayNumber: number
  dayTasks: { id: string }[]
}

/** The tasks of some days, which are counted from 0 over the whole program. */
export function getProgramTaskIdsByProgram(program: ProgramWeeks, dayIndexes: readonly number[]): string[] {
  return program.weeks
    .flatMap((week) => week.weekDays ?? [])
    .filter((day) => dayIndexes.includes(day.dayNumber - 1))
    .flatMap((day) => day.dayTasks.map((task) => task.id))
}
