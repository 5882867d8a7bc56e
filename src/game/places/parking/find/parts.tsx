/*
 * Holds the page size and the row layout that the three car park pages share. The code that fills
 * a row finds its nodes by name, so `txtName`, `bonuses`, `marks` and `btnGo` must keep their
 * names and nesting.
 */
import { Column, type Element, Head, Icon, Label, Node, Plain, Row, Sheet, Token } from "../../../../ui/kit"

export const PAGE = { width: 652, height: 860 }

/**
 * The order decides the node names, `bonus0` to `bonus2`, and so which value appears beside which
 * icon.
 */
const kinds = [
  { glyph: "crown-coin", color: "E59B2E" },
  { glyph: "saddle", color: "coral" },
  { glyph: "magnifying-glass", color: "violet" },
]

interface ParkRowProps {
  /**
   * Shows the owner's head with a level. Without it the row has a barn icon and no `head` node.
   */
  owner?: boolean
  height?: number
  /** The part of the height that stays empty, for lists without distances between their rows. */
  space?: number
}

/** A row for a car park, with its bonuses for coins, lore and finds, and a button to visit it. */
export function ParkRow({ owner, height = 118, space = 0 }: ParkRowProps): Element {
  // With a height of 118 and a space of 8 the sheet is 110 high. The smaller padding, 4 instead of
  // 8, and the smaller head, 80 instead of 84, make up for it. Both marks start hidden.
  return (
    <Node name="itemPark" width={PAGE.width - 16} height={height}>
      <Sheet row width={PAGE.width - 16} height={height - space} top={0} pad={[space ? 4 : 8, 16]} gap={16}>
        {owner ? <Head size={space ? 80 : 84} level /> : <Icon glyph="barn" size={64} color="teal" />}
        <Column gap={4}>
          <Label name="txtName" size="name" align="left" />
          <Row name="bonuses" height={30} gap={4} justify="start">
            {kinds.map(({ glyph, color }, i) => (
              <Node name={`bonus${i}`} width={90} height={30}>
                <Icon glyph={glyph} size={24} color={color} left={0} />
                <Label name="txtBonus" size="small" bold color="good" align="left" left={28} right={0} />
              </Node>
            ))}
          </Row>
        </Column>
        <Node name="marks" width={76} height={80}>
          <Plain name="full" look="danger" width={76} height={32} radius={16} top={4} active={false}>
            <Label text="Full" size="small" on="danger" width={66} />
          </Plain>
          <Node name="wait" width={36} height={36} bottom={0} active={false}>
            <Icon glyph="hourglass" size={32} color="coral" />
          </Node>
        </Node>
        <Token name="btnGo" glyph="right" look="go" size={68} />
      </Sheet>
    </Node>
  )
}
