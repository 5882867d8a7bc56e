/*
 * Fills the picture area of the shared info window with the skill's slot and, near the bottom, its
 * cooldown beside an hourglass.
 */
import { Icon, Label, Row } from "../../../ui/kit"
import { SkillSlot } from "../../shared/blocks"
import { EventLoadoutInfoWindow } from "./EventLoadoutInfoWindow"

const picture = [
  <SkillSlot name="slot" size={120} />,
  <Row name="cooldown" width={120} height={32} bottom={14} gap={8} justify="center" live>
    <Icon glyph="hourglass" size={28} />
    <Label name="txtValue" on="blue" width={60} hug />
  </Row>,
]

export default <EventLoadoutInfoWindow pictureHeight={250} picture={picture} />
