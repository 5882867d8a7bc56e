/*
 * Lays out a dimmed page with a paper panel, which holds a list of groups and the fold button.
 * MainSheetView.ts takes the `sheetItem` out of a group's grid and clones it for each item.
 */
import { Dim, Icon, Label, List, Node, Page, Sheet, Sprite } from "../../../ui/kit"
import { sheetItem } from "./sheetItem"

/**
 * The anchor at the top makes a group grow downwards when its height is set to fit its items.
 */
const group = (
  <Node name="group" width={440} height={208} anchorY={1}>
    <Label name="txtTitle" size="name" align="left" left={14} width={400} top={4} />
    <Sprite name="line" width={300} height={4} right={0} top={22} picture="kit/plain-2/edge" opacity={0.6} />
    <Node
      name="items"
      width={440}
      height={148}
      top={52}
      anchorY={1}
      components={[{ type: "Layout", kind: "grid", cellWidth: 140, cellHeight: 148, spacingX: 8, paddingLeft: 2 }]}
    >
      {sheetItem}
    </Node>
  </Node>
)

/**
 * The panel is anchored at its lower edge, so a new height moves only its top.
 */
export default (
  <Page background="">
    <Dim />
    <Node name="panel" width={476} height={840} bottom={104} anchorY={0} live components={[{ type: "BlockInput" }]}>
      <Sheet look="paper" radius={40} inset={0} />
      <List name="scroll" row={group} left={10} right={10} top={20} bottom={20} gap={12} />
      <Node name="btnFold" width={64} height={72} press>
        <Sheet width={52} height={64} look="paper" radius={14} />
        <Icon name="arrow" glyph="right" size={34} color="3A2E4D" />
      </Node>
    </Node>
  </Page>
)
