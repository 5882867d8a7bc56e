import { registerComponent, withValues } from "../Component"
import { type Node, NodeEvent } from "../Node"

interface VideoPlayerValues {
  /** The video's address. */
  source: string
}

/** What shows videos. It gives back how to end one early. */
export type VideoScreen = (node: Node, source: string, onEnd: () => void) => () => void

/** Plays a video in the node's box, and tells `NodeEvent.VideoEnded` when it is over. */
export class VideoPlayer extends withValues<VideoPlayerValues>({ source: "" }) {
  /** Headless there is none, and nothing ends. */
  static screen: VideoScreen | null = null
  #end: (() => void) | null = null

  play(): void {
    this.stop()
    const onEnd = () => {
      this.stop()
      this.node.emit(NodeEvent.VideoEnded, this)
    }
    if (this.source) this.#end = VideoPlayer.screen?.(this.node, this.source, onEnd) ?? null
  }

  stop(): void {
    this.#end?.()
    this.#end = null
  }

  override onDisable(): void {
    this.stop()
  }
}

declare module "../Component" {
  interface ComponentNames {
    VideoPlayer: VideoPlayer
  }
}
registerComponent("VideoPlayer", VideoPlayer)
