/*
 * Lays out the card of a shared fight: two mirrored sides with a player each, and the crossed
 * swords and the "Watch" sign between them. The children of both sides have the same names, so
 * they must be looked up within their side.
 */
import { Icon, Label, Node, plainOf, Sprite } from "../../../../ui/kit"
import { Paper } from "./papers"

/**
 * Both sides fill this whole box and lie on top of each other.
 */
const half = { width: 436, height: 150 }

/** One half of the card. A golden background marks the winner, a grey cover the loser. */
const Side = ({ isLeft }: { isLeft?: boolean }) => {
  // Moves the player's picture, name and power plate to the middle of the side's own half.
  const place = { x: isLeft ? -138 : 138 }
  // Turning the pictures by half a turn lets the same two files serve the right side.
  const turned = isLeft ? undefined : 180
  return (
    <Node {...half} y={3}>
      <Sprite {...half} picture="ui/atlas/chat/duel_won" angle={turned} />
      <Sprite name="mask" {...half} picture="ui/atlas/chat/duel_lost" angle={turned} />
      <Node name="iconMask" width={84} height={84} {...place} y={14}>
        <Sprite name="icon" size={84} fill="disc" />
        <Sprite size={92} picture="kit/hoop-92/white" />
      </Node>
      <Icon name="success" glyph="crown" color="gold" {...place} y={62} />
      <Icon name="specSuccess" glyph="laurel-crown" size={52} color="coral" {...place} y={62} />
      <Label name="name" size="small" on={isLeft ? "gold" : "quiet"} width={150} {...place} y={-42} />
      <Sprite name="battle" width={96} height={26} {...place} y={-64} picture={plainOf("ink", 13)} opacity={0.7}>
        <Label name="Text" size="small" bold color="white" width={88} />
      </Sprite>
    </Node>
  )
}

export default (
  <Paper card="pvpShare" press>
    <Side name="left" isLeft />
    <Side name="right" />
    <Sprite size={54} y={42} picture="kit/token-54/danger/crossed-swords" />
    <Sprite width={124} height={56} y={-24} picture="kit/sheet-20/blue">
      <Label text="Watch" on="blue" width={108} y={3} />
    </Sprite>
  </Paper>
)
