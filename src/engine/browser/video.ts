import { printLogErr } from "../../base/log"
import type { VideoScreen } from "../components/VideoPlayer"
import { pageBox } from "./pageBox"

/** Places an HTML video over the node's box. Taps pass through to the game. */
export function pageVideo(canvas: HTMLCanvasElement): VideoScreen {
  return (node, source, onEnd) => {
    const video = document.createElement("video")
    const { left, top, width, height } = pageBox(canvas, node)
    video.style.cssText = `position: fixed; object-fit: cover; pointer-events: none;
      left: ${left}; top: ${top}; width: ${width}; height: ${height}`
    video.playsInline = true
    video.src = source
    video.addEventListener("ended", onEnd)
    document.body.append(video)
    video.play().catch(error => printLogErr(`can't play ${source}`, error))
    return () => video.remove()
  }
}
