/*
 * Turns prefab files into trees and draws them in a page that needs no server: the page, its
 * script and its fonts are answered from memory or disk as the browser asks for them. Each tree is
 * passed to `showTree` of barePage.ts and then saved as a picture.
 */
import { readFileSync } from "node:fs"
import { readFile } from "node:fs/promises"
import { createRequire } from "node:module"
import { basename, join } from "node:path"
import { build } from "esbuild"
import type { Browser } from "playwright-core"
import type { PrefabNode } from "../../src/engine/Prefab"
import { compilePrefabs } from "../build/compilePrefabs"
import { smallLibraries } from "../build/smallLibraries"
import { pageOptions } from "./pageOptions"

const { BACKGROUND = "#e8d9b5" } = process.env
/**
 * The ".." cancels package.json: ".../fredoka/package.json" and "../files" give
 * ".../fredoka/files".
 */
const fonts = join(createRequire(import.meta.url).resolve("@fontsource/fredoka/package.json"), "../files")

const html = `<!doctype html><style>
${[500, 600].map(weight => `@font-face { font-family: Fredoka; font-weight: ${weight}; src: url(/fonts/fredoka-latin-${weight}-normal.woff2) }`).join("\n")}
body { margin: 0 } canvas { display: block; width: 100vw; height: 100vh }
</style><canvas></canvas><script src="/page.js"></script>`

/** Takes pictures of prefabs without starting the game. */
export async function drawBare(browser: Browser, files: string[], out?: string): Promise<void> {
  const [trees, script] = await Promise.all([
    treesOf(files),
    build({
      entryPoints: [join(import.meta.dirname, "barePage.ts")],
      bundle: true,
      write: false,
      format: "iife",
      sourcemap: "inline",
      plugins: [smallLibraries],
    }),
  ])
  const page = await browser.newPage(pageOptions)
  page.on("console", message => console.log(message.text()))
  page.on("pageerror", error => console.error(error))
  await page.route("http://preview/**", async route => {
    const { pathname } = new URL(route.request().url())
    if (pathname === "/") return route.fulfill({ contentType: "text/html", body: html })
    // The source map is inline, so the build has a single output file.
    if (pathname === "/page.js")
      return route.fulfill({ contentType: "text/javascript", body: script.outputFiles[0]!.text })
    if (pathname.startsWith("/fonts/")) return route.fulfill({ body: await readFile(join(fonts, basename(pathname))) })
    return route.fulfill({ status: 404 })
  })
  for (const tree of trees) {
    // Loading the page again removes the scene of the previous tree.
    await page.goto("http://preview/")
    // `evaluate` passes only one argument, hence the pair. It waits for the promise of `showTree`,
    // so the picture is taken after the last step.
    await page.evaluate(([tree, background]) => globalThis.showTree(tree, background), [tree, BACKGROUND] as const)
    const path = out ?? join("shots", `${tree.name}.png`)
    await page.screenshot({ path })
    console.log(path)
  }
  await page.close()
}

async function treesOf(files: string[]): Promise<PrefabNode[]> {
  const isJson = (file: string) => file.endsWith(".json")
  const built = await compilePrefabs(files.filter(file => !isJson(file)))
  // An error is printed but doesn't stop the other prefabs. Entries without a tree are left out
  // below.
  for (const { error } of built) if (error) console.error(error)
  const read = files.filter(isJson).map(file => JSON.parse(readFileSync(file, "utf8")) as PrefabNode)
  return [...read, ...built.flatMap(({ tree }) => tree ?? [])]
}
