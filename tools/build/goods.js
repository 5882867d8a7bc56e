import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from "node:fs"

const target = "build/generated/goods.ts"

/**
 * The ids of goods under the names by which rules in content speak of them: the `key` of their rows. Plain JavaScript, since
 * it has to be there before anything is run that imports such a rule.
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
    // The build says where it is broken.
    return []
  }
}
