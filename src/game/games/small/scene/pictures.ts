/*
 * Registers a disc picture per character level, foot1 to foot6, coloured by `qualities` from index
 * 1; GameRole picks one by `role_level`.
 */
import { type Canvas, ellipse, lift } from "../../../../art/brush"
import { qualities, shade, tint } from "../../../../art/colours"
import { registerPictures } from "../registerPictures"

const LEVELS = 6

registerPictures(
  "scene",
  Object.fromEntries(
    Array.from({ length: LEVELS }, (_, i) => [
      `foot${i + 1}`,
      [120, 70, canvas => paintFoot(canvas, qualities[i + 1]!)],
    ]),
  ),
)

function paintFoot(canvas: Canvas, colour: string): void {
  // Centred 7 units lower, so a dark rim shows below the face.
  lift(canvas, () => ellipse(canvas, 60, 38, 54, 25, shade(colour, 0.75)))
  ellipse(canvas, 60, 31, 54, 25, colour)
  ellipse(canvas, 60, 30, 46, 19, tint(colour, 0.25))
}
