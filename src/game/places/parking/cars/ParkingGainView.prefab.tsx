/*
 * Lays out a popup for one parked mount: its defender, health, two income cells, the other finds
 * and two buttons. The nested names form the paths by which the view looks up its nodes, such as
 * `income/income0/txtRate`, so renaming or moving a named node breaks that lookup.
 */
import {
  Bar,
  Button,
  Column,
  GoodsList,
  Head,
  Icon,
  Label,
  Node,
  Plain,
  Popup,
  Row,
  Sprite,
  Token,
} from "../../../../ui/kit"
import { Debuff } from "../parts"

/**
 * The index becomes part of the name, so index 0 gives `income0`, which the view fills with
 * `COIN`, and index 1 gives `income1` for `LORE`. The texts start at 82, which is 12 past the
 * icon's right edge at 14 + 56 = 70.
 */
const Income = ({ index }: { index: number }) => (
  <Plain name={`income${index}`} width={288} height={84} radius={20}>
    <Sprite name="imgIcon" size={56} left={14} />
    <Label name="txtCount" size="name" align="left" left={82} right={8} y={16} />
    <Label name="txtRate" size="small" color="soft" align="left" left={82} right={8} y={-18} />
  </Plain>
)

export default (
  <Popup mask title="On the road" width={640}>
    <Row name="guard" height={108} width={592} gap={16}>
      <Head size={92} />
      <Column gap={4} align="start">
        <Label name="txtName" size="name" align="left" />
        <Row name="time" width={200} height={36} gap={8} justify="start">
          <Icon glyph="hourglass" size={26} color="coral" />
          <Label name="txtTime" bold align="left" />
        </Row>
      </Column>
      <Debuff />
      <Token name="safe" glyph="shield" look="go" size={64} />
    </Row>
    <Bar name="health" height={36} look="life" label="txtHealth" width={592} />
    <Row name="income" height={84} width={592} gap={16}>
      <Income index={0} />
      <Income index={1} />
    </Row>
    <Node name="finds" width={592} height={120}>
      <Plain width={592} height={120} radius={24} />
      <Label name="txtNone" text="Nothing found yet" color="soft" width={400} />
      <GoodsList name="scroll" width={580} height={112} gap={12} size={92} pad={[8, 12]} />
    </Node>
    <Row width={592} gap={24}>
      <Button name="btnGo" text="Visit" look="sky" width={264} />
      <Button name="btnStop" text="Bring home" width={264} />
    </Row>
  </Popup>
)
