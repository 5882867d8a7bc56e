/** `npm run check`: builds the client and checks types, style and imports between folders. `npm test` runs it first. */
import { spawn } from "node:child_process"
import { fileURLToPath } from "node:url"
import { buildOrExit } from "./build"

/** Runs all checks, each of which prints its errors. Returns whether all of them passed. */
export async function check(): Promise<boolean> {
  await buildOrExit({ needsTranslations: true })
  const codes = await Promise.all(["tsc -p .", "tsc -p tsconfig.lower.json", "tsx tools/lint.ts"].map(run))
  return codes.every(code => code === 0)
}

export function run(command: string): Promise<number | null> {
  return new Promise(done => spawn(`npx --no-install ${command}`, { shell: true, stdio: "inherit" }).on("close", done))
}

if (process.argv[1] === fileURLToPath(import.meta.url)) process.exitCode = (await check()) ? 0 : 1
