/*
 * Builds the layout of a result window from kit blocks: a dimmed page with rays, and a paper panel
 * that holds a title, a list and a close button. The caller passes in the slot block, and `row`
 * builds the list's row around it, so the same window suits different kinds of slots. It contains
 * no data and no logic; levels and pictures are filled in by node name.
 */
import { CloseButton, Dim, type Element, Icon, Label, List, Node, Page, Sprite, Title, Well } from "../../../ui/kit"
import type { SlotBlock } from "./LoadoutPage"

/**
 * The parameter has a capital letter because JSX reads a lower-case tag as a built-in element. The
 * three parts below the slot fill the item's width of 124 exactly: 62 for the old level, 24 for
 * the arrow and 38 for the new one.
 */
const row = (Slot: SlotBlock) => (
  <Node
    name="itemRow"
    width={640}
    height={142}
    components={[{ type: "Layout", kind: "horizontal", justify: "center" }]}
  >
    <Node name="item" width={124} height={142}>
      <Slot name="slot" size={92} top={0} />
      <Label name="txtFrom" size="small" bold color="soft" align="right" width={62} x={-31} bottom={6} />
      <Icon glyph="right" size={24} color="go" x={12} bottom={10} />
      <Label name="txtTo" size="name" color="good" align="left" width={38} x={43} bottom={4} />
    </Node>
  </Node>
)

/** A window with upgraded skills or pets. `UpgradeResultView` fills it. */
export function UpgradeResultWindow({ slot }: { slot: SlotBlock }): Element {
  // `art` starts inactive and shares its space with the list: it covers 56 to 236 from the top,
  // while the list begins at 52.
  return (
    <Page background="">
      <Dim />
      <Sprite name="rays" size={900} picture="kit/rays-900/gold" opacity={0.35} />
      <Node
        name="bg"
        live
        width={680}
        height={590}
        components={[
          { type: "Sprite", picture: "kit/sheet-40/paper" },
          { type: "BlockInput" },
          { type: "Clip", clip: "drop" },
        ]}
      >
        <Title text="Well practised!" top={-34} />
        <Node name="art" width={620} height={180} top={56} active={false}>
          <Well width={620} height={180} look="sky" radius={28} />
          <Sprite size={180} picture="kit/rays-180/white" opacity={0.7} />
          <Icon glyph="upgrade" size={120} color="violet" y={4} />
        </Node>
        <List name="scroll" row={row(slot)} gap={8} pad={[8, 0]} left={20} right={20} top={52} bottom={22} />
        <CloseButton size={68} right={-6} top={-14} />
      </Node>
    </Page>
  )
}
