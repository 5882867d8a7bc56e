import { levels, tidy } from "../curve"
import { qualities } from "./gems"

export default qualities.flatMap(quality =>
  levels(4 * quality, level => ({
    quality,
    level,
    exp: tidy(40 * quality * level ** 1.4),
    // These levels add a random attribute or raise one.
    is_strengthen: Number(level % 4 === 0),
    // Gems of low levels pass on their whole experience.
    weaken: level < 4 ? 10000 : 8000,
  })),
)
