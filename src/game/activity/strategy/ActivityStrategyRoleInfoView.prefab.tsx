/*
 * Builds the hero page: the model between two columns of equipment slots, a grid of attributes,
 * and the buttons to the other pages. Slots and attribute lines are generated with numbered names,
 * which `ActivityStrategyRoleInfoView` puts together again to find them.
 */
import { LOCATIONS } from "../../../config/contract/equipment"
import { Button, GoodsSlot, Label, Node, Plain, ResourceStrip, Row, Sprite, Window } from "../../../ui/kit"
import { skin } from "./skin"

const SIZE = 92
/**
 * Slots of 92 at steps of 100 leave a gap of 8.
 */
const STEP = 100

/**
 * Locations up to 5 stand on the left, higher ones on the right: location 7 gets x 264 and y 200 -
 * 100 = 100. Attributes fill two columns row by row: index 3 gets x 156 and y 40. There are as
 * many attribute lines as locations.
 */
export default (
  <Window title="Your hero" look={skin.look} gap={8}>
    <ResourceStrip width={632} />
    <Node name="stage" width={632} height={520}>
      <Sprite width={400} height={500} picture={`ui/atlas/festival/portrait_${skin.land}`} />
      <Node name="model" width={10} height={10} y={-150} />
      {LOCATIONS.map(location => (
        <GoodsSlot
          name={`slot${location}`}
          size={SIZE}
          level
          x={location > 5 ? 264 : -264}
          y={200 - STEP * ((location - 1) % 5)}
        />
      ))}
    </Node>
    <Node name="attributes" width={632} height={216}>
      <Plain width={632} height={216} radius={24} />
      {LOCATIONS.map((_, i) => (
        <Node name={`attr${i}`} width={276} height={36} x={i % 2 ? 156 : -156} y={80 - 40 * Math.floor(i / 2)}>
          <Label name="txtName" size="small" color="soft" align="left" left={0} width={160} />
          <Label name="txtValue" bold align="right" right={0} width={116} />
        </Node>
      ))}
    </Node>
    <Button name="btnAttr" text="All attributes" look="quiet" small width={300} />
    <Row name="buttons" width={632} height={84} gap={12}>
      <Button name="btnJob" text="Calling" look="gold" width={200} />
      <Button name="btnSkill" text="Skills" look="sky" width={200} />
      <Button name="btnPet" text="Pets" look="violet" width={200} />
    </Row>
  </Window>
)
