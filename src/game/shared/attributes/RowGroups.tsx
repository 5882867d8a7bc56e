import { type Element, Label, List, Node, Plain } from "../../../ui/kit"

/** A list of groups, each with a title and rows. `RowGroup` fills a group. */
export function RowGroups({ width, row, titled = true }: { width: number; row: Element; titled?: boolean }): Element {
  const high = (row.props as { height: number }).height
  const top = titled ? 56 : 0
  const group = (
    <Node name="group" width={width - 16} height={top + high} anchorY={1}>
      {titled && <Plain width={width - 16} height={44} top={4} look="coral" radius={22} />}
      <Label name="txtTitle" on="coral" width={width - 60} top={8} active={titled} />
      <Node
        name="rows"
        width={width - 16}
        height={high}
        top={top}
        anchorY={1}
        components={[{ type: "Layout", kind: "vertical" }]}
      >
        {row}
      </Node>
    </Node>
  )
  return <List name="scroll" row={group} gap={8} width={width} />
}
