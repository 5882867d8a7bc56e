import "../browser/browserPlatform"
import { SkeletonAsset, SpriteFrame } from "../assets/Asset"
import { addMaker, makeAsset } from "../assets/makers"
import { buildScene } from "../buildScene"
import { frame } from "../frame"
import type { Node } from "../Node"
import { instantiate, type PrefabNode } from "../Prefab"
import "../skeleton/Skeleton"
import { stage } from "../stage"
import { Drawer } from "./Drawer"

/** The global `page` for `Drawer.test.ts`. The canvas has half the size of the stage and a white background. */
export interface DrawingPage {
  /** Adds a tree to a new scene. */
  show(tree: PrefabNode): Promise<Node>
  /** Runs a frame and returns the colour at a point of the stage as "#rgb". */
  at(x: number, y: number): string
  /** Maximum number of painting steps per frame. Letters are painted in any frame that has at least one. */
  maxSteps: number
  /** The number of rendered frames. */
  readonly drawn: number
  /** The number of existing textures. */
  readonly textures: number
}

declare global {
  var page: DrawingPage
  var engine: { frame: typeof frame }
}

const sizes: Record<string, [width: number, height: number]> = {
  color: [100, 100],
  frame: [100, 100],
  large: [1800, 1800],
  strip: [2044, 244],
}

// `color/rrggbb` is a plain picture. The others have a black border of 10, which must keep its width in `frame/rrggbb`.
// 32 strips fill a texture.
addMaker({
  kind: "spriteFrame",
  paths: /^(color|frame|large|strip)\/(\w{6})$/,
  make: (path, [, kind, color]) =>
    new SpriteFrame(
      path,
      ...sizes[kind!]!,
      {
        paint(canvas, width, height) {
          steps++
          canvas.fillStyle = kind === "color" ? `#${color}` : "#000000"
          canvas.fillRect(0, 0, width, height)
          canvas.fillStyle = `#${color}`
          canvas.fillRect(10, 10, width - 20, height - 20)
        },
      },
      kind === "frame" ? [10, 10, 10, 10] : null,
    ),
})

// Shows a red picture, and one whose file is missing.
addMaker({
  kind: "skeleton",
  paths: /^incomplete$/,
  make: path =>
    new SkeletonAsset(
      path,
      {
        bones: [{ name: "root" }],
        slots: ["color/ff0000", "missing"].map(name => ({ name, bone: "root", attachment: name })),
        skins: [{ name: "default", attachments: { "color/ff0000": { "color/ff0000": {} }, missing: { missing: {} } } }],
      },
      name => makeAsset(name, "spriteFrame") ?? new SpriteFrame(name, 100, 100, { url: name }),
    ),
})

// Each painting step takes a simulated hour, so that frames paint the same on all machines.
const hour = 3.6e6
const { now } = performance
performance.now = () => now.call(performance) + steps * hour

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
let steps = 0
let drawn = 0
let textures = 0

globalThis.engine = { frame }
globalThis.page = {
  maxSteps: Number.POSITIVE_INFINITY,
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
      drawer!.paint((page.maxSteps - 0.5) * hour)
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
