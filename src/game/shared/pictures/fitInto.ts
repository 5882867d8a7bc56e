import type { Sprite } from "../../../engine/components/Sprite"

/** Gives a picture that has come its own proportions, as large as a box allows. For `loadRemoteIcon`. */
export function fitInto(width: number, height: number): (picture: Sprite) => void {
  return ({ node, frame }) => {
    if (!frame) return
    const scale = Math.min(width / frame.width, height / frame.height)
    node.setSize(frame.width * scale, frame.height * scale)
  }
}
