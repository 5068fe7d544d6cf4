import { BaseSequencer, type TestSpecification } from 'vitest/node'

/**
 * A fresh clone can't know how long its test files take. Those named here begin first, so that the rest doesn't end with
 * one of them running alone.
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
