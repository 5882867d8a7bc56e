/*
 * Stacks the battlefield in drawing order: monsters behind the tower, shots in front of it, and
 * health bars on top. `TowerGameMapScene` finds the three named parents.
 */
import { Node, Sprite } from "../../../../../ui/kit"
import { field } from "../pictures"
import { CAMERA_Y } from "../TowerGameDefine"

export default (
  <Node {...field}>
    <Sprite {...field} y={CAMERA_Y} picture="games/tower/field" />
    <Node name="unit" width={10} height={10} />
    <Sprite width={220} height={300} y={90} picture="games/tower/tower" />
    <Node name="shot" width={10} height={10} />
    <Node name="life" width={10} height={10} />
  </Node>
)
