import { Badge, Label, Node, Plain, Sprite } from "../../../ui/kit"

/** A small label for an event's remaining time, over the lower edge of its picture. */
export const TimePill = ({ top, width }: { top: number; width: number }) => (
  <Plain name="time" width={width} height={26} top={top} look="night" radius={13}>
    <Label name="txtTime" size="small" bold width={width - 8} color="white" />
  </Plain>
)

/** A button on a sheet: its picture, its name, and for events the remaining time. */
export const sheetItem = (
  <Node name="item" width={140} height={148} press>
    <Sprite name="imgIcon" size={96} top={4} />
    <TimePill width={88} top={84} />
    <Label name="txtName" size="small" bold width={138} top={112} />
    <Badge name="dot" x={42} y={64} />
  </Node>
)
