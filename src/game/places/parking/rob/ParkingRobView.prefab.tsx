/*
 * Lays out the popup about a parked mount, from its owner at the top through health and income to
 * the buttons at the bottom. `ParkingRobView` fills the labels by path, such as
 * `income/coins/txtCount`. Some nodes share the same place and rely on that view to show one of
 * them: `btnCall` or `btnGo`, and the `rob` group or `btnHelp`.
 */
import { Bar, Button, Column, Head, Icon, Label, Node, Plain, Popup, Row, Sprite, Token } from "../../../../ui/kit"
import { Debuff } from "../parts"

/**
 * The width of the content within the popup's 640. The two income boxes fill it exactly: 288 + 16
 * + 288.
 */
const WIDTH = 592

/**
 * The title stays empty here because the view composes it from the name of the mount's master.
 */
export default (
  <Popup mask title="" width={640}>
    <Row name="owner" height={132} width={WIDTH} gap={16}>
      <Head size={104} />
      <Column gap={4}>
        <Label name="txtName" size="name" align="left" />
        <Label name="txtGuild" size="small" color="soft" align="left" />
        <Row name="power" height={32} gap={8} justify="start">
          <Icon glyph="crossed-swords" size={26} color="coral" />
          <Label name="txtPower" bold align="left" width={180} />
        </Row>
      </Column>
      <Debuff />
      <Token name="safe" glyph="shield" look="go" size={64} />
    </Row>
    <Bar name="health" height={36} look="life" label="txtHealth" width={WIDTH} />
    <Row name="income" width={WIDTH} height={92} gap={16}>
      <Plain name="coins" width={288} height={88} radius={22}>
        <Sprite name="imgIcon" size={58} left={16} />
        <Label name="txtCount" size="name" align="left" left={88} right={8} y={16} />
        <Label name="txtRate" size="small" color="soft" align="left" left={88} right={8} y={-18} />
      </Plain>
      <Plain name="time" width={288} height={88} radius={22}>
        <Icon glyph="hourglass" size={44} color="coral" left={22} />
        <Label name="txtTime" size="name" align="left" left={88} right={8} />
      </Plain>
    </Row>
    <Node name="actions" width={WIDTH} height={84}>
      <Node name="rob" width={WIDTH} height={84}>
        <Button name="btnCall" text="Call for help" look="sky" width={272} left={8} />
        <Button name="btnGo" text="Go there" look="sky" width={272} left={8} />
        <Button name="btnRob" text="Rob" look="danger" width={272} right={8} />
      </Node>
      <Button name="btnHelp" text="Send home" width={320} active={false} />
    </Node>
  </Popup>
)
