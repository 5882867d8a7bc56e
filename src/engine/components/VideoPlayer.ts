import { registerComponent, withValues } from "../Component"
import { type Node, NodeEvent } from "../Node"

interface VideoPlayerValues {
  /** Address of the video. */
  source: string
}

/** Plays a video over a node. Returns a function that ends it early. */
export type VideoScreen = (node: Node, source: string, onEnd: () => void) => () => void

/** Plays a video in the node's box, and emits `NodeEvent.VideoEnded` at its end. */
export class VideoPlayer extends withValues<VideoPlayerValues>({ source: "" }) {
  /** The device's player. Null when headless: no video plays, and no event is emitted. */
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
