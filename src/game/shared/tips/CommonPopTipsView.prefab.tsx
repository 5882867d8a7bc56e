/*
 * Lays out a bubble with one left-aligned text between side margins of 28.
 */
import { Bubble, RichText } from "../../../ui/kit"

export default (
  <Bubble width={440} height={140}>
    <RichText name="txtDesc" align="left" left={28} right={28} top={50} />
  </Bubble>
)
