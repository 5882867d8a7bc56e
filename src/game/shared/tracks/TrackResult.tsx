/*
 * Lays out the page for a level just gained: a title over rays, and a panel with the two level
 * names above the attribute changes. `TrackResultView` looks up the panel's nodes by path, and
 * `AttributeChange` fills each row by the label names in `attributeStrip`, so those names must
 * stay in step.
 */
import { Dim, type Element, GoOn, Icon, Label, List, Node, Page, Sheet, Sprite } from "../../../ui/kit"
import { attributeStrip } from "./TrackPage"

/** A level that was just reached. `TrackResultView` fills it. */
export function TrackResult({ title }: { title: string }): Element {
  return (
    <Page background="">
      <Dim />
      <Sprite size={820} picture="kit/rays-820/gold" opacity={0.7} y={60} />
      <Label text={title} fontSize={46} on="coral" width={600} y={220} />
      <Sheet name="panel" width={672} height={268} y={20} pad={16} gap={12}>
        <Node name="levels" width={640} height={50}>
          <Label name="txtNow" size="name" align="right" width={270} x={-160} />
          <Icon name="imgArrow" glyph="right" size={28} color="go" />
          <Label name="txtNext" size="name" color="good" align="left" width={270} x={160} />
        </Node>
        <List name="attributes" row={attributeStrip} gap={8} pad={[0, 4]} grow />
      </Sheet>
      <GoOn y={-180} />
    </Page>
  )
}
