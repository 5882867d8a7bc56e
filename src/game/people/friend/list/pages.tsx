import { type Children, type Element, List, Node } from "../../../../ui/kit"

/** What rows tell of a player, as `showPerson` fills them. */
export const told = ["txtPower", "txtTime"]

/** A page of the friends' window: a list, with what belongs to it above or below. */
export function FriendPage({ row, above = 0, below = 0, live, children }: FriendPageProps): Element {
  return (
    <Node width={652} height={992} live={live}>
      <List name="scroll" row={row} left={0} right={0} top={above} bottom={below} />
      {children}
    </Node>
  )
}
interface FriendPageProps {
  row: Element
  /** Room that the list leaves. */
  above?: number
  below?: number
  /** The text changes with what is shown. */
  live?: boolean
  children?: Children
}
