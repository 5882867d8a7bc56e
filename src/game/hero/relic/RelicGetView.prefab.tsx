/*
 * Lays out the page that announces a new relic, with empty pictures and texts that `RelicGetView`
 * fills in.
 */
import { Dim, GoOn, Label, Node, Page, Plain, RichText, Sprite } from "../../../ui/kit"

/**
 * The clip sits on `relic`, so the picture, name and effect pop in together while the rays and
 * headline stay outside it.
 */
export default (
  <Page background="">
    <Dim />
    <Sprite size={860} y={70} picture="kit/rays-860/gold" opacity={0.8} />
    <Label text="A new relic!" fontSize={46} on="coral" width={600} y={330} />
    <Node name="relic" width={600} height={700} components={[{ type: "Clip", clip: "pop" }]}>
      <Sprite name="imgFrame" size={240} y={70} />
      <Sprite name="imgIcon" size={156} y={78} />
      <Label name="txtName" size="title" on="ink" width={600} y={-96} />
      <Plain width={560} height={84} look="ink" radius={26} pad={[24, 16]} y={-180}>
        <RichText name="txtWear" color="white" width={520} />
      </Plain>
    </Node>
    <GoOn y={-330} />
  </Page>
)
