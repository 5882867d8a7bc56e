import { Button, Column, GoodsSlot, Label, List, Node, RichText, Window } from "../../../ui/kit"

const held = { type: "Widget", left: 0, right: 0, top: 6, bottom: 6 } as const

export default (
  <Window title="Letter" height={668}>
    <Column name="letter" live grow gap={8} width={632}>
      <Label name="txtTitle" size="title" width={600} />
      <Label name="txtTime" size="small" color="soft" width={600} />
      <Node
        name="scroll"
        width={632}
        height={212}
        components={[{ type: "Sprite", picture: "kit/well-24/inset" }, { type: "ScrollView" }]}
      >
        <Node name="view" width={632} height={200} components={[{ type: "Mask" }, held]}>
          <Node
            name="content"
            width={632}
            height={200}
            top={0}
            anchorY={1}
            components={[
              { type: "Layout", kind: "vertical", resizeMode: "container", paddingTop: 10, paddingBottom: 10 },
            ]}
          >
            <RichText name="txtText" align="left" width={592} />
          </Node>
        </Node>
      </Node>
      <Node name="goods" width={632} height={112}>
        <List name="list" row={<GoodsSlot size={96} />} horizontal left={0} right={0} top={0} bottom={0} />
      </Node>
    </Column>
    <Button name="btnClaim" width={240} />
  </Window>
)
