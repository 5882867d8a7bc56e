import { defineConfig } from "vitest/config"
import { BaseSequencer, type TestSpecification } from "vitest/node"

/** Files that run for minutes, each in one process. */
const LONGEST = /tests\/(sweep|screens\/\w+)\.test\.ts$/

/** Starts with the longest files and ends with the shortest, so that no core is idle while the last ones run. */
class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const rank = ({ moduleId, project }: TestSpecification) =>
      LONGEST.test(moduleId) ? 0 : project.name === "whole" ? 1 : 2
    return (await super.sort(files)).sort((a, b) => rank(a) - rank(b))
  }
}

export default defineConfig({
  test: {
    sequence: { sequencer: LongestFirst },
    // Keeps compiled sources for the next process and the next run.
    experimental: { fsModuleCache: true },
    // Many tests provoke faults on purpose; what they log is only of use when one fails.
    silent: "passed-only",
    // Minutes of game time pass in seconds, but everything takes longer on a busy machine.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    projects: [
      // Threads start faster than processes.
      { extends: true, test: { name: "parts", include: ["{src,world}/**/*.test.ts"], pool: "threads" } },
      // These start processes and change the working directory.
      { extends: true, test: { name: "tools", include: ["tools/**/*.test.ts"] } },
      // These run the built client; it is built once, before the first of them.
      {
        extends: true,
        test: {
          name: "whole",
          include: ["tests/**/*.test.ts"],
          globalSetup: "tests/harness/build.ts",
          setupFiles: "tests/harness/checkRewards.ts",
        },
      },
    ],
  },
})
