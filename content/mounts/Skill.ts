/*
 * Lists the shared skill 6800 and the found mounts' skills.
 */
import { skillsOf } from "../foundLooks"
import { found } from "./mounts"

export default [
  { id: 6800, name: { en: "Full Gallop", de: "Voller Galopp" }, icon: "sprint", quality: 4, type: 2 },
  ...skillsOf(found),
]
