import { Container, extensions, Rectangle, Ticker, WebGLRenderer } from "pixi.js"
import type { Component } from "../Component"
import { Change, takeChanges } from "../changes"
import { cameraOf, type Photo, type PictureArea } from "../components/Camera"
import { EditBox } from "../components/EditBox"
import { Label } from "../components/Label"
import { Mask } from "../components/Mask"
import { RichText } from "../components/RichText"
import { Sprite } from "../components/Sprite"
import type { Node } from "../Node"
import type { Posed } from "../skeleton/Pose"
import type { TextRun } from "../text/TextRun"
import { Atlas, regionUploader } from "./Atlas"
import { BoxClip, BoxClipPipe, EllipseClip, PictureClip } from "./clips"
import { Glyphs } from "./Glyphs"
import { labelRuns } from "./labelRuns"
import { PaintQueue } from "./PaintQueue"
import { Pictures } from "./Pictures"
import { PieceBatcher } from "./PieceBatcher"
import { SkeletonView } from "./SkeletonView"
import { SpritePart } from "./SpritePart"
import { TextPart } from "./TextPart"
import { type Part, View, ViewPipe } from "./View"

/** If the textures have more pixels than this, hidden nodes release their pictures. About 100 MB. */
const pixelBudget = 2.4e7

/**
 * Maximum number of pixels per unit in pictures. More can hardly be seen, but on sharp screens they would take more than
 * twice the memory and the time for painting.
 */
const maxPictureDensity = 1

/** The default background, in the colour of the page around the canvas. */
const defaultBackground = 0x3a2e4d

/** Value of `globalDisplayStatus` for views that are visible, renderable and not culled, as are all their ancestors. */
const DISPLAYED = 0b111

/** Milliseconds for which `repaint` paints at once, so that the next frame shows the open window completely. */
const repaintingTime = 400

/** After this number of destroyed views a frame is rendered, because PixiJS keeps them until then. */
const maxDestroyed = 1000

extensions.add(PieceBatcher, ViewPipe, BoxClipPipe, regionUploader)

/**
 * Renders the scene on a canvas. Each node that has ever been visible has a `View`. A frame processes only nodes that
 * have changed; without changes nothing is rendered. Each child of the scene's root is rendered by one camera.
 */
export class Drawer {
  readonly #stage = new Container()
  readonly #views = new Map<Node, View>()
  #atlas!: Atlas
  readonly #queue = new PaintQueue()
  #pictures!: Pictures
  #masks!: Pictures
  #glyphs!: Glyphs
  #needsRender = true
  /** The number of views destroyed since the last rendered frame. */
  #destroyed = 0
  #pixelLimit = pixelBudget
  /** Unicode ranges whose fonts have loaded since the last frame. */
  #loadedRanges = ""

  private constructor(
    private readonly renderer: WebGLRenderer,
    private readonly scene: Node,
    /** Device pixels per unit of the design. */
    private density: number,
  ) {
    this.#openAtlas()
    renderer.canvas.addEventListener?.("webglcontextrestored", () => this.repaint())
    this.#addRoots()
  }

  /** Rejects if the browser has no WebGL 2. */
  static async create(canvas: HTMLCanvasElement, scene: Node, density: number): Promise<Drawer> {
    const renderer = new WebGLRenderer()
    await renderer.init({
      canvas,
      width: canvas.width,
      height: canvas.height,
      background: defaultBackground,
      manageImports: false,
      preferWebGLVersion: 2,
      powerPreference: "high-performance",
    })
    if (renderer.context.webGLVersion < 2) throw new Error("there is no WebGL 2")
    // PixiJS uses this ticker only for garbage collection. Here all resources are released explicitly.
    Ticker.system.stop()
    // Otherwise the canvas is black until the first frame.
    renderer.render(new Container())
    return new Drawer(renderer, scene, density)
  }

  /** The background colour, 0xRRGGBB. */
  set background(color: number) {
    this.renderer.background.color = color
    this.#needsRender = true
  }

  /** `width` and `height` are in device pixels, `density` in device pixels per unit. */
  resize(width: number, height: number, density: number): void {
    this.renderer.resize(width, height)
    this.#needsRender = true
    if (density === this.density) return
    this.density = density
    this.repaint()
  }

  /** Paints all pictures and letters again: after a change of resolution, or after a lost WebGL context. */
  repaint(): void {
    for (const view of this.#views.values()) this.#releaseParts(view)
    this.#atlas.destroy()
    this.#openAtlas()
    // The newest windows first: they cover the others.
    for (const view of [...this.#views.values()].reverse()) if (view.node.activeInHierarchy) this.#createParts(view)
    this.paint(repaintingTime)
    this.#needsRender = true
  }

  /** Call this when a font has loaded: letters in its Unicode ranges, drawn in a fallback font so far, are replaced. */
  onFontLoaded(unicodeRange: string): void {
    this.#loadedRanges += unicodeRange
  }

  draw(): void {
    this.applyChanges()
    this.paint(Number.POSITIVE_INFINITY)
    this.render()
  }

  /** Updates the views of changed nodes. Returns the number of new views. */
  applyChanges(): number {
    const known = this.#views.size
    takeChanges(this.#onChange)
    if (this.#loadedRanges) this.#replaceStaleLetters()
    return this.#views.size - known
  }

  /** Paints new pictures and letters for so many milliseconds. Returns true if none are left. */
  paint(milliseconds: number): boolean {
    this.#queue.paint(milliseconds)
    return !this.#queue.isBusy
  }

  /** Whether landscapes or the paper of windows are missing. */
  get lacksBackgrounds(): boolean {
    return this.#queue.hasBackgrounds
  }

  /** Renders a frame if something has changed. Pictures that aren't painted yet are missing. */
  render(): void {
    if (!this.#needsRender && !this.#atlas.hasChanged) return
    this.#needsRender = this.#atlas.hasChanged = false
    this.#destroyed = 0
    if (this.#atlas.pixels > this.#pixelLimit) this.#freePixels()
    this.#applyCameras()
    this.#atlas.flush()
    this.renderer.render(this.#stage)
  }

  /** Renders a part of a tree into an image, without other trees that cover it. */
  photograph({ root, center, seen }: PictureArea, width: number, height: number): Photo {
    this.draw()
    const wide = Math.round((seen * width) / height)
    const { pixels } = this.renderer.extract.pixels({
      target: this.#views.get(root)!,
      frame: new Rectangle(center.x - wide / 2, -center.y - seen / 2, wide, seen),
      resolution: width / wide,
      clearColor: this.renderer.background.color,
    })
    this.#needsRender = true
    return { width, height, pixels: new Uint8Array(pixels.slice().buffer, 0, width * height * 4) }
  }

  #openAtlas(): void {
    this.#atlas = new Atlas(this.renderer)
    this.#queue.clear()
    this.#pictures = new Pictures(this.#atlas, this.#queue, Math.min(this.density, maxPictureDensity))
    // Masks are painted at once: without them their children would be shown unclipped.
    this.#masks = new Pictures(this.#atlas, null, this.density, true)
    this.#glyphs = new Glyphs(this.#atlas)
  }

  #replaceStaleLetters(): void {
    this.#glyphs.markStale(this.#loadedRanges)
    this.#loadedRanges = ""
    for (const view of this.#views.values())
      for (const part of view.parts.values()) if (part instanceof TextPart && part.isStale) view.redraw(part.refresh())
  }

  /** Releases the pictures of hidden nodes, and moves those of visible nodes to fewer pages. */
  #freePixels(): void {
    const views = [...this.#views.values()]
    for (const view of views) if (!view.node.activeInHierarchy) this.#releaseParts(view)
    this.#atlas.shrink(pixelBudget)
    for (const view of views) {
      // The render instructions of the last frame would bind destroyed pages.
      view.restructure()
      if (!view.pieces.some(({ texture }) => texture.source.destroyed)) continue
      for (const part of view.parts.values()) view.redraw(part.relocate())
    }
    this.#pixelLimit = Math.max(pixelBudget, this.#atlas.pixels * 1.25)
  }

  /** Releases the view's parts. They are created again by `#createParts`, or when the node is shown again. */
  #releaseParts(view: View): void {
    for (const part of view.parts.values()) part.free()
    view.parts.clear()
    view.pieces = []
    if (view.innerClip instanceof PictureClip) {
      view.innerClip.free()
      view.innerClip = view.childClip = null
    }
    view.skippedChanges |= Change.Look
    view.restructure()
  }

  #createParts(view: View): void {
    view.skippedChanges = 0
    this.#refreshParts(view)
  }

  readonly #onChange = (node: Node, changes: number): void => {
    if (node === this.scene) {
      this.#addRoots()
      return
    }
    const view = this.#views.get(node)
    if (!view) {
      // Visible for the first time: the parent's view creates the child's view.
      const parent = node.activeInHierarchy && node.parent && this.#views.get(node.parent)
      if (parent) {
        this.#renderFor(parent)
        this.#updateChildren(parent)
      } else this.#markHiddenAncestors(node)
      return
    }
    if (!node.isValid) this.#destroyView(view)
    else if (node.activeInHierarchy) this.#update(view, changes)
    else {
      view.skippedChanges |= changes
      this.#markHiddenAncestors(node)
      if (!node.active && view.visible) {
        view.visible = false
        this.#renderFor(view.parent)
      }
    }
  }

  /** Marks the hidden ancestors of a changed node, so that they update their children when they are shown again. */
  #markHiddenAncestors(node: Node): void {
    for (let above = node.parent; above && !above.activeInHierarchy; above = above.parent) {
      const view = this.#views.get(above)
      if (view?.skippedChanges) return
      if (view) view.skippedChanges = Change.Children
    }
  }

  /**
   * Requests a frame for a change of a child of `parent`, unless `parent` is hidden, transparent or has no camera.
   * `globalDisplayStatus` is that of the last rendered frame. When the visibility of `parent` changes, that change
   * requests a frame itself.
   */
  #renderFor(parent: Container | null): void {
    const root = (parent?.renderGroup ?? parent?.parentRenderGroup)?.root
    if (parent?.globalDisplayStatus === DISPLAYED && root?.visible) this.#needsRender = true
  }

  #update(view: View, changes: number): void {
    this.#renderFor(view.parent)
    if (!view.visible) {
      view.visible = true
      this.#applySkippedChanges(view, changes)
      return
    }
    if (changes & Change.Place) view.updatePlace()
    if (changes & Change.Look) this.#refreshParts(view)
    if (changes & Change.Children) this.#updateChildren(view)
  }

  /** Applies all skipped changes to a view and its children when it is shown again. */
  #applySkippedChanges(view: View, changes: number): void {
    const missed = view.skippedChanges | changes
    view.skippedChanges = 0
    if (missed & Change.Place) view.updatePlace()
    if (missed & Change.Look) this.#refreshParts(view)
    this.#updateChildren(view)
  }

  #updateChildren(view: View): void {
    const wanted: View[] = []
    for (const child of view.node.children) {
      let own = this.#views.get(child)
      if (!own) {
        if (!child.activeInHierarchy) continue
        own = this.#createView(child, view)
      } else if (child.activeInHierarchy && (own.skippedChanges || !own.visible)) {
        own.visible = true
        this.#applySkippedChanges(own, 0)
      } else if (!child.active) own.visible = false
      wanted.push(own)
    }
    const { children } = view
    if (wanted.length === children.length && wanted.every((child, i) => child === children[i])) return
    for (let i = children.length - 1; i >= 0; i--)
      if (!wanted.includes(children[i] as View)) view.removeChild(children[i]!)
    for (const child of wanted) {
      if (child.parent === view) continue
      if (child.isRoot) child.isRoot = child.isRenderGroup = false
      view.addChild(child)
      child.setClip(view.innerClip ?? view.clip)
    }
    for (let i = 0; i < wanted.length; i++) children[i] = wanted[i]!
    view.restructure()
  }

  #createView(node: Node, parent: View | null): View {
    const view = new View(node)
    this.#views.set(node, view)
    view.clip = parent ? (parent.innerClip ?? parent.clip) : null
    view.updatePlace()
    this.#refreshParts(view)
    this.#updateChildren(view)
    return view
  }

  #destroyView(view: View): void {
    if (view.innerClip instanceof PictureClip) view.innerClip.free()
    for (const part of view.parts.values()) part.free()
    this.#views.delete(view.node)
    if (++this.#destroyed >= maxDestroyed) this.#needsRender = true
    else this.#renderFor(view.parent)
    view.removeFromParent()
    view.destroy()
  }

  #refreshParts(view: View): void {
    const { parts, node } = view
    let reshaped = false
    for (const [component, part] of parts) {
      if (component.enabled) continue
      part.free()
      parts.delete(component)
      reshaped = true
    }
    for (const component of node.components) {
      if (!component.enabled) continue
      let part = parts.get(component)
      if (!part) {
        const made = this.#partFor(component, view)
        if (!made) continue
        part = made
        parts.set(component, part)
      }
      if (part.refresh()) reshaped = true
    }
    view.redraw(reshaped)
    const mask = node.get(Mask)
    if (mask || view.childClip || view.innerClip) this.#refreshMask(view, mask?.enabled ? mask : null)
  }

  #refreshMask(view: View, mask: Mask | null): void {
    const { childClip, innerClip } = view
    const frame = mask?.shape === "picture" ? (mask.frame ?? mask.node.get(Sprite)?.frame) : null
    if (innerClip instanceof PictureClip && !(frame && innerClip.isFor(frame))) innerClip.free()
    if (!mask) view.childClip = view.innerClip = null
    else if (frame) {
      if (innerClip instanceof PictureClip && innerClip.isFor(frame)) return
      view.childClip = view.innerClip = new PictureClip(view, frame, this.#masks)
    } else if (mask.shape === "ellipse") {
      view.childClip = null
      view.innerClip = new EllipseClip(view)
    } else {
      view.childClip = childClip instanceof BoxClip ? childClip : new BoxClip(view)
      view.innerClip = null
    }
    if (view.innerClip !== innerClip) view.clipChildren()
    if (view.childClip !== childClip) view.restructure()
  }

  #partFor(component: Component, view: View): Part | null {
    if (component instanceof Sprite) return new SpritePart(component, view, this.#pictures)
    if (component instanceof Label) return this.#textPart(view, () => labelRuns(component))
    if (component instanceof RichText || component instanceof EditBox) return this.#textPart(view, () => component.runs)
    if ("pose" in component) return new SkeletonView(component as Component & Posed, view, this.#pictures)
    return null
  }

  #textPart(view: View, runs: () => readonly TextRun[]): TextPart {
    return new TextPart(view, this.#glyphs, this.density, runs, paint =>
      this.#queue.addLetters(() => {
        paint()
        // Another text may have painted all the letters already. Then `hasChanged` isn't set.
        this.#needsRender = true
      }),
    )
  }

  #addRoots(): void {
    this.#needsRender = true
    for (const child of this.scene.children) {
      let view = this.#views.get(child)
      if (!view && child.activeInHierarchy) view = this.#createView(child, null)
      if (!view || view.parent === this.#stage) continue
      view.isRoot = view.isRenderGroup = true
      view.setClip(null)
      this.#stage.addChild(view)
    }
    for (const view of [...this.#stage.children] as View[])
      if (view.node.parent !== this.scene) this.#stage.removeChild(view)
  }

  /** Positions and sorts the children of the scene's root by their cameras. */
  #applyCameras(): void {
    const { width, height } = this.renderer
    const order: { view: View; priority: number }[] = []
    for (const view of this.#stage.children as View[]) {
      const { node } = view
      const camera = node.active ? cameraOf(node) : null
      view.visible = !!camera
      order.push({ view, priority: camera?.priority ?? 0 })
      if (!camera) continue
      const eye = camera.node.toWorld({ x: 0, y: 0 })
      const scale = height / 2 / camera.orthoHeight
      // Aligned with whole pixels, to keep edges sharp.
      view.position.set(
        Math.round(width / 2 + (node.x - eye.x) * scale),
        Math.round(height / 2 - (node.y - eye.y) * scale),
      )
      view.scale.set(scale * node.scaleX, scale * node.scaleY)
    }
    order.sort((a, b) => a.priority - b.priority || a.view.node.siblingIndex - b.view.node.siblingIndex)
    if (order.some(({ view }, i) => view !== this.#stage.children[i])) {
      for (const [i, { view }] of order.entries()) this.#stage.children[i] = view
      if (this.#stage.renderGroup) this.#stage.renderGroup.structureDidChange = true
    }
  }
}
