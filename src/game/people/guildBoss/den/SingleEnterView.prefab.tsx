import {
  Button,
  CloseButton,
  Column,
  GoodsSlot,
  Head,
  HelpButton,
  Icon,
  Label,
  Node,
  Page,
  Row,
  Sheet,
  Sprite,
} from "../../../../ui/kit"

const WIDE = 660

export default (
  <Page background="scenery/cave/page">
    <Sprite name="title" width={500} height={76} top={28} picture="kit/ribbon/coral">
      <Label name="txtTitle" size="title" on="coral" width={390} y={7} />
    </Sprite>
    <CloseButton size={68} right={14} top={20} />
    <HelpButton size={68} left={14} top={20} />

    <Node name="stage" width={720} height={520} top={150}>
      <Sprite size={560} picture="kit/rays-560/coral" opacity={0.35} y={20} />
      <Node name="model" width={10} height={10} y={-170} />
    </Node>

    <Sheet name="panel" left={0} right={0} bottom={0} height={400} look="paper" radius={36} solid>
      <Sheet name="own" look="white" width={WIDE} height={130} top={20}>
        <Label name="txtRank" size="title" color="warm" width={76} left={8} top={36} />
        <Label name="no_rank" text="–" size="title" color="soft" width={76} left={8} top={36} />
        <Head size={88} left={92} top={16} />
        <Column width={230} height={90} left={200} top={16} gap={4}>
          <Label name="txtName" size="name" align="left" />
          <Label name="txtLevel" size="small" color="soft" align="left" />
        </Column>
        <Label text="Best this week" size="small" color="soft" align="right" width={200} right={20} top={24} />
        <Label name="txtDamage" size="name" align="right" width={200} right={20} top={58} />
      </Sheet>
      <Row name="keys" width={WIDE} height={64} top={162} gap={12} justify="start">
        <GoodsSlot name="item" size={56} quality={4} glyph="pendant-key" still />
        <Label name="txtKeys" size="name" align="left" width={64} />
        <Label name="txtNext" size="small" color="soft" align="left" width={340} />
      </Row>
      <Row name="buttons" width={WIDE} height={96} bottom={32} gap={24}>
        <Button name="btnRank" look="gold" width={112} height={88}>
          <Icon glyph="podium" size={48} y={4} />
        </Button>
        <Button name="btnBox" look="violet" width={112} height={88}>
          <Icon glyph="open-treasure-chest" size={48} y={4} />
        </Button>
        <Button name="btnFight" text="Fight" look="danger" width={372} height={88} />
      </Row>
    </Sheet>
  </Page>
)
