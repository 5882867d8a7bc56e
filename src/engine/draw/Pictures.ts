import { FixMath } from "../../base/FixMath"
import { printLogErr } from "../../base/log"
import { update } from "../../base/update"
import type { SpriteFrame } from "../assets/Asset"
import { downloader } from "../Downloader"
import { type Atlas, Edge, type Region } from "./Atlas"
import type { Painting, PaintQueue } from "./PaintQueue"

/** The pixels of a sprite frame at one scale. */
export interface Picture {
  /** Null until something can be shown, or if the file can't be loaded. While `isLoading`, this is a draft. */
  region: Region | null
  /** Whether the picture is being painted or loaded. */
  isLoading: boolean
  /** Whether anything shows the picture, or will when it is ready. */
  isUsed: boolean
  /** How far the region extends beyond the frame's box, in units: the frame's bleed, rounded up to whole pixels. */
  bleedX: number
  bleedY: number
  /** Called when the draft or the picture is ready, or when the file has failed to load. */
  listeners: Set<() => void>
  /** The task that paints the picture, while it waits behind the letters. Null if there is a draft. */
  painting: Painting | null
}

type PaintFrame = (canvas: CanvasRenderingContext2D, width: number, height: number) => void

/** Some devices draw no larger textures, in pixels. */
const maxSize = 4096
/** Larger pictures, in square units, are shown as a draft until they are painted. */
const maxWithoutDraft = 5e5
/** The resolution of a draft, relative to that of the picture. */
const draftScale = 1 / 8
/** The number of steps in which a draft is painted. The first call of a paint function takes the longest. */
const draftSteps = 3

/** Paints or loads sprite frames when they are first shown. */
export class Pictures {
  readonly #cache = new Map<SpriteFrame, Map<number, Picture>>()

  constructor(
    private readonly atlas: Atlas,
    /** If null, pictures are painted immediately. */
    private readonly queue: PaintQueue | null,
    /** Pixels per unit. */
    private readonly density: number,
    /** Whether the pictures are used as masks. */
    private readonly areMasks = false,
  ) {}

  /**
   * `stretch` is the scale at which the frame is shown. `changed` is called if the picture becomes ready later. Pictures
   * for backgrounds are painted before letters.
   */
  acquire(frame: SpriteFrame, stretch: number, changed: () => void, isBackground = false): Picture {
    const scale = this.density * scaleStepOf(stretch)
    let sizes = this.#cache.get(frame)
    if (!sizes) {
      sizes = new Map()
      this.#cache.set(frame, sizes)
    }
    let picture = sizes.get(scale)
    if (!picture) {
      const { bleed } = frame
      picture = {
        region: null,
        isLoading: true,
        isUsed: true,
        bleedX: bleed,
        bleedY: bleed,
        listeners: new Set(),
        painting: null,
      }
      sizes.set(scale, picture)
      this.#load(picture, frame, scale)
    }
    if (!picture.isUsed && picture.region) this.atlas.reuse(picture.region)
    if (isBackground && picture.painting) {
      this.queue?.addBackground(picture.painting)
      picture.painting = null
    }
    picture.isUsed = true
    picture.listeners.add(changed)
    return picture
  }

  /** Releases a picture, with the same arguments as in `acquire`. */
  release(picture: Picture, frame: SpriteFrame, stretch: number, changed: () => void): void {
    if (!picture.listeners.delete(changed) || picture.listeners.size) return
    picture.isUsed = false
    // The task that paints or loads it takes care of it.
    if (picture.isLoading) return
    const scale = this.density * scaleStepOf(stretch)
    if (picture.region) this.#keepUnused(picture, frame, scale)
    else this.#forget(picture, frame, scale)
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
      if (!this.queue) {
        while (!painting.next().done);
        return
      }
      if (frame.width * frame.height * (scale / this.density) ** 2 > maxWithoutDraft)
        this.queue.addBackground(this.#paintDraft(picture, frame, scale, pixels.paint))
      else picture.painting = painting
      this.queue.add(painting)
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
      if (!picture.isUsed) {
        this.#forget(picture, frame, scale)
        return
      }
      for (const changed of picture.listeners) changed()
      // A skeleton that has waited for the picture appears without it.
      this.atlas.hasChanged = true
    }
    downloader
      .bytes(pixels.url)
      .then(bytes => createImageBitmap(new Blob([bytes])))
      .then(image => reduce(image, frame, scale))
      .then(onImage, onFailure)
  }

  *#paint(picture: Picture, frame: SpriteFrame, scale: number, paint: PaintFrame): Painting {
    // It may have been released while it was waiting in the queue.
    if (!picture.isUsed) {
      this.#abandon(picture, frame, scale)
      return
    }
    const { steps, ...bleed } = this.#begin(frame, scale, paint)
    let step = steps.next()
    while (!step.done) {
      yield
      // Only large pictures are abandoned: skeletons release and request small ones again and again.
      if (!picture.isUsed && step.value.page.isFilled) {
        this.atlas.remove(step.value)
        this.#abandon(picture, frame, scale)
        return
      }
      step = steps.next()
    }
    const draft = picture.region
    update(picture, bleed)
    this.#finish(picture, frame, scale, step.value)
    if (draft) this.atlas.remove(draft)
  }

  /** Paints a picture in a low resolution, and shows this draft until the picture is finished. */
  *#paintDraft(picture: Picture, frame: SpriteFrame, scale: number, paint: PaintFrame): Painting {
    if (!picture.isUsed) return
    const { steps, ...bleed } = this.#begin(frame, scale * draftScale, paint, draftSteps)
    let step = steps.next()
    while (!step.done) {
      yield
      step = steps.next()
    }
    if (!picture.isUsed || !picture.isLoading) {
      this.atlas.remove(step.value)
      return
    }
    update(picture, { ...bleed, region: step.value })
    for (const changed of picture.listeners) changed()
  }

  /** Returns the steps that paint a frame, and its bleed, rounded up to whole pixels. */
  #begin({ width, height, bleed }: SpriteFrame, scale: number, paint: PaintFrame, minSteps?: number) {
    // Rounds the size to whole pixels, to keep edges sharp.
    const scaleX = Math.max(Math.round(width * scale), 1) / width
    const scaleY = Math.max(Math.round(height * scale), 1) / height
    const aroundX = Math.ceil(bleed * scaleX)
    const aroundY = Math.ceil(bleed * scaleY)
    const outerWidth = Math.round(width * scaleX) + aroundX * 2
    const outerHeight = Math.round(height * scaleY) + aroundY * 2
    const paintScaled = (canvas: CanvasRenderingContext2D) => {
      canvas.translate(aroundX, aroundY)
      canvas.scale(scaleX, scaleY)
      paint(canvas, width, height)
    }
    const steps = this.atlas.addInSteps(outerWidth, outerHeight, this.#edge(bleed), paintScaled, minSteps)
    return { steps, bleedX: aroundX / scaleX, bleedY: aroundY / scaleY }
  }

  /** Removes a picture that was released before it was finished. */
  #abandon(picture: Picture, frame: SpriteFrame, scale: number): void {
    if (picture.region) this.atlas.remove(picture.region)
    this.#forget(picture, frame, scale)
  }

  #finish(picture: Picture, frame: SpriteFrame, scale: number, region: Region): void {
    update(picture, { region, isLoading: false, painting: null })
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
