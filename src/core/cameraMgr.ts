import { Camera } from "../engine/components/Camera"
import type { Node } from "../engine/Node"
import { findInScene } from "../engine/scene"

/** Cameras and nodes of the scene that many features use. */
class CameraMgr {
  uiCamera!: Camera
  battleCamera!: Camera
  /** Template of the node behind each pop-up that blocks taps on other screens. */
  block!: Node

  init(): void {
    this.uiCamera = findInScene("UIRoot/UICamera")!.get(Camera)!
    this.battleCamera = findInScene("BattleRoot/BattleCamera")!.get(Camera)!
    this.block = findInScene("UIRoot/Block")!
  }
}

export const cameraMgr = new CameraMgr()
