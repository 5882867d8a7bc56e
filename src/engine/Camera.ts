import { registerComponent, withValues } from "./Component"

export interface CameraValues {
  /** Half of the height it sees. */
  orthoHeight: number
  /** It draws the nodes of these layers. */
  layers: readonly string[]
  /** Higher ones are drawn later, over the others. */
  priority: number
}

/** Draws what lies around its node. */
export class Camera extends withValues<CameraValues>({ orthoHeight: 640, layers: ["default"], priority: 0 }) {}

declare module "./Component" {
  interface ComponentNames {
    Camera: Camera
  }
}
registerComponent("Camera", Camera)
