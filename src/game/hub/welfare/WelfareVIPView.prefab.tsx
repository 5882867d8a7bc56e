/*
 * Lays out the customer service tab: a crown, a text of up to four lines, a list of rewards and
 * one button. The text is left empty because WelfareVIPView fills it in.
 */
import { Button, GoodsList, Node, RichText, Sprite } from "../../../ui/kit"

export default (
  <Node width={720} height={1280}>
    <Sprite size={280} top={270} picture="kit/rays-280/gold" opacity={0.6} />
    <Sprite size={150} top={335} picture="kit/glyph-150/violet/crown" />
    <RichText name="txtDesc" size="name" align="center" lines={4} width={560} top={570} />
    <GoodsList name="rewards" size={110} pad={[4, 8]} width={560} height={124} top={730} />
    <Button name="btnVerify" text="Say hello" width={300} top={900} badge />
  </Node>
)
