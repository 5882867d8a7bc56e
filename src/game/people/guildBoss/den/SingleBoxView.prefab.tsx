/*
 * Lays out the window of the den's chests: two chest cards side by side, and below them a
 * scrolling list of records with a text for when it is empty. `SingleBoxView` finds the nodes by
 * their path of names, such as `chests/golden/btnGet`, so a renamed node must be renamed there as
 * well.
 */
import { Button, Empty, HelpButton, Label, List, Node, Row, Sheet, Sprite, Well, Window } from "../../../../ui/kit"

/**
 * Template of a list row. The height of 84 is just a start, as `RecordRow` replaces it with the
 * height of the wrapped text plus 28, which is the top margin of 14 twice.
 */
const record = (
  <Sheet name="itemRecord" height={84} pad={[4, 16]} anchorY={1}>
    <Label name="txtRecord" size="small" align="left" wrap left={20} right={20} top={14} />
  </Sheet>
)

export default (
  <Window title="Spoils of the den" width={664} height={980}>
    <HelpButton size={60} left={18} top={18} />
    <Row name="chests" width={624} height={330} gap={16}>
      <Treasure name="golden" text="Golden chest" look="gold" glyph="open-treasure-chest" />
      <Treasure name="plain" text="Plain chest" look="sky" glyph="chest" />
    </Row>
    <Node name="records" width={632} grow>
      <Well inset={0} />
      <List name="scroll" row={record} pad={4} inset={8} />
      <Empty text="Nobody has been down today" glyph="cave-entrance" />
    </Node>
  </Window>
)

/**
 * Both cards use the same names inside, and their own name tells them apart. Two cards of 304 and
 * the gap of 16 fill the row's width of 624.
 */
function Treasure({ name, text, look, glyph }: { name: string; text: string; look: "gold" | "sky"; glyph: string }) {
  return (
    <Sheet name={name} look="white" width={304} height={330}>
      <Label text={text} size="name" width={280} top={12} />
      <Sprite size={150} top={46} picture={`kit/rays-150/${look}`} opacity={0.5} />
      <Sprite size={104} top={66} picture={`kit/token-104/${look}/${glyph}`} />
      <Label name="txtCount" size="title" color="warm" width={110} right={4} top={138} />
      <Label name="txtFinder" size="small" color="soft" width={280} top={188} />
      <Label name="txtTaken" bold color="soft" align="left" width={100} left={20} bottom={26} />
      <Label name="txtOpened" text="Opened" size="small" color="soft" align="left" width={100} left={20} bottom={58} />
      <Button name="btnGet" text="Open" small width={170} right={16} bottom={24} badge />
    </Sheet>
  )
}
