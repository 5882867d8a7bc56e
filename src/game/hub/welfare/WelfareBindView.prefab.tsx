/*
 * Lays out the tab for linking an account: a picture, a short text, a list of rewards and one
 * place for a button. WelfareBindView finds the named nodes by these names, so a rename here needs
 * the same change there.
 */
import { Button, GoodsList, Label, Node, Sprite } from "../../../ui/kit"

/**
 * The two 64-pixel pictures share one place, as do the two buttons at 860. The view keeps one of
 * each pair active.
 */
export default (
  <Node width={720} height={1280}>
    <Sprite size={280} top={270} picture="kit/rays-280/gold" opacity={0.6} />
    <Sprite size={150} top={335} picture="kit/glyph-150/violet/padlock" />
    <Sprite name="imgApple" size={64} x={64} top={425} picture="kit/token-64/ink/shiny-apple" active={false} />
    <Sprite name="imgPublisher" size={64} x={64} top={425} picture="kit/token-64/gold/checked-shield" />
    <Label text="Link your account so that you never lose it." size="name" lines={2} width={560} top={570} />
    <GoodsList name="rewards" size={110} pad={[4, 8]} width={560} height={124} top={680} />
    <Button name="btnBind" text="Link account" width={300} top={860} badge />
    <Button name="btnReward" text="Claim" width={300} top={860} badge />
  </Node>
)
