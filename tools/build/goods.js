import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from "node:fs"

const target = "build/generated/goods.ts"

/**
 * Writes the module `Goods` with the ids of goods by the `key` of their rows. This file is plain JavaScript because it
 * runs before any TypeScript module that imports `Goods`.
 */
export function writeGoods() {
  const lines = readdirSync("content").flatMap(folder => namedRows(`content/${folder}/Goods.json`))
  const text = ["export const Goods = {", ...lines, "} as const", ""].join("\n")
  if (existsSync(target) && readFileSync(target, "utf8") === text) return
  mkdirSync("build/generated", { recursive: true })
  writeFileSync(target, text)
}

/** @param {string} file */
function namedRows(file) {
  if (!existsSync(file)) return []
  try {
    /** @type {{ id: number, key?: string }[]} */
    const rows = JSON.parse(readFileSync(file, "utf8"))
    return rows.flatMap(({ id, key }) => (key ? [`  ${key}: ${id},`] : []))
  } catch {
    // The build reports the position of the error.
    return []
  }
}
