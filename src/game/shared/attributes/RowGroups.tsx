import { type Children, type Element, Label, List, Node, Plain } from "../../../ui/kit"

interface RowGroupsProps {
  width: number
  row: Element
  titled?: boolean
  /** The height of a title, with the space below it. */
  titleHeight?: number
  /** The space below the rows of a group. */
  space?: number
  /** More children of each group. */
  children?: Children
}

/** A list of groups, each with a title and rows. `RowGroup` fills a group. */
export function RowGroups(props: RowGroupsProps): Element {
  const { width, row, titled = true, titleHeight = 56, space = 0, children } = props
  const high = (row.props as { height: number }).height
  const top = titled ? titleHeight : 0
  const bar = Math.min(44, titleHeight - 4)
  const group = (
    <Node name="group" width={width - 16} height={top + high + space} anchorY={1}>
      {titled && <Plain width={width - 16} height={bar} top={4} look="coral" radius={bar / 2} />}
      <Label name="txtTitle" on="coral" width={width - 60} top={bar / 2 - 11} active={titled} />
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
      {children}
    </Node>
  )
  return <List name="scroll" row={group} gap={8} width={width} />
}
