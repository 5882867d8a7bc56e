/*
 * Lays out the full-screen page for a new card: golden rays over a dimmed background, the card
 * popping in, and its name below.
 */
import { Dim, GoOn, Label, Page, Sprite } from "../../../ui/kit"
import { FateSlot } from "./fateBlocks"

export default (
  <Page background="">
    <Dim />
    <Sprite size={860} picture="kit/rays-860/gold" opacity={0.8} />
    <Label text="A new card!" fontSize={46} on="coral" width={600} y={270} />
    <FateSlot name="card" size={240} components={[{ type: "Clip", clip: "pop" }]} />
    <Label name="txtName" size="title" on="ink" width={600} y={-154} />
    <GoOn y={-270} />
  </Page>
)
