/*
 * Lays out the card of a help request: a picture, three lines of text, and a button on the right.
 * The check mark and the hourglass share the button's centre, 50 + 32 = 20 + 62 = 82 from the
 * edge, so they suit moments when the button is hidden.
 */
import { Button, Label, Sprite } from "../../../../ui/kit"
import { Paper } from "./papers"

export default (
  <Paper card="guildHelpShare">
    <Sprite name="img" width={436} height={118} y={3} />
    <Label name="txt1" size="name" align="left" left={28} width={270} top={20} />
    <Label name="txt2" size="small" align="left" left={28} width={270} top={56} />
    <Label name="txt3" size="small" color="soft" align="left" left={28} width={270} top={84} />
    <Button name="btnHelp" text="Help" small width={124} right={20} bottom={18} />
    <Sprite name="isHelp" size={64} right={50} bottom={20} picture="kit/glyph-64/go/check-mark" press={0} />
    <Sprite name="isOut" size={64} right={50} bottom={20} picture="kit/glyph-64/edge/hourglass" press={0} />
  </Paper>
)
