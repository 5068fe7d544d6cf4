import { BaseSequencer, type TestSpecification } from 'vitest/node'

/**
 * Starts the test files named here first, so that no long one is left to run alone at the end. A fresh clone has no
 * record of how long its test files take.
 */
export function longestFirst(...names: string[]) {
  const isLong = ({ moduleId }: TestSpecification) =>
    names.some((name) => moduleId.endsWith(`/${name}.test.ts`))
  return class extends BaseSequencer {
    override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
      const sorted = await super.sort(files)
      return [...sorted.filter(isLong), ...sorted.filter((file) => !isLong(file))]
    }
  }
}
