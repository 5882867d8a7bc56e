import { Button, CloseButton, Dim, Label, List, type Look, Mask, Node, Sheet, Sprite, Title } from "../../../ui/kit"

const Face = ({ size }: { size: number }) => (
  <Node name="imgFrame" width={size} height={size}>
    <Node name="frame" width={size} height={size}>
      <Sprite width={size} height={size} picture={`kit/hoop-${size}/white`} />
      <Mask width={size - 12} height={size - 12} shape="ellipse" />
      <Sprite name="imgIcon" width={size - 16} height={size - 16} />
      <Sprite name="imgHeadFrame" width={size + 12} height={size + 12} active={false} />
    </Node>
  </Node>
)

const row = (
  <Sheet name="itemRank" height={92}>
    <Label name="rank" size="name" color="warm" width={72} left={8} top={22} />
    <Face size={64} left={88} top={8} />
    <Label name="name" bold align="left" left={168} width={220} top={24} />
    <Label name="score" align="right" width={210} right={16} top={26} />
  </Sheet>
)

const Place = ({ height, look, number }: { height: number; look: Look; number: number }) => (
  <Node width={206} height={470}>
    <Sprite width={196} height={height} bottom={0} picture={`kit/sheet-24/${look}`} />
    <Label text={String(number)} fontSize={50} on={look} width={90} right={14} bottom={height - 66} />
    <Node name="role" width={10} height={10} bottom={height - 16}>
      <Node name="click" width={190} height={230} y={110} press={0} />
    </Node>
    <Face size={60} left={18} bottom={height - 72} />
    <Label name="name" on={look} width={180} bottom={40} />
    <Label name="score" size="small" on={look} width={180} bottom={14} />
  </Node>
)

export default (
  <Node width={720} height={1280} components={[{ type: "Clip", target: "content" }]}>
    <Dim />
    <Sheet name="content" look="paper" radius={40} width={680} height={1140} solid>
      <Node name="title" width={460} height={72} top={18}>
        <Title width={460} />
      </Node>
      <Node name="nodeSpe" width={640} height={64} top={96}>
        <Node name="type1020" width={640} height={64} active={false}>
          <Label name="buff" color="warm" align="left" lines={2} left={8} width={440} />
          <Button name="btnReward" text="Rewards" look="gold" small width={170} right={0} />
        </Node>
      </Node>
      <Node name="mainRank" width={652} height={470} top={168}>
        <Place name="rank2" height={170} look="quiet" number={2} left={0} />
        <Place name="rank3" height={146} look="orange" number={3} right={0} />
        <Place name="rank1" height={204} look="gold" number={1} />
      </Node>
      <List name="rankList" row={row} width={652} height={360} top={642} />
      <Sheet name="meRank" look="sky" radius={24} width={652} height={100} bottom={24}>
        <Label name="rank" size="name" width={72} left={8} top={26} />
        <Label name="no_rank" text="–" size="name" width={72} left={8} top={26} active={false} />
        <Face size={68} left={88} top={10} />
        <Label name="name" bold align="left" left={172} width={220} top={28} />
        <Label name="score" bold align="right" width={210} right={16} top={30} />
      </Sheet>
      <CloseButton right={-8} top={-16} />
    </Sheet>
  </Node>
)
