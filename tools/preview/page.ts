import "../../src/art"
import { Camera } from "../../src/engine/Camera"
import "../../src/engine/components"
import { Drawer } from "../../src/engine/draw/Drawer"
import { Node } from "../../src/engine/Node"
import { instantiate, type PrefabNode } from "../../src/engine/Prefab"
import { fontFamily, fontWeight } from "../../src/engine/text/advances"

declare global {
  var showTree: typeof show
}

/** Fills the window with one prefab, on a colour given as "#rrggbb". */
async function show(tree: PrefabNode, background: string): Promise<void> {
  for (const weight of Object.values(fontWeight)) await document.fonts.load(`${weight} 20px ${fontFamily}`)
  const canvas = document.querySelector("canvas")!
  const density = devicePixelRatio * (innerWidth / 720)
  canvas.width = innerWidth * devicePixelRatio
  canvas.height = innerHeight * devicePixelRatio
  const scene = Node.root("scene")
  const root = new Node("UIRoot")
  root.setSize(720, (720 * innerHeight) / innerWidth)
  const camera = root.add(Camera)
  camera.orthoHeight = root.height / 2
  scene.addChild(root)
  const drawer = await Drawer.create(canvas, scene, density)
  drawer.background = Number.parseInt(background.slice(1), 16)
  const node = instantiate(tree)
  root.addChild(node)
  drawer.draw()
}

globalThis.showTree = show
