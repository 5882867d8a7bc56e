import { Badge, type Element, Label, List, Node, Page, Sheet, Sprite } from "../../../ui/kit"

const row = (
  <Node name="item" width={240} height={60} press={0}>
    <Sprite name="imgSelected" width={240} height={56} picture="kit/plain-16/violet" active={false} />
    <Label name="txtName" color="white" width={216} />
    <Badge active={false} right={8} top={4} />
  </Node>
)

/** The layout of a `MenuView` with up to `rows` choices. */
export function Menu({ rows }: { rows: number }): Element {
  const height = 60 * rows + 24
  return (
    <Page background="">
      <Node name="view" width={264} height={height}>
        <Sheet name="paper" look="ink" radius={24} width={264} height={height + 8} solid />
        <List name="scroll" row={row} width={256} height={height - 8} gap={0} pad={0} />
      </Node>
    </Page>
  )
}
