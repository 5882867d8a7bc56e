/*
 * Lays out the slingshot's screen: the field in the middle, a sheet with chapter, countdown and
 * pebbles at the top, and a row of buttons at the bottom. The view finds these nodes by their
 * paths, such as "top/pebbles/txtNum" or "bottom/btnSwitch/imgIcon", so names and nesting must
 * stay in step with it.
 */
import {
  CloseButton,
  Countdown,
  HelpButton,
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

/**
 * The bottom row is nearly full: six buttons of 76, one of 92 and one of 72 make 620, and seven
 * gaps of 8 bring it to 676 of 700 pixels.
 */
export default (
  <Page background="kit/plain-8/night">
    <Sprite width={1080} height={1800} picture="ui/atlas/festival/land_moon_field" solid />
    <SlingshotField y={-30} />
    <Sheet name="top" look="night" top={12} left={12} right={12} width={696} height={132} pad={[12, 16]} gap={8}>
      <Label name="txtChapter" size="title" on="night" width={560} />
      <Row height={48} gap={24}>
        <Countdown width={380} />
        <Sprite name="pebbles" width={168} height={44} picture={plainOf("ink", 22)} opacity={0.78}>
          <Sprite name="imgIcon" size={40} left={14} />
          <RichText name="txtNum" size="name" width={104} left={56} />
        </Sprite>
      </Row>
    </Sheet>
    <CloseButton right={4} top={2} />
    <Row name="bottom" live bottom={12} width={700} height={92} gap={8}>
      <Token name="btnHistory" glyph="scroll-unfurled" look="sky" size={76} />
      <Token name="btnRank" glyph="podium" look="violet" size={76} />
      <Sprite name="btnSwitch" size={92} picture="kit/token-92/sky" press={4}>
        <Sprite name="imgIcon" size={92} />
      </Sprite>
      <Token name="btnVitality" glyph="stone-pile" look="gold" size={76} badge />
      <Token name="btnGift" glyph="present" look="coral" size={76} />
      <Token name="btnInvite" glyph="envelope" look="pink" size={76} />
      <Token name="btnRules" glyph="open-book" look="go" size={76} />
      <HelpButton size={72} />
    </Row>
  </Page>
)
