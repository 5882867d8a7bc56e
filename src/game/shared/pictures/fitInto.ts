import type { Sprite } from "../../../engine/components/Sprite"

/** Returns a callback for `loadRemoteIcon` that fits a picture into a box and keeps its proportions. */
export function fitInto(width: number, height: number): (picture: Sprite) => void {
  return ({ node, frame }) => {
    if (!frame) return
    const scale = Math.min(width / frame.width, height / frame.height)
    node.setSize(frame.width * scale, frame.height * scale)
  }
}
