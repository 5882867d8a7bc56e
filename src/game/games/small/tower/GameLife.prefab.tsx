/*
 * A bar that starts full; `SceneMonster` finds it by the name `pbLife`.
 */
import { Bar, Node } from "../../../../ui/kit"

export const path = "ui/module/games/GameLife"

/** A monster's health bar. */
export default (
  <Node width={90} height={16}>
    <Bar name="pbLife" width={90} height={16} look="harm" progress={1} />
  </Node>
)
