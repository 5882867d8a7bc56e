/*
 * Lays out the crop window: its picture and description, a column of facts and the action buttons.
 * The rows come from a table whose names must match the keys that PlantDetailView passes to
 * `#showFacts`. That view fills in the values and hides each row without a text.
 */
import { Button, Column, GoodsSlot, Label, Node, Row, Sprite, Window } from "../../../../ui/kit"

/** The facts about a crop, one per row: `facts/<name>/txtValue`. */
const facts: [name: string, glyph: string, colour: string, text: string][] = [
  ["get", "wheat", "go", "Harvest"],
  ["collect", "grab", "orange", "Gathering takes"],
  ["grow", "hourglass", "blue", "Ripe in"],
  ["stealGet", "robber", "violet", "A thief's share"],
  ["stealTime", "footsteps", "violet", "A thief needs"],
]

/**
 * The title is empty because the view writes the crop's name there. The three buttons share one
 * place without offsets, which works because the view's conditions never show two of them
 * together.
 */
export default (
  <Window title="" container="root" live width={580} gap={16}>
    <Row name="about" width={540} height={140} gap={16}>
      <GoodsSlot name="item" size={128}>
        <Sprite name="collecting" size={48} right={-8} top={-8} picture="kit/token-48/orange/wheat" active={false} />
      </GoodsSlot>
      <Label name="txtDesc" color="soft" lines={4} width={380} height={124} align="left" />
    </Row>
    <Column name="facts" live fits width={540} gap={8}>
      {facts.map(([name, glyph, colour, text]) => (
        <Sprite name={name} width={540} height={64} picture="kit/sheet-20/white">
          <Sprite size={34} left={18} y={3} picture={`kit/glyph-34/${colour}/${glyph}`} />
          <Label text={text} align="left" left={66} width={230} y={3} />
          <Label name="txtValue" bold align="right" right={18} width={216} y={3} />
        </Sprite>
      ))}
    </Column>
    <Node name="actions" width={300} height={76}>
      <Button name="btnFertilize" text="Fertilize" icon="fertilizer-bag" width={300} />
      <Button name="btnHelp" text="Water" icon="watering-can" look="sky" width={300} />
      <Button name="btnSteal" text="Send a thief" icon="robber" look="violet" width={300} />
    </Node>
  </Window>
)
