import { Node, Sprite } from "../../../../../ui/kit"

export const path = "ui/module/crosswar/select-scene/Role"

/** A player. `team2` is visible for players of the own server, `team1` for all others. */
export default (
  <Node width={40} height={40}>
    <Sprite name="team1" size={32} picture="kit/sheet-6/danger" active={false} />
    <Sprite name="team2" size={34} picture="kit/token-34/go" active={false} />
  </Node>
)
