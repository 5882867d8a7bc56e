/*
 * Fills the shared info window for a pet: a stage with the model and the arrows above, and a row
 * of facts with slot, name, races, attack and speed below. `ActivityStrategyPetInfoView` finds the
 * nodes by their names, so a renamed node must be renamed there too.
 */
import { Column, Label, Node, Plain, Row, Sprite } from "../../../ui/kit"
import { Arrows, PetSlot } from "../../shared/blocks"
import { EventLoadoutInfoWindow } from "./EventLoadoutInfoWindow"

/**
 * The name given here becomes part of the path, as in `facts/attack/txtValue`.
 */
const Fact = ({ name, glyph }: { name: string; glyph: string }) => (
  <Row name={name} width={112} height={40} gap={8}>
    <Sprite size={32} picture={`kit/glyph-32/coral/${glyph}`} />
    <Label name="txtValue" size="name" align="left" />
  </Row>
)

/**
 * The model node is a mere 10 by 10, as it only marks where the model stands.
 */
const picture = [
  <Sprite size={320} picture="kit/rays-320/white" opacity={0.5} />,
  <Node name="model" width={10} height={10} y={-60} />,
  <Arrows name="arrows" width={570} />,
]

/**
 * One race tag is enough, because the view clones it for a pet with more races.
 */
export default (
  <EventLoadoutInfoWindow pictureHeight={330} picture={picture}>
    <Row name="facts" width={592} height={84} gap={12} justify="start">
      <PetSlot name="slot" size={76} />
      <Column name="about" width={256} height={80} gap={4} justify="center">
        <Label name="txtName" bold align="left" width={256} />
        <Row name="races" live width={256} height={36} gap={8} justify="start">
          <Plain name="race" row live fits height={36} pad={[0, 16, 0, 12]} look="violet" radius={18}>
            <Label name="txtRace" size="small" on="violet" hug />
          </Plain>
        </Row>
      </Column>
      <Fact name="attack" glyph="crossed-swords" />
      <Fact name="speed" glyph="sprint" />
    </Row>
  </EventLoadoutInfoWindow>
)
