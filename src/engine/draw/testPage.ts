import "../browser/browserPlatform"
import { SpriteFrame } from "../assets/Asset"
import { addMaker } from "../assets/makers"
import { buildScene } from "../buildScene"
import { frame } from "../frame"
import type { Node } from "../Node"
import { instantiate, type PrefabNode } from "../Prefab"
import { stage } from "../stage"
import { Drawer } from "./Drawer"

/** The global `page` for `Drawer.test.ts`. The canvas has half the size of the stage and a white background. */
export interface DrawingPage {
  /** Adds a tree to a new scene. */
  show(tree: PrefabNode): Promise<Node>
  /** Runs a frame and returns the colour at a point of the stage as "#rgb". */
  at(x: number, y: number): string
  /** Simulates frames without time for painting. */
  isBusy: boolean
  /** The number of rendered frames. */
  readonly drawn: number
  /** The number of existing textures. */
  readonly textures: number
}

declare global {
  var page: DrawingPage
  var engine: { frame: typeof frame }
}

// `color/rrggbb` is a plain picture of 100 x 100, `large/rrggbb` one of 1800 x 1800. `frame/rrggbb` has a black
// border of 10 that must keep its width.
addMaker({
  kind: "spriteFrame",
  paths: /^(color|large|frame)\/(\w{6})$/,
  make: (path, [, kind, color]) =>
    new SpriteFrame(
      path,
      kind === "large" ? 1800 : 100,
      kind === "large" ? 1800 : 100,
      {
        paint(canvas, width, height) {
          canvas.fillStyle = kind === "frame" ? "#000000" : `#${color}`
          canvas.fillRect(0, 0, width, height)
          canvas.fillStyle = `#${color}`
          canvas.fillRect(10, 10, width - 20, height - 20)
        },
      },
      kind === "frame" ? [10, 10, 10, 10] : null,
    ),
})

const { clear } = WebGL2RenderingContext.prototype
WebGL2RenderingContext.prototype.clear = function (mask) {
  drawn++
  clear.call(this, mask)
}

const { createTexture, deleteTexture } = WebGL2RenderingContext.prototype
WebGL2RenderingContext.prototype.createTexture = function () {
  textures++
  return createTexture.call(this)
}
WebGL2RenderingContext.prototype.deleteTexture = function (texture) {
  textures--
  deleteTexture.call(this, texture)
}

const canvas = document.body.appendChild(document.createElement("canvas"))
canvas.width = 360
canvas.height = 640
stage.setWindow(360, 640)
let drawer: Drawer | null = null
let drawn = 0
let textures = 0

globalThis.engine = { frame }
globalThis.page = {
  isBusy: false,
  get drawn() {
    return drawn
  },
  get textures() {
    return textures
  },
  async show(tree) {
    const scene = buildScene()
    drawer ??= await Drawer.create(canvas, scene, 0.5)
    frame.draw = () => {
      drawer!.applyChanges()
      if (!page.isBusy) drawer!.paint(Number.POSITIVE_INFINITY)
      drawer!.render()
    }
    const node = instantiate(tree)
    scene.find("UIRoot/NormalView")!.addChild(node)
    return node
  },
  at(x, y) {
    // Pixels can only be read right after rendering, so this forces a new frame.
    drawer!.background = 0xffffff
    frame.step(1 / 60)
    const gl = canvas.getContext("webgl2")!
    const pixel = new Uint8Array(4)
    gl.readPixels(180 + Math.floor(x / 2), 320 + Math.floor(y / 2), 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel)
    return `#${[...pixel.slice(0, 3)].map(part => Math.round(part / 17).toString(16)).join("")}`
  },
}
