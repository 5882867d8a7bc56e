import { Badge, Button, Column, Countdown, Icon, Label, Node, PrizeRing, Sprite, Window } from "../../../ui/kit"

export default (
  <Window title="Lucky wheel" container="root" live width={680} gap={16}>
    <Node name="wheel" width={640} height={608}>
      <PrizeRing count={1} radius={206} slot={100} />
      <Sprite name="arrow" size={196} picture="kit/token-196/gold" press={7}>
        <Icon glyph="up" size={56} color="gold" y={112} />
        <Label text="Turn" size="title" on="gold" width={150} />
        <Badge right={26} top={20} active={false} />
      </Sprite>
    </Node>
    <Column name="below" live fits width={640} gap={16}>
      <Label name="txtHint" text="Today's free turn is waiting" color="soft" width={620} />
      <Countdown />
      <Button name="btnAd" icon="play-button" label="txtAd" look="sky" width={280} active={false} />
    </Column>
    <Label name="txtTurns" bold width={620} />
  </Window>
)
