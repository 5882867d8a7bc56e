import {
  CloseButton,
  Countdown,
  HelpButton,
  Icon,
  Label,
  Page,
  RichText,
  Row,
  Sheet,
  Sprite,
  Token,
} from "../../../../ui/kit"
import { SlingshotField } from "../../common/slingshot/parts"

export default (
  <Page background="scenery/meadow/page">
    <SlingshotField />
    <Sheet name="top" look="paper" top={12} left={12} right={12} width={696} height={132} pad={[12, 16]} gap={8}>
      <Label name="txtChapter" size="title" width={520} />
      <Row height={48} gap={24}>
        <Countdown width={340} look="paper" />
        <Icon glyph="slingshot" size={40} color="coral" />
        <RichText name="txtShots" size="name" width={110} align="left" />
      </Row>
    </Sheet>
    <CloseButton right={4} top={2} />
    <Row name="bottom" bottom={16} width={680} height={84} gap={24}>
      <Token name="btnRules" glyph="scroll-unfurled" look="sky" size={64} />
      <Sprite name="btnSwitch" size={84} picture="kit/token-84/sky" press={4}>
        <Sprite name="imgIcon" size={84} />
      </Sprite>
      <HelpButton />
    </Row>
  </Page>
)
