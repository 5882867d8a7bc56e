/** `npm run check`: builds the client, then checks types, style and which folder may import which. What `npm test` begins with. */
import { spawn } from "node:child_process"
import { fileURLToPath } from "node:url"
import { buildOrExit } from "./build"

/** Whether all is well. Everything runs and tells its faults. */
export async function check(): Promise<boolean> {
  await buildOrExit({ needsGerman: true })
  const codes = await Promise.all(["tsc -p .", "tsc -p tsconfig.lower.json", "tsx tools/lint.ts"].map(run))
  return codes.every(code => code === 0)
}

export function run(command: string): Promise<number | null> {
  return new Promise(done => spawn(`npx --no-install ${command}`, { shell: true, stdio: "inherit" }).on("close", done))
}

if (process.argv[1] === fileURLToPath(import.meta.url)) process.exitCode = (await check()) ? 0 : 1
