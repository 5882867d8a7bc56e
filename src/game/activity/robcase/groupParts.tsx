/*
 * Draws room for two heads with a line of text beneath, all under one node named "group", so that
 * the same filling code can serve wherever it is placed.
 */
import { type Element, Head, Label, Node, Row } from "../../../ui/kit"

/** Who buys an offer together, as `showGroup` fills it. */
export function GroupHeads(): Element {
  return (
    <Node name="group" width={240} height={104}>
      <Row width={240} height={68} top={0} gap={8} justify="start">
        <Head name="head0" size={64} />
        <Head name="head1" size={64} />
      </Row>
      <Label name="txtMissing" size="small" color="warm" align="left" left={0} width={240} bottom={0} />
    </Node>
  )
}
