import { printLogErr } from "../../base/log"
import type { VideoScreen } from "../components/VideoPlayer"
import { FrameEvent, frame } from "../frame"
import { isCovered } from "../input"
import { pageBox } from "./pageBox"

/**
 * Places an HTML video over the node's box. Taps pass through to the game. The page shows the video above the canvas, so
 * it is hidden while something covers the node's parent. A video that can't be loaded ends.
 */
export function pageVideo(canvas: HTMLCanvasElement): VideoScreen {
  return (node, source, onEnd) => {
    const video = document.createElement("video")
    const { left, top, width, height } = pageBox(canvas, node)
    video.style.cssText = `position: fixed; object-fit: cover; pointer-events: none;
      left: ${left}; top: ${top}; width: ${width}; height: ${height}`
    video.playsInline = true
    video.src = source
    video.onended = video.onerror = onEnd
    document.body.append(video)
    video.play().catch(error => printLogErr(`can't play ${source}`, error))
    const view = node.parent!
    const hideIfCovered = () => {
      video.style.opacity = isCovered(view) ? "0" : "1"
    }
    frame.on(FrameEvent.AfterDraw, hideIfCovered)
    return () => {
      frame.off(FrameEvent.AfterDraw, hideIfCovered)
      video.onended = video.onerror = null
      video.remove()
    }
  }
}
