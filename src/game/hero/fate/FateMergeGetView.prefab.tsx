/*
 * Lays out the full-screen page for a fusion result: the card pops in over a dimmed background and
 * golden rays, with its name and fused skill below.
 */
import { Dim, GoOn, Label, Page, Sprite } from "../../../ui/kit"
import { FateSlot, FusedSkill } from "./fateBlocks"

export default (
  <Page background="">
    <Dim />
    <Sprite size={860} y={80} picture="kit/rays-860/gold" opacity={0.8} />
    <Label text="Two cards become one!" fontSize={46} on="coral" width={660} y={350} />
    <FateSlot name="card" size={240} y={80} components={[{ type: "Clip", clip: "pop" }]} />
    <Label name="txtName" size="title" on="ink" width={600} y={-74} />
    <FusedSkill name="skill" width={560} y={-156} />
    <GoOn y={-270} />
  </Page>
)
