import type { Page } from "playwright-core"
import type { Button } from "../../src/engine/components/Button"
import type { Sprite } from "../../src/engine/components/Sprite"
import type { Node } from "../../src/engine/Node"
import type { Skeleton } from "../../src/engine/skeleton/Skeleton"
import { MAIN_SCREEN } from "../../src/ui/view/UIMgr"

/**
 * Lists the pictures and figures on the screen: the file in `assets` that replaces each, its size, and whether it is
 * still generated. Leaves out the main screen if it is behind the view.
 */
export async function artOf(page: Page, view: string): Promise<string> {
  const behind = (MAIN_SCREEN as readonly string[]).includes(view) ? [] : MAIN_SCREEN
  const art = await page.evaluate(readArt, behind)
  const longest = Math.max(...art.map(([file]) => file.length))
  const lines = art.map(([file, details]) => `${file.padEnd(longest)}  ${details}\n`).sort()
  return `What ${view} shows, in units of the screen. assets/README.md explains how to replace it.\n\n${lines.join("")}`
}

/** Returns files and their details. Runs in the page. */
function readArt(behind: typeof MAIN_SCREEN): [file: string, details: string][] {
  const { assets } = shared["engine/assets/assets"]
  const { sceneRoot, findInScene } = shared["engine/scene"]
  const hidden = [...behind.map(name => uiMgr.getView(name)?.node), behind.length && findInScene("BattleRoot")]
  const found = new Map<string, { width: number; height: number; more: string }>()
  const add = (path: string, ending: string, width: number, height: number, more = "") => {
    const file = path.replace(/\/spriteFrame$/, "")
    const bundle = [...assets.bundles.values()].find(bundle => bundle.entry(file))
    const name = `${bundle?.name ?? "bundle-res"}/${file}.${ending}`
    const known = found.get(name) ?? { width, height, more: `${more}${bundle ? "" : ", generated"}` }
    // The largest size in which it is shown.
    found.set(name, width > known.width ? { ...known, width, height } : known)
  }
  const addPicture = (frame: Sprite["frame"], { width, height }: { width: number; height: number }) => {
    // Parts of figures and players' photos can't be replaced.
    if (!frame || /^cut\/|^[^/]*$|:/.test(frame.path)) return
    const { path, border, bleed } = frame
    // Symbols can be replaced in all sizes at once.
    if (!border) add(path.replace(/^(kit\/[a-z]+)-\d+/, "$1"), "png", width, height)
    else add(path, "png", frame.width, frame.height, `, border ${border.join(" ")}${bleed ? `, bleed ${bleed}` : ""}`)
  }
  const visit = (node: Node) => {
    if (!node.active || hidden.includes(node)) return
    for (const component of node.components) {
      const { values } = component as Sprite
      if ("fillRange" in values) addPicture((component as Sprite).frame, node)
      if ("pressedPicture" in values)
        for (const path of [(component as Button).pressedPicture, (component as Button).greyPicture])
          if (path) addPicture(assets.picture(path), node)
      if ("skeleton" in values) {
        const skeleton = component as Skeleton
        const { vertices } = skeleton.pose()
        const [across, down] = [0, 1].map(axis => {
          const places = vertices.filter((_, i) => i % 2 === axis)
          return Math.round(Math.max(...places) - Math.min(...places))
        })
        if (vertices.length) add(skeleton.skeleton, "json", across!, down!)
      }
    }
    for (const child of node.children) visit(child)
  }
  visit(sceneRoot)
  return [...found].map(([file, { width, height, more }]) => [
    file,
    `${Math.round(width)} x ${Math.round(height)}${more}`,
  ])
}
