/*
 * Lays out the page of a slingshot attempt: the field, a sheet with the chapter, the remaining
 * time and the shots left, and a row of buttons at the bottom. `ActivitySevenShotView` finds the
 * nodes by paths such as "top/shots/txtShots", in which the unnamed row doesn't appear. `imgIcon`
 * has no picture here, because the view sets it with the loaded bullet.
 */
import {
  CloseButton,
  Countdown,
  HelpButton,
  Icon,
  Label,
  Page,
  plainOf,
  RichText,
  Row,
  Sheet,
  Sprite,
  Token,
} from "../../../../ui/kit"
import { SlingshotField } from "../../common/slingshot/parts"

export default (
  <Page background="scenery/meadow/page/1">
    <SlingshotField />
    <Sheet name="top" look="paper" top={12} left={12} right={12} width={696} height={132} pad={[12, 16]} gap={8}>
      <Label name="txtChapter" size="title" width={520} />
      <Row height={48} gap={24}>
        <Countdown width={380} />
        <Sprite name="shots" width={168} height={44} picture={plainOf("ink", 22)} opacity={0.78}>
          <Icon glyph="slingshot" size={32} color="white" left={16} />
          <RichText name="txtShots" size="name" width={104} left={56} />
        </Sprite>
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
