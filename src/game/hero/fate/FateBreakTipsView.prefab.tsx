/*
 * Lays out a small dark sheet with a scrolling list of filters. Five rows fit without scrolling: 5
 * × 52 plus twice the padding of 8 is 276, the height of the list.
 */
import { Label, List, Node, Page, Plain, Sprite } from "../../../ui/kit"

const row = (
  <Node name="item" width={300} height={52} press={0}>
    <Plain name="imgSelected" width={300} height={50} look="night" radius={14} active={false} />
    <Label name="txtName" bold color="paper" width={280} />
  </Node>
)

export default (
  <Page background="">
    <Sprite
      name="view"
      width={316}
      height={284}
      picture="kit/sheet-22/ink"
      solid
      components={[{ type: "Clip", clip: "pop" }]}
    >
      <List name="scroll" row={row} gap={0} pad={8} width={316} height={276} top={0} />
    </Sprite>
  </Page>
)
