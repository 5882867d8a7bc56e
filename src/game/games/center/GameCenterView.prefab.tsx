/*
 * Lays out a window with one scrolling list whose rows are cards: a background picture masked to
 * the card's shape, an icon, a name and a play button. GameCenterView finds the parts by these
 * node names, so both must change together.
 */
import { Label, List, Node, Sheet, Sprite, Window } from "../../../ui/kit"

const row = (
  <Sheet name="itemGame" row height={122} radius={30} pad={8} press>
    <Node name="card" width={584} height={98}>
      <Sprite
        name="background"
        width={584}
        height={98}
        picture="kit/plain-22/inset"
        components={[{ type: "Mask", shape: "picture" }]}
      >
        <Sprite name="picture" width={584} height={98} />
      </Sprite>
      <Sprite name="imgIcon" size={82} left={16} />
      <Label name="txtName" size="title" on="ink" align="left" left={116} width={370} />
      <Sprite size={64} right={20} picture="kit/token-64/go/play-button" />
    </Node>
  </Sheet>
)

export default (
  <Window title="Small games" height={1190}>
    <List name="scroll" row={row} gap={8} grow />
  </Window>
)
