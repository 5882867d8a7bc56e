import { Label, List, Node, Page, Plain } from "../../../ui/kit"

const row = (
  <Node name="item" width={300} height={52} press={0}>
    <Plain name="imgSelected" width={300} height={50} look="night" radius={14} active={false} />
    <Label name="txtName" bold color="paper" width={280} />
  </Node>
)

export default (
  <Page background="">
    <Node
      name="view"
      width={316}
      height={284}
      components={[
        { type: "Sprite", picture: "kit/sheet-22/ink" },
        { type: "BlockInput" },
        { type: "Clip", clip: "pop" },
      ]}
    >
      <List name="scroll" row={row} gap={0} pad={8} width={316} height={276} top={0} />
    </Node>
  </Page>
)
