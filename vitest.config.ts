import { defineConfig } from "vitest/config"

export default defineConfig({ test: { include: ["{src,world,tools,tests}/**/*.test.ts"] } })
