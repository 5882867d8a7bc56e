import { printLogWarn } from "../../base/log"
import type { Color } from "./ColorUtil"

type Picture = HTMLImageElement | HTMLCanvasElement | ImageBitmap

/** The bounding box of the visible pixels. `minX` is greater than `maxX` if there are none. */
interface Trim {
  minX: number
  maxX: number
  minY: number
  maxY: number
}

const hasPage = typeof document !== "undefined"

/** Reads the pixels of pictures. Outside of browsers, all functions but `getTrim` return undefined. */
export const ImageUtil = {
  getTrim(pixels: ArrayLike<number>, width: number, height: number): Trim {
    const trim = { minX: width, maxX: 0, minY: height, maxY: 0 }
    for (let y = 0; y < height; y++)
      for (let x = 0; x < width; x++) {
        if (!pixels[(y * width + x) * 4 + 3]) continue
        trim.minX = Math.min(trim.minX, x)
        trim.maxX = Math.max(trim.maxX, x + 1)
        trim.minY = Math.min(trim.minY, y)
        trim.maxY = y + 1
      }
    return trim
  },

  getPixelsData(picture: Picture): Uint8ClampedArray | undefined {
    return drawToCanvas(picture)?.getImageData(0, 0, picture.width, picture.height).data
  },

  getPixelColor(picture: Picture, x: number, y: number): Required<Color> | undefined {
    const data = drawToCanvas(picture)?.getImageData(Math.floor(x), Math.floor(y), 1, 1).data
    return data && { r: data[0]!, g: data[1]!, b: data[2]!, a: data[3]! }
  },

  /** Loads a picture and converts it to a data URL. */
  async imageToBase64(url: string, callback?: (dataUrl: string) => void): Promise<string | undefined> {
    if (!hasPage) return undefined
    const kind = /\.(png|jpe?g)/i.exec(url)?.[1]?.toLowerCase()
    if (!kind) {
      printLogWarn("Not a jpg/jpeg or png resource!")
      return undefined
    }
    const image = await ImageUtil.base64ToTexture(url)
    const dataUrl = image && drawToCanvas(image)?.canvas.toDataURL(kind === "png" ? "image/png" : "image/jpeg")
    if (dataUrl) callback?.(dataUrl)
    return dataUrl
  },

  async base64ToTexture(dataUrl: string): Promise<HTMLImageElement | undefined> {
    if (!hasPage) return undefined
    const image = new Image()
    // Pixels of pictures from other hosts are only readable with their permission.
    image.crossOrigin = "anonymous"
    image.src = dataUrl
    await image.decode()
    return image
  },
}

function drawToCanvas(picture: Picture): CanvasRenderingContext2D | undefined {
  if (!hasPage) return undefined
  const canvas = document.createElement("canvas")
  canvas.width = picture.width
  canvas.height = picture.height
  const pen = canvas.getContext("2d") ?? undefined
  pen?.drawImage(picture, 0, 0)
  return pen
}
