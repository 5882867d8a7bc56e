import { type Element, Empty, List, Node, Row, Tab, Well } from "../../../ui/kit"

/** Tabs for a `TabRow`. */
export function TabStrip({ texts }: { texts: readonly string[] }): Element {
  return (
    <Row name="tabs" width={616} height={84} gap={4}>
      {texts.map((text, i) => (
        <Tab name={`tab${i + 1}`} text={text} width={200} />
      ))}
    </Row>
  )
}

/** A scrollable list of players with `row` as the prefab of its rows. Shows the text `emptyText` if the list is empty. */
export function People({ row, emptyText }: { row: Element; emptyText: string }): Element {
  return (
    <Node name="people" width={632} grow>
      <Well inset={0} />
      <List name="scroll" row={row} inset={8} />
      <Empty text={emptyText} glyph="hearts" />
    </Node>
  )
}
