import { type Children, type Element, List, Node } from "../../../../ui/kit"

/** The labels below the name in each row. `showPerson` fills them. */
export const details = ["txtPower", "txtTime"]

/** The layout of a page: a list, and optional nodes above and below it. */
export function FriendPage({ row, above = 16, below = 0, live, children }: FriendPageProps): Element {
  return (
    <Node width={652} height={992} live={live}>
      <List name="scroll" row={row} left={0} right={0} top={above} bottom={below} />
      {children}
    </Node>
  )
}
interface FriendPageProps {
  row: Element
  /** The space above and below the list. */
  above?: number
  below?: number
  /** Keeps the list at the edges when the page's size changes. */
  live?: boolean
  children?: Children
}
