/*
 * Lays out a bubble with a gem's details above a row of buttons.
 */
import { Bubble } from "../../../../ui/kit"
import { GemButtons, GemPaper } from "./gemBlocks"

export default (
  <Bubble width={420} height={646}>
    <GemPaper name="card" width={400} top={10} flat />
    <GemButtons name="buttons" width={400} top={554} />
  </Bubble>
)
