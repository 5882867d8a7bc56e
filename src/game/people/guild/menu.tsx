/*
 * Draws a menu as a dark sheet behind a list, both sized from the number of rows and the width.
 */
import { Badge, type Element, Label, List, Node, Page, Sheet, Sprite } from "../../../ui/kit"

/** The layout of a `MenuView` with up to `rows` choices. */
export function Menu({ rows, width = 264 }: { rows: number; width?: number }): Element {
  // Four rows give 60 * 4 + 24 = 264. The list is then 248 high, enough for its 240 of rows, and
  // the sheet 272.
  const height = 60 * rows + 24
  const row = (
    <Node name="item" width={width - 24} height={60} press={0}>
      <Sprite name="imgSelected" width={width - 24} height={56} picture="kit/plain-16/violet" active={false} />
      <Label name="txtName" color="white" width={width - 48} />
      <Badge active={false} right={8} top={4} />
    </Node>
  )
  return (
    <Page background="">
      <Node name="view" width={width} height={height}>
        <Sheet name="paper" look="ink" radius={24} width={width} height={height + 8} solid />
        <List name="scroll" row={row} width={width - 8} height={height - 16} gap={0} pad={0} />
      </Node>
    </Page>
  )
}
