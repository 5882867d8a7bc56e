/*
 * Builds a window with optional content above a text field named `edit`, an optional price and two
 * buttons. `GuildTextDialog` finds these nodes by name: `btnCancel` closes it, and it looks up
 * `price` as soon as it has a cost, so `priced` must be set for such dialogs.
 */
import { Button, type Children, Edit, type Element, Row, Window } from "../../../../ui/kit"
import { Price } from "../../../shared/blocks"

interface TextWindowProps {
  title: string
  max: number
  action: string
  /** Shows the price. */
  priced?: boolean
  /** Accepts several lines. */
  long?: boolean
  children?: Children
}

/** The layout of a `GuildTextDialog`. */
export function TextWindow({ title, max, action, priced, long, children }: TextWindowProps): Element {
  return (
    <Window title={title} width={620} gap={24}>
      {children}
      {long ? (
        <Edit name="edit" width={540} height={200} max={max} multiline align="left" />
      ) : (
        <Edit name="edit" width={460} max={max} align="center" />
      )}
      {priced && <Price name="price" />}
      <Row gap={24}>
        <Button name="btnCancel" text="Cancel" look="quiet" width={220} />
        <Button name="btnRename" text={action} width={220} />
      </Row>
    </Window>
  )
}
