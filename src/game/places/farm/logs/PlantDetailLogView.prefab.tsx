import { Empty, Head, Label, List, Node, Sheet, Slip, Token } from "../../../../ui/kit"

const row = (
  <Sheet name="itemLog" height={136}>
    <Head size={84} level left={16} top={14} />
    <Label name="txtName" bold align="left" left={116} width={270} top={12} />
    <Label name="txtTime" size="small" color="soft" align="right" right={20} width={200} top={16} />
    <Label name="txtDesc" align="left" lines={2} left={116} right={100} top={46} height={62} />
    <Token name="btnPlant" glyph="barn" look="orange" size={64} right={20} bottom={16} />
    <Slip text="New" width={68} left={-4} top={-6} />
  </Sheet>
)

export default (
  <Node width={652} height={720}>
    <List name="scroll" width={652} height={720} row={row} />
    <Empty text="Nothing has happened yet" glyph="notebook" />
  </Node>
)
