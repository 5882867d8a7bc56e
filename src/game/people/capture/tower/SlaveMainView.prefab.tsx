/*
 * Lays out the main screen of the tower. The master's sheet lies at the top, the current captive
 * in the middle with the teasing actions below, and the bar with the other screens at the bottom.
 * `SlaveMainView` finds the nodes by their paths, such as `captive/names/txtName`, so a renamed or
 * moved node needs the same change there.
 */
import {
  Button,
  CloseButton,
  Column,
  Icon,
  Label,
  Node,
  Page,
  Plain,
  Row,
  Sheet,
  Skeleton,
  Token,
} from "../../../../ui/kit"

/**
 * `btn1` to `btn3` under `actions` must keep the order of the `actions` array in the view, which
 * pairs them by number: the first tickles, the second throws a tomato, the third flicks. `captive`
 * and `nobody` share the middle of the page, and the view shows at most one of them. The small
 * `model` node is the anchor for the captive's figure and for the effects, and each `dot` node
 * holds a red point that the view adds.
 */
export default (
  <Page background="scenery/ruins/page">
    <Skeleton skeleton="effect/screen/village_slave" defaultAnimation="idle" y={-110} scale={2.2} />
    <Sheet name="master" width={480} height={76} left={20} top={20} look="paper" press>
      <Icon glyph="key" size={40} color="gold" left={18} />
      <Label name="txtMaster" bold align="left" left={72} right={56} />
      <Icon name="more" glyph="right" size={28} color="coral" right={20} />
    </Sheet>
    <CloseButton right={16} top={20} />

    <Node name="captive" width={720} height={760} y={-70}>
      <Sheet name="names" width={420} height={112} top={-150} look="paper" pad={0}>
        <Label name="txtName" size="name" width={380} top={10} />
        <Plain width={320} height={44} top={54} />
        <Label name="txtMark" color="warm" bold width={230} top={58} />
        <Token name="btnRename" glyph="quill" look="violet" size={64} right={-16} bottom={-8} />
      </Sheet>
      <Node name="model" width={10} height={10} y={-250} />
      <Token name="btnPrev" glyph="left" look="quiet" size={76} left={24} y={-110} />
      <Token name="btnNext" glyph="right" look="quiet" size={76} right={24} y={-110} />
    </Node>
    <Row name="actions" width={480} height={120} bottom={196} gap={48}>
      <Token name="btn1" glyph="feather" look="sky" size={84} text="Tickle" />
      <Token name="btn2" glyph="tomato" look="danger" size={84} text="Tomato" />
      <Token name="btn3" glyph="pointing" look="orange" size={84} text="Flick" />
    </Row>

    <Sheet name="nobody" width={520} height={250} y={-60} look="paper" gap={16}>
      <Column height={100} gap={8}>
        <Label text="The tower is empty" size="name" />
        <Label text="Win a fight, and somebody works for you." color="soft" width={470} />
      </Column>
      <Button name="btnCatch" text="Go hunting" icon="crossed-swords" width={300} />
    </Sheet>

    <Row name="bar" width={560} height={126} bottom={32} gap={40}>
      <Token name="btnManage" glyph="prisoner" look="violet" size={92} text="Prisoners" />
      <Token name="btnReward" glyph="two-coins" look="gold" size={92} text="Earnings">
        <Node name="dot" width={10} height={10} right={4} top={4} />
      </Token>
      <Token name="btnLog" glyph="notebook" look="sky" size={92} text="Log">
        <Node name="dot" width={10} height={10} right={4} top={4} />
      </Token>
    </Row>
  </Page>
)
