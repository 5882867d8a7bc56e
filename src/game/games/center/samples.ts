/*
 * Sets up GameCenterVideoView for a sample by emitting the end of the video by hand, so the result
 * doesn't wait for the real clip.
 */
import type { After } from "../../../../tools/samples"
import type { VideoPlayer } from "../../../engine/components/VideoPlayer"
import type { NodeEvent } from "../../../engine/Node"

export const samples = {
  // The still picture after the first clip.
  GameCenterVideoView: (after: After) => {
    after("GameCenterVideoView", view => {
      const video = view.need("video")
      // NodeEvent is imported only as a type, so the event's string is written out and cast.
      view.after(0.5, () =>
        video.emit("video-ended" as typeof NodeEvent.VideoEnded, video.components[0] as VideoPlayer),
      )
    })
    return [8]
  },
}
