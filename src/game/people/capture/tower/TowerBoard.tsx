/*
 * Builds the page that the tower screens share: a player at the top, their master below, and then
 * the list of their captives. The screens differ in the title, in the `tool` placed in each
 * captive's row and in the children added to the board.
 */
import {
  type Children,
  CloseButton,
  type Element,
  Empty,
  Heading,
  HelpButton,
  Label,
  List,
  Node,
  Page,
  Sheet,
  Title,
  Token,
} from "../../../../ui/kit"
import { Hero } from "../parts"

/**
 * The list is 16 wider than the other parts, 664 in all, to make room for its padding.
 */
const WIDE = 648

interface BoardProps {
  title: string
  /** More children at the right of each captive's row. */
  tool?: Children
  /**
   * Placed last inside `board`, so they lie over the rest and the views find them under `board/`.
   */
  children: Children
}

/** A player with their master and their captives, which a `TowerView` fills. */
export function TowerBoard({ title, tool, children }: BoardProps): Element {
  // `master` and `noMaster` have the same size and place, so only one of them should be visible at
  // a time. The row named `itemRole` is the pattern for the captives in the list.
  return (
    <Page background="scenery/ruins/page">
      <Node name="board" width={688} height={1216}>
        <Sheet width={688} height={1216} look="paper" radius={40} />
        <Title text={title} top={16} />
        <CloseButton right={-8} top={-16} />
        <Hero name="self" look="sky" width={WIDE} top={100} />
        <Heading text="Held by" width={WIDE} top={232} />
        <Hero name="master" width={WIDE} top={276}>
          <Token name="btnCard" glyph="right" look="go" size={68} />
        </Hero>
        <Sheet name="noMaster" width={WIDE} height={112} top={276}>
          <Label text="Nobody. Free as a bird." color="soft" />
        </Sheet>
        <Node name="title" width={WIDE} height={64} top={402}>
          <Heading text="Prisoners" width={492} left={0} top={14} />
          <Label name="txtCount" bold align="right" width={180} right={76} top={14} />
          <HelpButton size={56} right={0} top={0} />
        </Node>
        <List
          name="scroll"
          width={WIDE + 16}
          top={470}
          height={620}
          pad={[4, 8]}
          row={
            <Hero name="itemRole" height={112}>
              {tool}
            </Hero>
          }
        />
        <Empty name="empty" text="No prisoners" glyph="prisoner" y={-108} />
        {children}
      </Node>
    </Page>
  )
}
