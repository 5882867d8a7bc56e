import { Button, Label, Node, Row, Sprite, Well, Window } from "../../../ui/kit"

const names = ["Plain", "Fine", "Rare", "Splendid", "Fabled", "Mythic", "Enchanted", "Primeval", "Heavenly"]

export default (
  <Window title="Chances" width={560} gap={16}>
    <Row height={64} gap={16}>
      <Button name="btnMinus" icon="minus" look="sky" square small />
      <Label name="txtLevel" size="name" width={220} />
      <Button name="btnAdd" icon="plus" look="sky" square small />
    </Row>
    <Well name="odds" width={500} height={430} pad={[12, 16]} gap={4}>
      {names.map((name, i) => (
        <Node name={`row${i + 1}`} width={464} height={41}>
          <Sprite size={30} left={0} picture={`kit/sheet-7/q${i + 1}`} />
          <Label text={name} align="left" left={48} width={220} />
          <Label name="txtRate" bold align="right" right={0} width={190} />
        </Node>
      ))}
    </Well>
  </Window>
)
