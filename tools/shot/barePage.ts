/*
 * Draws one prefab in a browser page without starting the game: it builds a scene, adds the prefab
 * and steps the frames itself. drawBare.ts bundles this code and calls it through the global
 * `showTree`.
 */
import "../../src/engine/browser/browserPlatform"
import "../../src/engine/skeleton/SpineSkeleton"
import "../../src/art"
import "../../src/art/boot"
import { buildScene } from "../../src/engine/buildScene"
import { Drawer } from "../../src/engine/draw/Drawer"
import { frame } from "../../src/engine/frame"
import { instantiate, type PrefabNode } from "../../src/engine/Prefab"
import { stage } from "../../src/engine/stage"
import { fontFamily, fontWeight } from "../../src/engine/text/advances"

declare global {
  var showTree: typeof show
}

/** Shows a prefab in the whole window for one second. `background` is a colour such as "#e8d9b5". */
async function show(tree: PrefabNode, background: string): Promise<void> {
  // A canvas doesn't wait for fonts, so they are loaded before any text is drawn.
  for (const weight of Object.values(fontWeight)) await document.fonts.load(`${weight} 20px ${fontFamily}`)
  const canvas = document.querySelector("canvas")!
  canvas.width = innerWidth * devicePixelRatio
  canvas.height = innerHeight * devicePixelRatio
  stage.setWindow(innerWidth, innerHeight)
  const scene = buildScene()
  const drawer = await Drawer.create(canvas, scene, canvas.height / stage.height)
  // Needs six digits: "#e8d9b5" becomes 0xe8d9b5, but "#fff" would become 0x000fff.
  drawer.background = Number.parseInt(background.slice(1), 16)
  frame.draw = () => drawer.draw()
  scene.find("UIRoot/NormalView")!.addChild(instantiate(tree))
  // The second passes in 60 steps that don't wait for the clock.
  for (let i = 0; i < 60; i++) frame.step(1 / 60)
}

globalThis.showTree = show
