/*
 * Builds the minified boot script into a temporary folder and adds up its gzipped size with those
 * of the fonts, the page and the boot screen's data. It then bundles a small set of PixiJS exports
 * in memory and compresses it the same way, so that the ratio compares like with like.
 */
import { mkdtempSync, readFileSync, rmSync } from "node:fs"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { gzipSync } from "node:zlib"
import { build } from "esbuild"
import { buildScripts } from "../build/scripts"
import { clientDir, filesIn } from "../files"
import type { Figure } from "./Figure"

/** Measures the compressed download up to the boot screen, compared with the basic parts of PixiJS. */
export async function benchDownload(): Promise<Figure[]> {
  const folder = mkdtempSync(join(tmpdir(), "bench-"))
  await buildScripts(folder, true, null)
  const boot = packed(readFileSync(join(folder, "boot.js")))
  // The size is already in `boot`, so the folder is no longer needed.
  rmSync(folder, { recursive: true })
  const fonts = filesIn(`${clientDir}/fonts`, /-latin-\d+-normal\.\w+\.woff2$/)
  const page = `${clientDir}/index.html`
  // The path of the boot screen is read from the page itself. If the page names none, `exec`
  // returns null and the benchmark throws.
  const [bootScreen] = /bundle-LoadingView\/[^"]+\.json/.exec(readFileSync(page, "utf8"))!
  const others = [page, `${clientDir}/${bootScreen}`]
  // Files are compressed one by one, as they would be when sent separately.
  const rest = [...fonts, ...others].reduce((sum, file) => sum + packed(readFileSync(file)), 0)

  const { outputFiles } = await build({
    stdin: {
      contents: `export { Application, Assets, Container, Graphics, Sprite, Text } from "pixi.js"`,
      resolveDir: ".",
    },
    bundle: true,
    minify: true,
    write: false,
    format: "esm",
    // The other renderers are only loaded if WebGL is missing.
    external: ["*WebGPURenderer.mjs", "*CanvasRenderer.mjs"],
  })
  const plain = packed(outputFiles[0]!.contents)
  return [
    { name: "download before the first picture", value: (boot + rest) / 1024, unit: "KB" },
    { name: "… against plain PixiJS", value: (boot + rest) / plain, unit: "times", limit: 1.3 },
  ]
}

function packed(content: Uint8Array): number {
  return gzipSync(content, { level: 9 }).length
}
