import {
  ExtensionType,
  type GLTextureUploader,
  type GlTexture,
  Texture,
  TextureSource,
  type WebGLRenderer,
} from "pixi.js"
import { FixMath } from "../../base/FixMath"
import { update } from "../../base/update"
import { Shelves } from "./Shelves"

/** A rectangle of a page, in pixels. `Atlas.shrink` can move it to another page. */
export interface Region {
  page: Page
  x: number
  y: number
  readonly width: number
  readonly height: number
}

/** How the edge of a picture is treated. */
export enum Edge {
  /** The edge is transparent, as with letters and shadows. */
  Soft,
  /** The outermost pixels are repeated in the gap, so that the edge doesn't fade when the picture is scaled. */
  Solid,
  /** Everything beyond the edge is transparent: the picture gets its own page. */
  OwnPage,
}

/** Pixels between neighbouring pictures, so that texture filtering doesn't mix them. */
const gap = 1
const pageSize = 2048
/** Pictures larger than this, in pixels, get their own page. */
const maxSharedSize = 1024
/**
 * The maximum number of pixels to paint in one step. Uploads of more than a megabyte are also up to fifty times slower
 * in browsers.
 */
const maxBandPixels = 1.2e5
/** The minimum number of pixels to paint in one step, because each band runs the whole paint function again. */
const minBandPixels = 6e4
/** Target duration of a step, in milliseconds. */
const bandTime = 4
/** Unused pictures are cached up to this number of pixels. */
const maxUnusedPixels = 12e6

/** The width of the canvas on which letters are painted side by side, in pixels. */
const stripWidth = 512

type Paint = (canvas: CanvasRenderingContext2D) => void

/** Neighbouring letters that are painted on one canvas and uploaded together. */
interface Strip {
  readonly canvas: CanvasRenderingContext2D
  readonly height: number
  page: Page | null
  x: number
  y: number
  width: number
}

/** Packs pictures that are painted at runtime into a few large textures, so that few draw calls are needed. */
export class Atlas {
  readonly #pages: Page[] = []
  /** Pages with a single picture. */
  readonly #large = new Set<Page>()
  /** By their height. */
  readonly #strips = new Map<number, Strip>()
  /** Cached regions that nothing shows, the oldest first, with the callbacks for their removal. */
  readonly #unused = new Map<Region, () => void>()
  #unusedPixels = 0
  /** Pixels to paint in one step, adapted to the measured speed. */
  #bandPixels = minBandPixels
  /** Whether something has been painted, or couldn't be loaded, since the last frame. `Drawer` resets it. */
  hasChanged = false

  constructor(private readonly renderer: WebGLRenderer) {}

  /** The number of pixels in all textures. */
  get pixels(): number {
    let pixels = this.#pages.length * pageSize ** 2
    for (const { pixelWidth, pixelHeight } of this.#large) pixels += pixelWidth * pixelHeight
    return pixels
  }

  /** Allocates a region and paints it. `paint` gets an empty canvas whose origin is the region's top left corner. */
  add(width: number, height: number, edge: Edge, paint: Paint): Region {
    const painting = this.addInSteps(width, height, edge, paint)
    let step = painting.next()
    while (!step.done) step = painting.next()
    return step.value
  }

  /**
   * Like `add`, but paints large pictures in horizontal bands and pauses after each. Yields the region, so that it can
   * be removed if the picture isn't needed any more. `minSteps` is the minimum number of bands.
   */
  *addInSteps(width: number, height: number, edge: Edge, paint: Paint, minSteps = 1): Generator<Region, Region> {
    const region = this.#allocate(width, height, edge === Edge.OwnPage)
    // A picture that fills its page needs no gap: the texture is clamped at its edges.
    const around = region.page.isFilled ? 0 : gap
    const across = width + around * 2
    const down = height + around * 2
    const inset = edge === Edge.Soft ? 0 : around
    for (let top = 0, high = 0; top < down; top += high) {
      if (top) yield region
      const begun = performance.now()
      high = Math.ceil(Math.min(this.#bandPixels / across, down / minSteps))
      // Includes a small remainder in this band.
      if (top + high * 1.2 > down) high = down - top
      const canvas = cleanCanvas(across, high)
      canvas.save()
      canvas.beginPath()
      const first = Math.max(inset - top, 0)
      canvas.rect(inset, first, across - inset * 2, Math.min(high, down - inset - top) - first)
      canvas.clip()
      canvas.translate(around, around - top)
      paint(canvas)
      canvas.restore()
      if (edge === Edge.Solid && around) extendEdges(canvas, across, high, !top, top + high === down)
      region.page.upload(canvas.canvas, region.x - around, region.y - around + top, across, high)
      this.#adaptBandSize(across * high, performance.now() - begun)
    }
    this.hasChanged = true
    return region
  }

  /** Like `add`, for many small pictures with soft edges. They are uploaded by the next `flush`. */
  addLetter(width: number, height: number, paint: Paint): Region {
    const outerWidth = width + gap * 2
    // The minimum height of a shelf for it.
    const tall = Math.ceil((height + gap * 2) / 8) * 8
    if (Math.max(outerWidth, tall) > stripWidth) return this.add(width, height, Edge.Soft, paint)
    const region = this.#allocate(width, height, false)
    const [page, x, y] = [region.page, region.x - gap, region.y - gap]
    let strip = this.#strips.get(tall)
    if (!strip) {
      strip = { canvas: createCanvas(stripWidth, tall), height: tall, page: null, x: 0, y: 0, width: 0 }
      this.#strips.set(tall, strip)
    }
    const goesOn = strip.page === page && strip.y === y && strip.x + strip.width === x
    if (!goesOn || strip.width + outerWidth > stripWidth) {
      this.#uploadStrip(strip)
      update(strip, { page, x, y })
    }
    const { canvas } = strip
    canvas.save()
    canvas.beginPath()
    canvas.rect(strip.width, 0, outerWidth, tall)
    canvas.clip()
    canvas.translate(strip.width + gap, gap)
    paint(canvas)
    canvas.restore()
    strip.width += outerWidth
    this.hasChanged = true
    return region
  }

  /** Uploads all letters that have been painted. */
  flush(): void {
    for (const strip of this.#strips.values()) this.#uploadStrip(strip)
  }

  #uploadStrip(strip: Strip): void {
    const { canvas, page, x, y, width, height } = strip
    if (!page) return
    page.upload(canvas.canvas, x, y, width, height)
    canvas.clearRect(0, 0, width, height)
    strip.page = null
    strip.width = 0
  }

  /** Marks a region as unused. It stays cached while there is room; `gone` is called when it is removed. */
  release(region: Region, gone: () => void): void {
    this.#unused.set(region, gone)
    this.#unusedPixels += region.width * region.height
    while (this.#unusedPixels > maxUnusedPixels) this.#evict(this.#unused.keys().next().value!)
  }

  /** Marks a cached region as used again. */
  reuse(region: Region): void {
    if (this.#unused.delete(region)) this.#unusedPixels -= region.width * region.height
  }

  /**
   * Reduces the textures to at most so many pixels in total, if possible: removes unused regions, moves the others to
   * fewer pages, and destroys the emptied pages. The caller must then update all pieces that use a destroyed page.
   */
  shrink(pixels: number): void {
    this.flush()
    for (const region of this.#unused.keys()) {
      if (this.pixels <= pixels) return
      if (this.#large.has(region.page)) this.#evict(region)
    }
    while (this.pixels > pixels && this.#pages.length > 1 && this.#clearLastPage());
  }

  /** Moves the regions of the last page to others. Returns false if they needed a new page. */
  #clearLastPage(): boolean {
    const count = this.#pages.length
    const last = this.#pages.at(-1)!
    for (const region of last.regions) if (this.#unused.has(region)) this.#evict(region)
    if (last.destroyed) return true
    this.#pages.pop()
    this.#moveRegions(last)
    last.destroy()
    return this.#pages.length < count
  }

  #moveRegions(from: Page): void {
    const { gl, texture } = this.renderer
    const previous = gl.getParameter(gl.READ_FRAMEBUFFER_BINDING)
    const framebuffer = gl.createFramebuffer()
    gl.bindFramebuffer(gl.READ_FRAMEBUFFER, framebuffer)
    const source = texture.getGlSource(from).texture
    gl.framebufferTexture2D(gl.READ_FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, source, 0)
    for (const region of from.regions) {
      const { x, y, width, height } = region
      const place = this.#findPlace(width, height, true)
      place.page.copy(x - gap, y - gap, place.x - gap, place.y - gap, width + gap * 2, height + gap * 2)
      place.page.regions.add(update(region, place))
    }
    gl.bindFramebuffer(gl.READ_FRAMEBUFFER, previous)
    gl.deleteFramebuffer(framebuffer)
  }

  #evict(region: Region): void {
    const gone = this.#unused.get(region)!
    this.reuse(region)
    this.remove(region)
    gone()
  }

  /** Frees a region that nothing shows, without caching it. */
  remove(region: Region): void {
    const { page, x, y, width } = region
    if (this.#large.delete(page)) {
      page.destroy()
      return
    }
    page.regions.delete(region)
    page.shelves.release(x - gap, y - gap, width + gap * 2)
    if (!page.shelves.isEmpty) return
    this.flush()
    // Keeps one empty page in reserve.
    if (!this.#pages.some(other => other !== page && other.shelves.isEmpty)) return
    this.#pages.splice(this.#pages.indexOf(page), 1)
    page.destroy()
  }

  destroy(): void {
    for (const page of [...this.#pages, ...this.#large]) page.destroy()
  }

  /** Adapts the size of the next band to `bandTime`. Small bands are ignored: they say little about the speed. */
  #adaptBandSize(pixels: number, took: number): void {
    if (pixels < this.#bandPixels / 2) return
    const wanted = (pixels * bandTime) / Math.max(took, 0.1)
    this.#bandPixels = FixMath.clamp((this.#bandPixels + wanted) / 2, minBandPixels, maxBandPixels)
  }

  #allocate(width: number, height: number, alone: boolean): Region {
    const outerWidth = width + gap * 2
    const outerHeight = height + gap * 2
    if (alone || outerWidth > maxSharedSize || outerHeight > maxSharedSize) {
      const around = alone ? gap : 0
      const page = this.#createPage(width + around * 2, height + around * 2, !alone)
      this.#large.add(page)
      return { page, x: around, y: around, width, height }
    }
    const region = { ...this.#findPlace(width, height), width, height }
    region.page.regions.add(region)
    return region
  }

  /** Finds room on a shared page. If there is none, it removes unused regions, or adds a page. */
  #findPlace(width: number, height: number, removesUnused = false): Pick<Region, "page" | "x" | "y"> {
    for (;;) {
      for (const page of this.#pages) {
        const at = page.shelves.allocate(width + gap * 2, height + gap * 2)
        if (at) return { page, x: at.x + gap, y: at.y + gap }
      }
      const [oldest] = removesUnused ? this.#unused.keys() : []
      if (oldest) this.#evict(oldest)
      else this.#pages.push(this.#createPage(pageSize, pageSize))
    }
  }

  #createPage(width: number, height: number, isFilled = false): Page {
    const page = new Page(width, height, isFilled)
    this.renderer.texture.initSource(page)
    return page
  }
}

/** A texture of the atlas. */
export class Page extends TextureSource {
  readonly texture: Texture
  readonly shelves: Shelves
  /** The regions on a shared page. */
  readonly regions = new Set<Region>()
  /** Writes the changed pixels to the bound texture. Only set during an update. */
  write: ((gl: WebGL2RenderingContext) => void) | null = null

  constructor(
    width: number,
    height: number,
    /** Whether a single picture fills the page. */
    readonly isFilled: boolean,
  ) {
    super({ width, height, alphaMode: "premultiply-alpha-on-upload", autoGarbageCollect: false, label: "atlas" })
    this.uploadMethodId = "region"
    this.texture = new Texture({ source: this })
    this.shelves = new Shelves(width, height)
  }

  upload(canvas: HTMLCanvasElement, x: number, y: number, width: number, height: number): void {
    this.#change(gl => gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, width, height, gl.RGBA, gl.UNSIGNED_BYTE, canvas))
  }

  /** Copies pixels from the bound framebuffer. */
  copy(fromX: number, fromY: number, x: number, y: number, width: number, height: number): void {
    this.#change(gl => gl.copyTexSubImage2D(gl.TEXTURE_2D, 0, x, y, fromX, fromY, width, height))
  }

  #change(write: (gl: WebGL2RenderingContext) => void): void {
    this.write = write
    this.update()
    this.write = null
  }
}

/** Uploads single regions. A page has no image of its whole content. */
export const regionUploader = {
  extension: { type: ExtensionType.TextureUploaderWebGL, name: "region" },
  id: "region",
  upload(source: TextureSource, texture: GlTexture, gl: WebGL2RenderingContext): void {
    const page = source as Page
    if (texture.width !== page.pixelWidth || texture.height !== page.pixelHeight) {
      texture.width = page.pixelWidth
      texture.height = page.pixelHeight
      gl.texStorage2D(gl.TEXTURE_2D, 1, gl.RGBA8, page.pixelWidth, page.pixelHeight)
    }
    page.write?.(gl)
  },
} satisfies GLTextureUploader & { extension: object }

/** Repeats the outermost pixels of a band in the gap: left and right, above the first band, and below the last one. */
function extendEdges(
  canvas: CanvasRenderingContext2D,
  width: number,
  height: number,
  isFirst: boolean,
  isLast: boolean,
): void {
  // Not drawImage: drawing a canvas onto itself copies all of it first.
  const copy = (fromX: number, fromY: number, x: number, y: number, columns: number, rows: number) =>
    canvas.putImageData(canvas.getImageData(fromX, fromY, columns, rows), x, y)
  copy(gap, 0, 0, 0, gap, height)
  copy(width - gap * 2, 0, width - gap, 0, gap, height)
  if (isFirst) copy(0, gap, 0, 0, width, gap)
  if (isLast) copy(0, height - gap * 2, 0, height - gap, width, gap)
}

/** Reusable canvases by size, the most recently used last. Creating one takes longer than painting most pictures. */
const canvases = new Map<number, CanvasRenderingContext2D>()
const maxCanvases = 32

/** Returns an empty canvas that is hardly larger than needed, because some browsers convert all of it for an upload. */
function cleanCanvas(width: number, height: number): CanvasRenderingContext2D {
  const wide = width > 256 ? width : roundUp(width)
  const high = roundUp(height)
  const key = wide * 4096 + high
  let canvas = canvases.get(key)
  if (canvas) {
    canvases.delete(key)
    canvas.resetTransform()
    canvas.clearRect(0, 0, wide, high)
  } else {
    canvas = createCanvas(wide, high)
  }
  canvases.set(key, canvas)
  if (canvases.size > maxCanvases) canvases.delete(canvases.keys().next().value!)
  return canvas
}

function createCanvas(width: number, height: number): CanvasRenderingContext2D {
  const canvas = document.createElement("canvas")
  canvas.width = width
  canvas.height = height
  return canvas.getContext("2d", { willReadFrequently: true })!
}

function roundUp(size: number): number {
  return Math.max(2 ** Math.ceil(Math.log2(size)), 16)
}
