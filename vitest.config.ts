import { defineConfig } from "vitest/config"

export default defineConfig({
  test: {
    // Many tests provoke faults on purpose; what they log is only of use when one fails.
    silent: "passed-only",
    // Minutes of game time pass in seconds, but everything takes longer on a busy machine.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    projects: [
      { extends: true, test: { name: "parts", include: ["{src,world,tools}/**/*.test.ts"] } },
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
