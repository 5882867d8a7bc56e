/*
 * Lays out the window for sending an envelope, with a slider for the number of shares.
 */
import { Button, Dim, Icon, Label, Node, Slider, Sprite } from "../../../../ui/kit"

/**
 * The slider is 340 wide and centred, so `txtMin` and `txtMax` at -170 and 170 stand under its
 * ends. `paper` and `btnClose` get their pictures from the view, by quality.
 */
export default (
  <Node width={720} height={1280} components={[{ type: "Clip", clip: "drop" }]}>
    <Dim />
    <Sprite name="paper" width={520} height={720} solid />
    <Label name="txtName" size="title" on="ink" width={440} y={250} />
    <Label name="txtDesc" size="name" color="white" lines={2} width={440} y={186} />
    <Icon glyph="cut-diamond" size={96} y={70} />
    <Label name="txtAmount" fontSize={48} on="ink" width={400} y={-16} />
    <Label text="How many shares?" on="ink" width={440} y={-76} />
    <Label name="txtMin" on="ink" width={60} x={-170} y={-226} />
    <Label name="txtMax" on="ink" width={60} x={170} y={-226} />
    <Slider width={340} progress={0} look="gold" label="txtNum" on="ink" y={-178} />
    <Button name="btnSend" text="Send" look="gold" width={240} y={-292} />
    <Sprite name="btnClose" size={72} x={250} y={350} press={5} />
  </Node>
)
