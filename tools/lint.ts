/** `npm run lint`: checks Biome's rules and the imports between folders. */
import { spawnSync } from "node:child_process"
import { readFileSync } from "node:fs"
import { dirname, join } from "node:path/posix"
import { filesIn } from "./files"

/** The other folders from which each folder may import. */
const layers: Record<string, string[]> = {
  "src/base": [],
  "src/config": ["src/base"],
  "src/battle": ["src/base", "src/config"],
  "src/engine": ["src/base"],
  "src/art": ["src/base", "src/engine"],
  "src/core": ["src/base", "src/config", "src/engine"],
  "src/net": ["src/base", "src/config", "src/engine", "src/core"],
  "src/ui": ["src/base", "src/config", "src/engine", "src/art", "src/core"],
  "src/boot": ["src/base", "src/engine", "src/art", "src/core"],
  "src/game": ["src/base", "src/config", "src/battle", "src/engine", "src/art", "src/core", "src/net", "src/ui"],
  world: ["src/base", "src/config", "src/battle"],
}

/** Patterns that are reported although they compile, with the better way. With `folder`, only files in it are searched. */
const discouraged: [pattern: RegExp, reason: string, folder?: string][] = [
  [/\.\.\.\{ /g, "write the fields without a spread, so that the compiler checks their names"],
  [/^export\b[^"'()]*"[^"]*\/config\/contract\//gm, "names of src/config/contract are imported from there only"],
  [/Messages\["[^"]+"\]\[/g, "import the field's type by its name"],
  [/<color=#[\da-f]/gi, "write colour tags with coloured()"],
  [/\w\$\{ISN\("RoleDataCache"\)\.GetRoleId\(\)\}`/g, "use heroKey for storage keys"],
  [/\b(act_)?type\??: number\b/g, "use ActivityType, or another name if it is no activity", "src/game/activity/"],
  [/onInit\(\): void \{\n +this\.onClick\((this\.node|""), .*\n {2}\}/g, "override onTap of the list row", "src/game/"],
  [/"ViewOpen" as /g, "use the function after, which samples receive", "src/game/"],
  [/StringUtil\.formatStr\(/g, "use format"],
  [/\bformat\(\s*GetLanguage\([\w.]+\),/g, "use textWith", "src/game/"],
  [/\bleft=\{(\w+)\}\s+right=\{\1\}\s+top=\{\1\}\s+bottom=\{\1\}/g, "use inset"],
  [/\(\(\{ gtid, num \}\) => \[gtid, num\]\)(?!\n\})/g, "use goodsPairs"],
  [/(!!|Number\()StorageUtil\.get\(/g, "use StorageUtil.isOn or number"],
  [/^ {2}(onLogin|onReconnect|clear)\(\): void \{\}/gm, "leave out hooks without effect", "src/game/"],
  [/, "icon_equip", configColor\./g, "use frameOf", "src/game/"],
  [
    /let (\w+) = (.+)\.get\((.+)\)\n +if \(!\1\) \{\n +\1 = .+\n +\2\.set\(\3, \1\)\n +\}/g,
    "use getOrAdd",
    "src/game/",
  ],
  [/\.addUIList\(/g, "use addList", "src/game/"],
  [/\.addTimer\([^,()]+, -?1,/g, "use after or every", "src/game/"],
  [
    /^import \{\s(?:[^}]*,\s+)?(?!type )[a-z]\w*(?<!View)\b[^}]*\} from "[^"]+View(_\d)?"$/gm,
    "functions that other files need belong in a file of their own",
    "src/game/",
  ],
  [/\.get(Open)?View\("\w+"\)!? as /g, "getView and getOpenView return the type of the view"],
  [
    /^(export )?const \[(?!\w*(wide|width|_x),).+\] = \[[^\]]*\]$/gim,
    "declare constants one by one, except for sizes and positions",
  ],
]

const faults: string[] = []
for (const [layer, allowed] of Object.entries(layers))
  for (const file of filesIn(layer, /\.tsx?$/)) {
    if (/\.test\.tsx?$/.test(file)) continue
    const source = readFileSync(file, "utf8")
    const report = (index: number, reason: string) =>
      faults.push(`${file}:${source.slice(0, index).split("\n").length}: ${reason}`)
    for (const { index, 1: type, 2: path } of source.matchAll(/^(?:import|export)\b( type\b)?[^"'()]*?"([^"]+)"/gm)) {
      const reason = faultOf(file, layer, allowed, path!, !!type)
      if (reason) report(index, reason)
    }
    for (const [pattern, reason, folder = ""] of discouraged)
      if (file.startsWith(folder)) for (const { index } of source.matchAll(pattern)) report(index, reason)
  }

function faultOf(file: string, layer: string, allowed: string[], path: string, isType: boolean): string | null {
  if (path === "pixi.js") return file.startsWith("src/engine/draw/") ? null : "only src/engine/draw may import PixiJS"
  if (!path.startsWith(".")) return null
  const target = join(dirname(file), path)
  const to = Object.keys(layers).find(name => target.startsWith(`${name}/`))
  if (!to) return null
  // Samples prepare a hero in the local world for pictures. The game never loads them.
  if (file.endsWith("/samples.ts") && (isType || to === "world" || target.endsWith("/samples"))) return null
  // Prefabs are compiled to JSON, so the game doesn't load the kit.
  if (file.endsWith(".prefab.tsx") && target === "src/ui/kit") return null
  if (to !== layer) return allowed.includes(to) ? null : `${layer} may not import ${to}`
  if (layer !== "src/game" || isType || /defines?$/i.test(target)) return null
  const isPublic = /^src\/game\/\w+\/\w+\/public\//.test(target)
  if (featureOf(file) === featureOf(target))
    return isPublic && file.endsWith("/views.ts") ? "views are opened by name: they don't belong in public" : null
  if (isPublic || /^src\/game\/(shared|activity\/(framework|common))\//.test(target)) return null
  return "only defines, types and modules in public may be imported from other features"
}

/** Returns group and feature of a file in src/game. The group `shared` counts as one feature. */
function featureOf(path: string): string {
  const [, , group, feature] = path.split("/")
  return group === "shared" ? group : `${group}/${feature}`
}

if (faults.length) console.error(faults.join("\n"))
const biome = spawnSync("npx --no-install biome check --error-on-warnings", { shell: true, stdio: "inherit" })
process.exitCode = faults.length || biome.status ? 1 : 0
