import { Camera } from "../engine/components/Camera"
import type { Node } from "../engine/Node"
import { findInScene } from "../engine/scene"

/** The scene's parts that many features share. */
class CameraMgr {
  uiCamera!: Camera
  battleCamera!: Camera
  /** Copied behind every pop-up, to catch the taps outside. */
  block!: Node

  init(): void {
    this.uiCamera = findInScene("UIRoot/UICamera")!.get(Camera)!
    this.battleCamera = findInScene("BattleRoot/BattleCamera")!.get(Camera)!
    this.block = findInScene("UIRoot/Block")!
  }
}

export const cameraMgr = new CameraMgr()
