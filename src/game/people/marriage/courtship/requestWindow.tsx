/*
 * Builds the window that the date, proposal and wedding requests share, differing only in the
 * glyph. `RequestView` finds the text and both buttons by name, so these names must stay.
 */
import { Button, type Element, Icon, Label, Row, Sheet, Window } from "../../../../ui/kit"

/** The layout of `RequestView`. */
export function RequestWindow({ glyph }: { glyph: string }): Element {
  return (
    <Window width={624} gap={24} close={false}>
      <Icon glyph={glyph} size={120} color="coral" />
      <Sheet width={572} height={240}>
        <Label name="txtContent" size="name" lines={6} width={540} />
      </Sheet>
      <Row gap={24}>
        <Button name="btnCancel" text="No, sorry" look="quiet" width={240} />
        <Button name="btnEnsure" text="Yes!" look="coral" width={240} />
      </Row>
    </Window>
  )
}
