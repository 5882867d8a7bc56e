import { printLogErr } from "../../base/log"
import type { VideoScreen } from "../components/VideoPlayer"
import { pageBox } from "./pageBox"

/** Lays a video of the page over the node's box; a tap on it is nobody's. */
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
    video.play().catch(error => printLogErr(`${source} doesn't play`, error))
    return () => video.remove()
  }
}
