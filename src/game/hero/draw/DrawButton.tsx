/*
 * Lays out a draw button with a title above a row of two costs. `DrawButtons` finds the parts by
 * their names (`txtTitle`, `costs/own`, `costs/money`), fills them in and hides a cost of 0, so
 * names must change in both places.
 */
import { type Element, Label, Node, pressedOf, Row, Sprite, sheetOf } from "../../../ui/kit"

const costs = { type: "Layout", kind: "horizontal", justify: "center", spacingX: 14 } as const

/**
 * `DrawButtons` sets the colour and outline again for `money`, but `own` keeps the ones given
 * here.
 */
const Cost = ({ name }: { name: string }) => (
  <Row name={name} live width={112} height={38} gap={4}>
    <Sprite name="imgIcon" size={36} />
    <Label name="txtNum" bold color="white" outline={0x364b14} hug />
  </Row>
)

/** A button that draws once or several times. It shows the price in items and in currency. */
export function DrawButton({ look, width = 300 }: { look: "go" | "gold"; width?: number }): Element {
  return (
    <Sprite
      width={width}
      height={108}
      picture={sheetOf(look, 30)}
      components={[{ type: "Button", pressedPicture: pressedOf(look, 30) }]}
    >
      <Label name="txtTitle" size="name" on={look} width={width - 32} top={10} />
      <Node name="costs" width={width - 24} height={38} top={52} components={[costs]}>
        <Cost name="own" />
        <Cost name="money" />
      </Node>
    </Sprite>
  )
}
