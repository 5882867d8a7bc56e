import { Label, Row, Sprite } from "../../../ui/kit"
import { SkillSlot } from "../../shared/blocks"
import { EventLoadoutInfoWindow } from "./EventLoadoutInfoWindow"

const picture = [
  <SkillSlot name="slot" size={120} />,
  <Row name="cooldown" width={120} height={32} bottom={14} gap={8} justify="center" live>
    <Sprite size={28} picture="kit/glyph-28/white/hourglass" />
    <Label name="txtValue" on="blue" width={60} hug />
  </Row>,
]

export default <EventLoadoutInfoWindow pictureHeight={250} picture={picture} />
