import type { WeddingBride } from "../../build/generated/messages"
import type { World } from "../World"

interface Photo {
  /** Id of the wedding. */
  wedding: number
  /** Address of the picture. */
  photo: string
  /** The caption. */
  word: string
  /** Start of the wedding in server seconds. */
  time: number
  couple: WeddingBride[]
}

/** Returns the published photos of weddings, the newest first. */
export function albumOf(world: World): Photo[] {
  return world.store.shared<{ pages: Photo[] }>("weddingAlbum", () => ({ pages: [] })).pages
}
