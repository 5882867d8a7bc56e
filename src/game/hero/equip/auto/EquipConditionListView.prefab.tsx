/*
 * Lays out the drop-down list: a row whose highlight and padlock start hidden, and a `view` node
 * that the view class resizes and moves.
 */
import { Icon, Label, List, Node, Page, Plain } from "../../../../ui/kit"

/**
 * The height of 52 is repeated as `ROW` in the view class, which computes the list's height from
 * it.
 */
const row = (
  <Node name="item" width={300} height={52} press={0}>
    <Plain name="imgSelected" width={300} height={50} look="night" radius={14} active={false} />
    <Label name="txtName" bold color="paper" width={232} />
    <Icon name="imgLock" glyph="padlock" size={26} color="7F7C72" right={12} active={false} />
  </Node>
)

export default (
  <Page background="">
    <Node
      name="view"
      live
      width={316}
      height={330}
      components={[
        { type: "Sprite", picture: "kit/sheet-22/ink" },
        { type: "BlockInput" },
        { type: "Clip", clip: "pop" },
      ]}
    >
      <List name="scroll" left={0} right={0} top={0} bottom={8} row={row} gap={0} pad={8} />
    </Node>
  </Page>
)
