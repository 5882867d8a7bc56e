import { Label, Node, Plain, Sprite } from "../../../ui/kit"

/** A button among others on a sheet: its picture, its name, and for events the time that is left. */
export const sheetItem = (
  <Node name="item" width={140} height={156} press>
    <Sprite name="imgIcon" size={96} top={4} />
    <Plain name="time" width={92} height={30} top={82} look="night" radius={15}>
      <Label name="txtTime" size="small" bold width={84} color="white" />
    </Plain>
    <Label name="txtName" size="small" bold width={138} top={112} />
    <Sprite name="dot" size={30} x={42} y={64} picture="kit/dot-30/danger" />
  </Node>
)
