/*
 * Builds the pond with all the fish from the table, and the player in front of them. A node's
 * height times its scale gives the radius in the game, so the scales here are the starting sizes.
 */
import { Node, Sprite } from "../../../../../ui/kit"
import { BODY, food, kings, PLAYER_SCALE } from "../DevourGameDefine"
import { pond } from "../pictures"

/**
 * The game switches the two faces by name. The player keeps the meek one, as the scene turns the
 * other fish only.
 */
const fish = (name: string, picture: string, place: { x?: number; y?: number; scale: number }, isKing = false) => (
  <Node name={name} width={BODY} height={BODY} {...place}>
    <Sprite width={BODY + 80} height={BODY} picture={`games/devour/${picture}`} />
    <Sprite name="meek" size={BODY} picture="games/devour/meek" />
    <Sprite name="fierce" size={BODY} picture="games/devour/fierce" active={false} />
    {isKing && <Sprite width={180} height={130} y={BODY / 2 + 10} picture="games/devour/crown" />}
  </Node>
)

export default (
  <Node {...pond}>
    <Sprite {...pond} picture="games/devour/pond" />
    <Node name="food" width={10} height={10}>
      {food.map(({ number, size, x, y }) =>
        fish(`food_${number}`, `fish${number % 4}`, { x, y, scale: size }, kings.includes(number)),
      )}
    </Node>
    {fish("player", "own", { scale: PLAYER_SCALE })}
  </Node>
)
