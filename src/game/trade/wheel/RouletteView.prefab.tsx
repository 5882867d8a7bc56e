import { Badge, Button, Countdown, Label, Node, PrizeRing, Sprite, Window } from "../../../ui/kit"

export default (
  <Window title="Lucky wheel" width={680} gap={24}>
    <Node name="wheel" width={640} height={640}>
      <PrizeRing count={1} radius={206} slot={100} />
      <Sprite name="arrow" size={196} picture="kit/token-196/gold" press={7}>
        <Sprite size={56} y={112} picture="kit/glyph-56/gold/up" />
        <Label text="Turn" size="title" on="gold" width={150} />
        <Badge right={8} top={8} active={false} />
      </Sprite>
    </Node>
    <Node name="below" width={640} height={120}>
      <Label name="txtHint" text="Today's free turn is waiting" color="soft" width={620} top={0} />
      <Countdown bottom={12} />
      <Button name="btnAd" icon="play-button" label="txtAd" look="sky" width={280} bottom={0} active={false} />
    </Node>
    <Label name="txtTurns" bold width={620} />
  </Window>
)
