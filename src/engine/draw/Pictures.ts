import { FixMath } from "../../base/FixMath"
import { printLogErr } from "../../base/log"
import type { SpriteFrame } from "../assets/Asset"
import { downloader } from "../Downloader"
import { type Atlas, Edge, type Region } from "./Atlas"
import type { Painting, PaintQueue } from "./PaintQueue"

/** The pixels of a sprite frame at one scale. */
export interface Picture {
  /** Null until the picture is ready, or if its file can't be loaded. */
  region: Region | null
  /** Whether the picture is being painted or loaded. */
  isLoading: boolean
  /** Whether anything shows the picture, or will when it is ready. */
  isUsed: boolean
  /** How far the region extends beyond the frame's box, in units: the frame's bleed, rounded up to whole pixels. */
  bleedX: number
  bleedY: number
  /** Called when the picture is ready, or has failed to load. */
  listeners: Set<() => void>
}

/** Some devices draw no larger textures, in pixels. */
const maxSize = 4096

/** Paints or loads sprite frames when they are first shown, in the device's resolution. */
export class Pictures {
  readonly #cache = new Map<SpriteFrame, Map<number, Picture>>()

  constructor(
    private readonly atlas: Atlas,
    /** If null, pictures are painted immediately. */
    private readonly queue: PaintQueue | null,
    /** Device pixels per unit. */
    private readonly density: number,
    /** Whether the pictures are used as masks. */
    private readonly areMasks = false,
  ) {}

  /** `stretch` is the scale at which the frame is shown. `changed` is called if the picture becomes ready later. */
  acquire(frame: SpriteFrame, stretch: number, changed: () => void): Picture {
    const scale = this.density * scaleStepOf(stretch)
    let sizes = this.#cache.get(frame)
    if (!sizes) {
      sizes = new Map()
      this.#cache.set(frame, sizes)
    }
    let picture = sizes.get(scale)
    if (!picture || picture.region?.page.isClosing) {
      const { bleed } = frame
      picture = { region: null, isLoading: true, isUsed: true, bleedX: bleed, bleedY: bleed, listeners: new Set() }
      sizes.set(scale, picture)
      this.#load(picture, frame, scale)
    }
    if (!picture.isUsed && picture.region) this.atlas.reuse(picture.region)
    picture.isUsed = true
    picture.listeners.add(changed)
    return picture
  }

  /** Releases a picture, with the same arguments as in `acquire`. */
  release(picture: Picture, frame: SpriteFrame, stretch: number, changed: () => void): void {
    if (!picture.listeners.delete(changed) || picture.listeners.size) return
    picture.isUsed = false
    const scale = this.density * scaleStepOf(stretch)
    if (picture.region) this.#keepUnused(picture, frame, scale)
    else if (!picture.isLoading) this.#forget(picture, frame, scale)
  }

  #keepUnused(picture: Picture, frame: SpriteFrame, scale: number): void {
    this.atlas.release(picture.region!, () => this.#forget(picture, frame, scale))
  }

  #forget(picture: Picture, frame: SpriteFrame, scale: number): void {
    const sizes = this.#cache.get(frame)
    // It may have been replaced by a newer picture.
    if (sizes?.get(scale) !== picture) return
    sizes.delete(scale)
    if (!sizes.size) this.#cache.delete(frame)
  }

  #edge(bleed: number): Edge {
    return this.areMasks ? Edge.OwnPage : bleed ? Edge.Soft : Edge.Solid
  }

  #load(picture: Picture, frame: SpriteFrame, scale: number): void {
    const { pixels, path } = frame
    if ("paint" in pixels) {
      const painting = this.#paint(picture, frame, scale, pixels.paint)
      if (this.queue) this.queue.add(painting)
      else while (!painting.next().done);
      return
    }
    const onImage = (image: ImageBitmap) => {
      if (!picture.isUsed) {
        this.#forget(picture, frame, scale)
        return
      }
      const region = this.atlas.add(image.width, image.height, this.#edge(frame.bleed), canvas =>
        canvas.drawImage(image, 0, 0),
      )
      this.#finish(picture, frame, scale, region)
    }
    const onFailure = (error: unknown) => {
      picture.isLoading = false
      printLogErr(`no picture for ${path}`, error)
      if (picture.isUsed) for (const changed of picture.listeners) changed()
      else this.#forget(picture, frame, scale)
    }
    downloader
      .bytes(pixels.url)
      .then(bytes => createImageBitmap(new Blob([bytes])))
      .then(image => reduce(image, frame, scale))
      .then(onImage, onFailure)
  }

  *#paint(
    picture: Picture,
    frame: SpriteFrame,
    scale: number,
    paint: (canvas: CanvasRenderingContext2D, width: number, height: number) => void,
  ): Painting {
    // It may have been released while it was waiting in the queue.
    if (!picture.isUsed) {
      this.#forget(picture, frame, scale)
      return
    }
    const { width, height, bleed } = frame
    // Rounds the size to whole pixels, to keep edges sharp.
    const scaleX = Math.max(Math.round(width * scale), 1) / width
    const scaleY = Math.max(Math.round(height * scale), 1) / height
    const aroundX = Math.ceil(bleed * scaleX)
    const aroundY = Math.ceil(bleed * scaleY)
    picture.bleedX = aroundX / scaleX
    picture.bleedY = aroundY / scaleY
    const outerWidth = Math.round(width * scaleX) + aroundX * 2
    const outerHeight = Math.round(height * scaleY) + aroundY * 2
    const steps = this.atlas.addInSteps(outerWidth, outerHeight, this.#edge(bleed), canvas => {
      canvas.translate(aroundX, aroundY)
      canvas.scale(scaleX, scaleY)
      paint(canvas, width, height)
    })
    let step = steps.next()
    while (!step.done) {
      yield
      // Only large pictures are abandoned: skeletons release and request small ones again and again.
      if (!picture.isUsed && step.value.page.isFilled) {
        this.atlas.remove(step.value)
        this.#forget(picture, frame, scale)
        return
      }
      step = steps.next()
    }
    this.#finish(picture, frame, scale, step.value)
  }

  #finish(picture: Picture, frame: SpriteFrame, scale: number, region: Region): void {
    picture.region = region
    picture.isLoading = false
    if (picture.isUsed) for (const changed of picture.listeners) changed()
    else this.#keepUnused(picture, frame, scale)
  }
}

/** Reduces an image to the size in which it is shown. `scale` is in pixels per unit of the frame. */
function reduce(image: ImageBitmap, { width, height, bleed }: SpriteFrame, scale: number) {
  const shown = Math.max((width + bleed * 2) / image.width, (height + bleed * 2) / image.height) * scale
  const factor = Math.min(shown, maxSize / Math.max(image.width, image.height))
  if (factor >= 1) return image
  const [resizeWidth, resizeHeight] = [image.width, image.height].map(size => Math.ceil(size * factor))
  return createImageBitmap(image, { resizeWidth, resizeHeight, resizeQuality: "high" })
}

/** Rounds a scale up to a power of two, from 1/8 to 4, so that a frame is painted in few sizes. */
function scaleStepOf(stretch: number): number {
  return 2 ** FixMath.clamp(Math.ceil(Math.log2(stretch) - 0.05), -3, 2)
}
