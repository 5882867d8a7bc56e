import { createRequire, SourceMap } from "node:module"
import { relative, resolve } from "node:path"
import { compileFunction } from "node:vm"
import { type BuildFailure, type BuildOptions, build } from "esbuild"

const NAME = "sources.js"

export interface Ran<Exports> {
  exports: Exports
  /** Returns the message of an error, preceded by file and line in the sources. */
  explain(error: unknown): string
}

/**
 * Bundles and runs code in the current state of the files, bypassing the module cache. Errors start with file and line.
 */
export async function runSources<Exports>(contents: string, options: BuildOptions = {}): Promise<Ran<Exports>> {
  const { outputFiles } = await build({
    stdin: { contents, resolveDir: process.cwd() },
    bundle: true,
    write: false,
    outfile: NAME,
    sourcemap: "external",
    format: "cjs",
    platform: "node",
    logLevel: "silent",
    ...options,
  }).catch((failure: BuildFailure) => {
    const lines = failure.errors.map(({ location, text }) => `${location?.file}:${location?.line}: ${text}`)
    throw new Error(lines.join("\n"))
  })
  const [map, code] = outputFiles!.map(({ text }) => text) as [string, string]
  const explain = (error: unknown): string => {
    const { message, stack = "" } = error instanceof Error ? error : new Error(String(error))
    const [, line, column] = new RegExp(`${NAME}:(\\d+):(\\d+)`).exec(stack) ?? []
    if (!line) return message
    const entry = new SourceMap(JSON.parse(map)).findEntry(Number(line) - 1, Number(column) - 1)
    return "originalSource" in entry
      ? `${relative(".", entry.originalSource)}:${entry.originalLine + 1}: ${message}`
      : message
  }
  const module = { exports: {} as Exports }
  try {
    compileFunction(code, ["module", "require"], { filename: NAME })(module, createRequire(resolve(NAME)))
  } catch (error) {
    throw new Error(explain(error))
  }
  return { exports: module.exports, explain }
}
