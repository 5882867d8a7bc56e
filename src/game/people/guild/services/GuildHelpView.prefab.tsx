/*
 * Lays out the window of help requests: a list, a note for when it is empty, and a button that
 * helps everybody. `GuildHelpView` fills it.
 */
import { Button, Empty, Head, Label, List, Node, Sprite, Well, Window } from "../../../../ui/kit"

/**
 * `GuildHelpView` slides `paper` out of `itemHelp` by 1.1 widths, about 678 units, so whatever
 * should move with the row belongs inside `paper`.
 */
const row = (
  <Node name="itemHelp" width={616} height={136}>
    <Node name="paper" width={616} height={136}>
      <Sprite name="img" width={616} height={136} />
      <Head size={88} left={20} top={18} />
      <Label name="txtName" size="small" bold color="warm" align="left" width={330} left={124} top={8} />
      <Label name="txt1" bold align="left" width={330} left={124} top={34} />
      <Label name="txt2" size="small" align="left" width={330} left={124} top={66} />
      <Label name="txt3" size="small" color="soft" align="left" width={330} left={124} top={92} />
      <Button name="btnHelp" text="Help" small width={132} right={20} bottom={14} />
    </Node>
  </Node>
)

export default (
  <Window title="Who needs a hand?" width={684} height={984}>
    <Node name="requests" grow width={640}>
      <Well inset={0} />
      <List name="scroll" inset={4} row={row} />
      <Empty text="Everybody manages on their own. For now." glyph="shaking-hands" />
    </Node>
    <Button name="btnHelp" text="Help all" width={300} />
  </Window>
)
