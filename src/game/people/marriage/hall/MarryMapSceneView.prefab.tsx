import {
  ChatLine,
  CloseButton,
  Head,
  Icon,
  Joystick,
  Label,
  Node,
  Page,
  RichText,
  Row,
  Sheet,
  Sprite,
  Token,
} from "../../../../ui/kit"

/** The controls over the hall. */
export default (
  <Page background="">
    <Joystick width={720} height={1280} inset={0} />
    <Node name="party" width={720} height={190} top={16}>
      <Sheet name="time" width={470} height={104} top={0}>
        <Node name="left" width={130} height={92} left={8} top={6}>
          <Head size={72} top={0} />
          <Label name="txtName" size="small" bold color="white" outline="ink" width={130} bottom={0} />
        </Node>
        <Label name="txtTitle" color="soft" width={180} top={18} />
        <Label name="txtTime" size="name" bold width={180} top={52} />
        <Node name="right" width={130} height={92} right={8} top={6}>
          <Head size={72} top={0} />
          <Label name="txtName" size="small" bold color="white" outline="ink" width={130} bottom={0} />
        </Node>
      </Sheet>
      <Row name="facts" width={592} left={26} height={64} top={116} gap={12}>
        <Sheet name="hot" width={190} height={56} radius={26} pad={0} press>
          <Icon glyph="firework-rocket" size={34} color="coral" left={16} y={3} />
          <RichText name="txtHot" align="left" left={58} width={124} y={3} shrinks />
        </Sheet>
        <Sheet name="guests" width={220} height={56} radius={26} pad={0}>
          <RichText name="txtGuests" align="center" width={204} shrinks />
        </Sheet>
        <Token name="btnNames" glyph="eye-target" look="quiet" size={64} />
        <Token name="btnShot" glyph="photo-camera" look="sky" size={64} />
      </Row>
    </Node>
    <Token name="btnAlbum" glyph="open-book" look="coral" size={64} x={293} top={132} />
    <Node name="nodeTreasure" width={380} height={84} top={220} active={false}>
      <Sprite width={380} height={84} picture="kit/ribbon/coral" />
      <Icon glyph="open-treasure-chest" size={40} x={-110} y={8} />
      <Label name="txtBoxes" size="name" on="coral" width={90} x={-44} y={8} />
      <Icon glyph="hourglass" size={34} x={46} y={8} />
      <Label name="txtTime" size="name" on="coral" width={64} x={100} y={8} />
      <Label name="txtNew" text="There are boxes in the hall!" bold on="ink" width={480} bottom={-32} active={false} />
      <Label name="txtHurry" text="Stand beside a box to open it" bold on="ink" width={480} bottom={-32} />
    </Node>
    <Row name="buttons" live width={420} height={150} bottom={116} gap={32}>
      <Token name="btnFire" text="Rockets" glyph="firework-rocket" look="violet" size={96}>
        <Label name="txtFree" size="name" on="violet" width={72} right={-8} top={-10} />
      </Token>
      <Token name="btnCheer" text="Toast" glyph="wine-glass" look="gold" size={124}>
        <Label name="txtLeft" bold on="ink" width={120} top={-8} />
      </Token>
    </Row>
    <Sheet
      name="guide"
      width={220}
      height={104}
      left={15}
      bottom={140}
      active={false}
      components={[{ type: "Clip", clip: "float" }]}
    >
      <Label text="Light a rocket for the couple!" bold lines={2} width={200} />
    </Sheet>
    <Node name="toast" width={420} height={420} press={6} active={false} components={[{ type: "Clip", clip: "pop" }]}>
      <Sprite size={420} picture="kit/rays-420/gold" opacity={0.8} />
      <Sprite size={190} picture="kit/token-190/gold/glass-celebration" />
      <Label text="Cheers! Tap to clink glasses" on="ink" bold width={400} bottom={36} />
    </Node>
    <ChatLine width={690} bottom={24} />
    <CloseButton right={16} top={16} />
  </Page>
)
