import {
  ExtensionType,
  type GLTextureUploader,
  type GlTexture,
  Texture,
  TextureSource,
  type WebGLRenderer,
} from "pixi.js"
import { Shelves } from "./Shelves"

/** A rectangle of a page, in pixels. */
export interface Region {
  readonly page: Page
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
}

/** What becomes of a picture's edge. */
export enum Edge {
  /** It fades, as letters and shadows do. */
  Soft,
  /** It goes on into the gap, so that it doesn't fade where the picture is stretched or its neighbour begins. */
  Solid,
  /** Nothing lies beyond it, however far one looks: the picture has a page of its own. */
  Alone,
}

/** Between neighbours, so that none shows at another's edge. */
const gap = 1
const pageSize = 2048
/** Larger pictures get a page of their own. */
const largest = 1024
/**
 * How many pixels are painted without a pause at most. More than a megabyte at once also takes browsers fifty times as
 * long to hand on.
 */
const mostPixels = 1.2e5
/** How many pixels are painted without a pause at least: each band begins the painting anew. */
const fewestPixels = 2e4
/** Milliseconds that a band should take at most. */
const bandTime = 4
/** What nobody shows is kept up to this many pixels: what was just seen is often seen again. */
const spare = 12e6

/** Letters up to this width are painted beside each other. */
const stripWidth = 512

type Paint = (canvas: CanvasRenderingContext2D) => void

/** Neighbours on a page that were painted together, and go there together. */
interface Strip {
  readonly canvas: CanvasRenderingContext2D
  readonly height: number
  page: Page | null
  x: number
  y: number
  width: number
}

/** Pictures painted while the game runs, many to a texture, so that what is drawn together needs few of them. */
export class Atlas {
  readonly #pages: Page[] = []
  /** With a single large picture each. */
  readonly #large = new Set<Page>()
  readonly #closing = new Set<Page>()
  /** By their height. */
  readonly #strips = new Map<number, Strip>()
  /** What nobody shows, the oldest first, with who wants to know when it goes. */
  readonly #resting = new Map<Region, () => void>()
  #restingPixels = 0
  /** How much is painted without a pause: the less the longer it took before. */
  #bandPixels = fewestPixels
  /** Something was painted since this was last set back. */
  hasNews = false

  constructor(private readonly renderer: WebGLRenderer) {}

  /** What its textures hold, shown or not. */
  get pixels(): number {
    let pixels = this.#pages.length * pageSize ** 2
    for (const { pixelWidth, pixelHeight } of this.#large) pixels += pixelWidth * pixelHeight
    return pixels + this.#closing.size * pageSize ** 2
  }

  /** Finds room and has it painted; the canvas is clean, its origin the region's corner. */
  add(width: number, height: number, edge: Edge, paint: Paint): Region {
    const painting = this.addInSteps(width, height, edge, paint)
    let step = painting.next()
    while (!step.done) step = painting.next()
    return step.value
  }

  /** Like `add`, with pauses: a large picture is painted a band at a time. */
  *addInSteps(width: number, height: number, edge: Edge, paint: Paint): Generator<void, Region> {
    const region = this.#place(width, height, edge === Edge.Alone)
    const { page, x, y } = region
    // With the page to itself its own edge goes on for ever.
    const around = page.isFilled ? 0 : gap
    const across = width + around * 2
    const down = height + around * 2
    const inset = edge === Edge.Soft ? 0 : around
    for (let top = 0, high = 0; top < down; top += high) {
      if (top) yield
      const begun = performance.now()
      high = Math.ceil(this.#bandPixels / across)
      // A last band of a row or two isn't worth a pause.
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
      page.upload(canvas.canvas, x - around, y - around + top, across, high)
      this.#learn(across * high, performance.now() - begun)
    }
    this.hasNews = true
    return region
  }

  /** For small soft things, many at a time: each is on its page after the next `flush`. */
  addLetter(width: number, height: number, paint: Paint): Region {
    const outerWidth = width + gap * 2
    // As high as shelves for it are at least.
    const tall = Math.ceil((height + gap * 2) / 8) * 8
    if (Math.max(outerWidth, tall) > stripWidth) return this.add(width, height, Edge.Soft, paint)
    const region = this.#place(width, height, false)
    const [page, x, y] = [region.page, region.x - gap, region.y - gap]
    let strip = this.#strips.get(tall)
    if (!strip) {
      strip = { canvas: openCanvas(stripWidth, tall), height: tall, page: null, x: 0, y: 0, width: 0 }
      this.#strips.set(tall, strip)
    }
    const goesOn = strip.page === page && strip.y === y && strip.x + strip.width === x
    if (!goesOn || strip.width + outerWidth > stripWidth) {
      this.#carry(strip)
      Object.assign(strip, { page, x, y })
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
    this.hasNews = true
    return region
  }

  /** Brings what was painted together to its page. */
  flush(): void {
    for (const strip of this.#strips.values()) this.#carry(strip)
  }

  #carry(strip: Strip): void {
    const { canvas, page, x, y, width, height } = strip
    if (!page) return
    page.upload(canvas.canvas, x, y, width, height)
    canvas.clearRect(0, 0, width, height)
    strip.page = null
    strip.width = 0
  }

  /** Nobody shows it now. It stays while there is room for it; when it has to go, `gone` is called. */
  rest(region: Region, gone: () => void): void {
    if (region.page.isClosing) {
      this.#remove(region)
      gone()
      return
    }
    this.#resting.set(region, gone)
    this.#restingPixels += region.width * region.height
    while (this.#restingPixels > spare) this.#giveUp(this.#resting.keys().next().value!)
  }

  /** Somebody shows it again. */
  wake(region: Region): void {
    if (this.#resting.delete(region)) this.#restingPixels -= region.width * region.height
  }

  /** Closes the last pages until the others hold no more than so many pixels. Whoever shows something there asks anew. */
  shrink(pixels: number): void {
    this.flush()
    for (let left = this.pixels; left > pixels && this.#pages.length > 1; left -= pageSize ** 2) {
      const page = this.#pages.pop()!
      page.isClosing = true
      if (page.shelves.isEmpty) page.destroy()
      else this.#closing.add(page)
    }
    for (const region of [...this.#resting.keys()]) if (region.page.isClosing) this.#giveUp(region)
  }

  #giveUp(region: Region): void {
    const gone = this.#resting.get(region)!
    this.wake(region)
    this.#remove(region)
    gone()
  }

  #remove({ page, x, y, width }: Region): void {
    if (this.#large.delete(page)) {
      page.destroy()
      return
    }
    page.shelves.give(x - gap, y - gap, width + gap * 2)
    if (!page.shelves.isEmpty) return
    this.flush()
    if (!this.#closing.delete(page)) {
      // One empty page is kept for what comes next.
      if (!this.#pages.some(other => other !== page && other.shelves.isEmpty)) return
      this.#pages.splice(this.#pages.indexOf(page), 1)
    }
    page.destroy()
  }

  clear(): void {
    for (const page of [...this.#pages, ...this.#large, ...this.#closing]) page.destroy()
    this.#pages.length = 0
    this.#large.clear()
    this.#closing.clear()
    this.#resting.clear()
  }

  /** The next band takes about `bandTime`, if this one was large enough to tell. */
  #learn(pixels: number, took: number): void {
    if (pixels < this.#bandPixels / 2) return
    const wanted = (pixels * bandTime) / Math.max(took, 0.1)
    this.#bandPixels = Math.min(Math.max((this.#bandPixels + wanted) / 2, fewestPixels), mostPixels)
  }

  #place(width: number, height: number, alone: boolean): Region {
    const outerWidth = width + gap * 2
    const outerHeight = height + gap * 2
    if (alone || outerWidth > largest || outerHeight > largest) {
      const page = alone ? this.#open(outerWidth, outerHeight) : this.#open(width, height, true)
      this.#large.add(page)
      return { page, x: alone ? gap : 0, y: alone ? gap : 0, width, height }
    }
    for (const page of this.#pages) {
      const at = page.shelves.take(outerWidth, outerHeight)
      if (at) return { page, x: at.x + gap, y: at.y + gap, width, height }
    }
    const page = this.#open(pageSize, pageSize)
    this.#pages.push(page)
    const at = page.shelves.take(outerWidth, outerHeight)!
    return { page, x: at.x + gap, y: at.y + gap, width, height }
  }

  #open(width: number, height: number, isFilled = false): Page {
    const page = new Page(width, height, isFilled)
    this.renderer.texture.initSource(page)
    return page
  }
}

interface Upload {
  canvas: HTMLCanvasElement
  x: number
  y: number
  width: number
  height: number
}

/** One texture with room for regions. */
export class Page extends TextureSource {
  readonly texture: Texture
  readonly shelves: Shelves
  /** Nothing new is put here, and what is shown has to be painted again elsewhere. It goes with the last thing on it. */
  isClosing = false
  /** What the next update carries to the graphics card. */
  upcoming: Upload | null = null

  constructor(
    width: number,
    height: number,
    /** One picture takes all of it. */
    readonly isFilled: boolean,
  ) {
    super({ width, height, alphaMode: "premultiply-alpha-on-upload", autoGarbageCollect: false, label: "atlas" })
    this.uploadMethodId = "region"
    this.texture = new Texture({ source: this })
    this.shelves = new Shelves(width, height)
  }

  upload(canvas: HTMLCanvasElement, x: number, y: number, width: number, height: number): void {
    this.upcoming = { canvas, x, y, width, height }
    this.update()
    this.upcoming = null
  }
}

/** Carries one region at a time; the page itself has no picture of its whole. */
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
    const { upcoming } = page
    if (!upcoming) return
    const { canvas, x, y, width, height } = upcoming
    gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, width, height, gl.RGBA, gl.UNSIGNED_BYTE, canvas)
  },
} satisfies GLTextureUploader & { extension: object }

/** Fills the gap beside a band, and above the first and below the last one. */
function extendEdges(
  canvas: CanvasRenderingContext2D,
  width: number,
  height: number,
  isFirst: boolean,
  isLast: boolean,
): void {
  // A canvas that is drawn onto itself is copied as a whole first.
  const copy = (fromX: number, fromY: number, x: number, y: number, columns: number, rows: number) =>
    canvas.putImageData(canvas.getImageData(fromX, fromY, columns, rows), x, y)
  copy(gap, 0, 0, 0, gap, height)
  copy(width - gap * 2, 0, width - gap, 0, gap, height)
  if (isFirst) copy(0, gap, 0, 0, width, gap)
  if (isLast) copy(0, height - gap * 2, 0, height - gap, width, gap)
}

/** Canvases to paint on, the one used last at the end. Making one takes longer than painting most pictures. */
const canvases = new Map<number, CanvasRenderingContext2D>()
const mostCanvases = 32

/** Hardly larger than asked for: some browsers convert all of a canvas, however little of it is used. */
function cleanCanvas(width: number, height: number): CanvasRenderingContext2D {
  const wide = width > 256 ? width : stepped(width)
  const high = stepped(height)
  const key = wide * 4096 + high
  let canvas = canvases.get(key)
  if (canvas) {
    canvases.delete(key)
    canvas.resetTransform()
    canvas.clearRect(0, 0, wide, high)
  } else {
    canvas = openCanvas(wide, high)
  }
  canvases.set(key, canvas)
  if (canvases.size > mostCanvases) canvases.delete(canvases.keys().next().value!)
  return canvas
}

function openCanvas(width: number, height: number): CanvasRenderingContext2D {
  const canvas = document.createElement("canvas")
  canvas.width = width
  canvas.height = height
  return canvas.getContext("2d", { willReadFrequently: true })!
}

function stepped(size: number): number {
  return Math.max(2 ** Math.ceil(Math.log2(size)), 16)
}
