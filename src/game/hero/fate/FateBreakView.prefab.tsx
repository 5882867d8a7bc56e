/*
 * Lays out the dismantling tab from top to bottom: the cards, the choices, the goods that they
 * yield and the button. The parts are placed by fixed offsets, so a change of one height means
 * moving everything below it. For example, the cards end at 158 + 604 = 762, and the choices start
 * 20 lower.
 */
import { Button, Choice, Empty, GoodsList, Icon, Label, Node, Row, Sprite, Well } from "../../../ui/kit"
import { CardWell } from "./fateBlocks"

const WIDTH = 640

export default (
  <Node width={720} height={1280}>
    <CardWell list="cards" row="card" width={WIDTH} height={604} top={158} />
    <Row name="choices" width={WIDTH} height={64} top={782} gap={16} justify="between">
      <Node name="btnAll" width={240} height={64} press>
        <Sprite size={36} left={8} picture="kit/box-10/white" />
        <Icon name="imgOn" glyph="tick" size={28} color="go" left={12} active={false} />
        <Label text="Choose all" align="left" left={56} width={180} />
      </Node>
      <Choice name="btnType" width={300} />
    </Row>
    <Empty text="No card can be torn" glyph="card-random" top={367} />
    <Well width={WIDTH} height={156} top={858} />
    <Label text="What is left of them" color="soft" width={WIDTH - 40} top={868} />
    <GoodsList name="loot" size={92} pad={[4, 8]} width={WIDTH - 16} height={104} top={902} />
    <Button name="btnBreak" text="Tear" look="danger" width={280} top={1034} />
  </Node>
)
