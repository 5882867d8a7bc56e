/*
 * Lays out two rows, the title with the remaining time and below it three buttons of equal width,
 * and contains no logic of its own. Other code finds the nodes by `name`, so renaming one breaks
 * its lookup: `showAdButton` needs `txtAd`, `txtCount` and `imgAd` inside the ad button.
 */
import { Button, type Element, Icon, Label, Plain, RichText, Row, Sheet, Sprite } from "../../../ui/kit"

/**
 * A running upgrade, its remaining time, and buttons that shorten it. `SpeedUp` fills it. Without `what`, code names the
 * upgrade in `txtWhat`.
 */
export function SpeedUpPanel({ width = 640, what }: { width?: number; what?: string }): Element {
  // The 32 is the sheet's padding of 16 on both sides. A width of 640 gives floor(580 / 3) = 193,
  // and three buttons with two gaps of 12 take 603 of the row's 608.
  const each = Math.floor((width - 32 - 2 * 14) / 3)
  return (
    <Sheet width={width} height={190} pad={[12, 16]} gap={12}>
      <Row width={width - 32} height={48}>
        <Icon glyph="hourglass" size={40} color="violet" left={4} />
        {what ? (
          <Label text={what} bold align="left" left={54} right={170} />
        ) : (
          [
            <Plain look="ink" radius={22} width={width - 216} height={44} left={46} />,
            <RichText name="txtWhat" on="ink" align="left" left={62} width={width - 248} shrinks />,
          ]
        )}
        <Label name="txtTime" size="name" color="violet" align="right" right={4} width={164} />
      </Row>
      <Row name="ways" width={width - 32} height={92} gap={12} live>
        <Button name="btnFast" text="Hurry up" look="gold" width={each} height={84} />
        <Button name="btnAd" look="sky" width={each} height={84}>
          <Label name="txtAd" size="name" on="sky" width={each - 20} y={16} />
          <Label name="txtCount" size="small" on="blue" width={each - 20} y={-17} />
          <Sprite name="imgAd" size={28} x={-22} y={-17} picture="kit/token-28/blue/play-button" active={false} />
        </Button>
        <Button name="btnHelp" text="Ask the guild" look="violet" width={each} height={84} />
      </Row>
    </Sheet>
  )
}
