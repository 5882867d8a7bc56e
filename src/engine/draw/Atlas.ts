import {
  ExtensionType,
  type GLTextureUploader,
  type GlTexture,
  Texture,
  TextureSource,
  type WebGLRenderer,
} from "pixi.js"
import type { Point } from "../../base/V2"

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
/** As many are painted without a pause. */
const bandPixels = 4e5

type Paint = (canvas: CanvasRenderingContext2D) => void

/** Pictures painted while the game runs, many to a texture, so that what is drawn together needs few of them. */
export class Atlas {
  readonly #pages: Page[] = []
  /** With a single large picture each. */
  readonly #large = new Set<Page>()
  /** Something was painted since this was last set back. */
  hasNews = false

  constructor(private readonly renderer: WebGLRenderer) {}

  get pageCount(): number {
    return this.#pages.length
  }

  /** Finds room and has it painted; the canvas is clean, its origin the region's corner. */
  add(width: number, height: number, edge: Edge, paint: Paint): Region {
    const painting = this.addInSteps(width, height, edge, paint)
    let step = painting.next()
    while (!step.done) step = painting.next()
    return step.value
  }

  /** The same with pauses: a large picture is painted a band at a time. */
  *addInSteps(width: number, height: number, edge: Edge, paint: Paint): Generator<void, Region> {
    const region = this.#place(width, height, edge === Edge.Alone)
    this.hasNews = true
    // With the page to itself its own edge goes on for ever.
    const around = region.page.isFilled ? 0 : gap
    const rows = around ? height : Math.ceil(bandPixels / width)
    for (let top = 0; top < height; top += rows) {
      if (top) yield
      const high = Math.min(rows, height - top)
      const canvas = cleanCanvas(width + around * 2, high + around * 2)
      canvas.translate(around, around - top)
      canvas.save()
      if (edge === Edge.Alone || !around) {
        canvas.beginPath()
        canvas.rect(0, top, width, high)
        canvas.clip()
      }
      paint(canvas)
      canvas.restore()
      if (edge === Edge.Solid && around) extendEdges(canvas, width, height)
      region.page.upload(
        canvas.canvas,
        region.x - around,
        region.y - around + top,
        width + around * 2,
        high + around * 2,
      )
    }
    return region
  }

  remove({ page, x, y, width }: Region): void {
    if (this.#pages.includes(page)) page.free(x - gap, y - gap, width + gap * 2)
    else {
      this.#large.delete(page)
      page.destroy()
    }
  }

  clear(): void {
    for (const page of [...this.#pages, ...this.#large]) page.destroy()
    this.#pages.length = 0
    this.#large.clear()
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
      const at = page.take(outerWidth, outerHeight)
      if (at) return { page, x: at.x + gap, y: at.y + gap, width, height }
    }
    const page = this.#open(pageSize, pageSize)
    this.#pages.push(page)
    const at = page.take(outerWidth, outerHeight)!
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

/** A row of pictures of about one height, with what is free in it. */
interface Shelf {
  y: number
  height: number
  free: { x: number; width: number }[]
}

/** One texture. Its regions stand on shelves, as books of about one height do. */
export class Page extends TextureSource {
  readonly texture: Texture
  /** What the next update carries to the graphics card. */
  upcoming: Upload | null = null
  readonly #shelves: Shelf[] = []
  #bottom = 0

  constructor(
    width: number,
    height: number,
    /** One picture takes all of it. */
    readonly isFilled: boolean,
  ) {
    super({ width, height, alphaMode: "premultiply-alpha-on-upload", autoGarbageCollect: false, label: "atlas" })
    this.uploadMethodId = "region"
    this.texture = new Texture({ source: this })
  }

  upload(canvas: HTMLCanvasElement, x: number, y: number, width: number, height: number): void {
    this.upcoming = { canvas, x, y, width, height }
    this.update()
    this.upcoming = null
  }

  take(width: number, height: number): Point | null {
    // Heights in steps, for a shelf to serve others later.
    const step = height <= 64 ? 8 : 32
    const tall = Math.ceil(height / step) * step
    for (const shelf of this.#shelves) {
      if (shelf.height < height || shelf.height > tall * 1.25) continue
      const free = shelf.free.find(part => part.width >= width)
      if (!free) continue
      const { x } = free
      free.x += width
      free.width -= width
      return { x, y: shelf.y }
    }
    if (this.#bottom + tall > this.pixelHeight) return null
    const shelf = { y: this.#bottom, height: tall, free: [{ x: width, width: this.pixelWidth - width }] }
    this.#shelves.push(shelf)
    this.#bottom += tall
    return { x: 0, y: shelf.y }
  }

  free(x: number, y: number, width: number): void {
    const { free } = this.#shelves.find(shelf => shelf.y === y)!
    let i = free.findIndex(part => part.x > x)
    if (i < 0) i = free.length
    free.splice(i, 0, { x, width })
    for (const at of [i, i - 1]) {
      const part = free[at]
      const next = free[at + 1]
      if (!part || !next || part.x + part.width !== next.x) continue
      part.width += next.width
      free.splice(at + 1, 1)
    }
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

function extendEdges(canvas: CanvasRenderingContext2D, width: number, height: number): void {
  // A canvas that is drawn onto itself is copied as a whole first.
  const copy = (fromX: number, fromY: number, x: number, y: number, columns: number, rows: number) =>
    canvas.putImageData(canvas.getImageData(fromX, fromY, columns, rows), x, y)
  copy(gap, gap, 0, gap, gap, height)
  copy(width, gap, width + gap, gap, gap, height)
  copy(0, gap, 0, 0, width + gap * 2, gap)
  copy(0, height, 0, height + gap, width + gap * 2, gap)
}

let scratch: CanvasRenderingContext2D | null = null

function cleanCanvas(width: number, height: number): CanvasRenderingContext2D {
  scratch ??= document.createElement("canvas").getContext("2d", { willReadFrequently: true })!
  const { canvas } = scratch
  if (canvas.width < width || canvas.height < height) {
    canvas.width = Math.max(canvas.width, width)
    canvas.height = Math.max(canvas.height, height)
  }
  scratch.resetTransform()
  scratch.clearRect(0, 0, width, height)
  return scratch
}
