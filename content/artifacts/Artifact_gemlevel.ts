import { levels, tidy } from "../curve"
import { qualities } from "./gems"

export default qualities.flatMap(quality =>
  levels(4 * quality, level => ({
    quality,
    level,
    exp: tidy(40 * quality * level ** 1.4),
    // Each of these levels brings something new.
    is_strengthen: Number(level % 4 === 0),
    // Nothing is lost of gems that were hardly polished.
    weaken: level < 4 ? 10000 : 8000,
  })),
)
