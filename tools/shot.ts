/**
 * Takes pictures of screens: `npm run shot -- <ViewName | file.json | file.prefab.tsx> [out.png]`. Without a name, of all
 * prefabs. WIDTH, HEIGHT, SCALE and BACKGROUND set the window.
 */
import { readFileSync } from "node:fs"
import { mkdir, readFile } from "node:fs/promises"
import { createRequire } from "node:module"
import { basename, join } from "node:path"
import { build } from "esbuild"
import type { PrefabNode } from "../src/engine/Prefab"
import { compilePrefabs } from "../src/ui/kit/compilePrefabs"
import { openBrowser } from "./browser"
import { filesIn } from "./files"

const { WIDTH = 720, HEIGHT = 1280, SCALE = 1, BACKGROUND = "#e8d9b5" } = process.env
const [name, out] = process.argv.slice(2)
const fonts = join(createRequire(import.meta.url).resolve("@fontsource/fredoka/package.json"), "../files")

const html = `<!doctype html><style>
${[500, 600].map(weight => `@font-face { font-family: Fredoka; font-weight: ${weight}; src: url(/fonts/fredoka-latin-${weight}-normal.woff2) }`).join("\n")}
body { margin: 0 } canvas { display: block; width: 100vw; height: 100vh }
</style><canvas></canvas><script src="/page.js"></script>`

async function trees(): Promise<Record<string, PrefabNode>> {
  if (name?.endsWith(".json")) return { [basename(name, ".json")]: JSON.parse(readFileSync(name, "utf8")) }
  const files = name?.endsWith(".tsx")
    ? [name]
    : filesIn("src", /\.prefab\.tsx$/).filter(file => !name || basename(file) === `${name}.prefab.tsx`)
  if (!files.length) throw new Error(`no prefab is called ${name}`)
  const trees: Record<string, PrefabNode> = {}
  for (const { tree, error } of await compilePrefabs(files)) {
    if (tree) trees[tree.name] = tree
    else console.error(error)
  }
  return trees
}

const [shown, page] = await Promise.all([
  trees(),
  build({
    entryPoints: [join(import.meta.dirname, "preview/page.ts")],
    bundle: true,
    write: false,
    format: "iife",
    sourcemap: "inline",
  }),
])
const browser = await openBrowser()
const context = await browser.newContext({
  viewport: { width: Number(WIDTH), height: Number(HEIGHT) },
  deviceScaleFactor: Number(SCALE),
})
const tab = await context.newPage()
tab.on("console", message => console.log(message.text()))
tab.on("pageerror", error => console.error(error))
await tab.route("http://preview/**", async route => {
  const { pathname } = new URL(route.request().url())
  if (pathname === "/") return route.fulfill({ contentType: "text/html", body: html })
  if (pathname === "/page.js") return route.fulfill({ contentType: "text/javascript", body: page.outputFiles[0]!.text })
  if (pathname.startsWith("/fonts/")) return route.fulfill({ body: await readFile(join(fonts, basename(pathname))) })
  return route.fulfill({ status: 404 })
})
await mkdir("shots", { recursive: true })
for (const [title, tree] of Object.entries(shown)) {
  await tab.goto("http://preview/")
  await tab.evaluate(([tree, background]) => globalThis.showTree(tree, background), [tree, BACKGROUND] as const)
  const path = out ?? join("shots", `${title}.png`)
  await tab.screenshot({ path })
  console.log(path)
}
await browser.close()
