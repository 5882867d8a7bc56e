import { Button, CloseButton, Dim, Label, List, Node, Podium, RankHead, Sheet, Title } from "../../../ui/kit"

const row = (
  <Sheet name="itemRank" height={92}>
    <Label name="rank" size="name" color="warm" width={72} left={8} top={22} />
    <RankHead size={64} left={88} top={8} />
    <Label name="name" bold align="left" left={168} width={220} top={24} />
    <Label name="score" align="right" width={210} right={16} top={26} />
  </Sheet>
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
      <Podium top={168} />
      <List name="rankList" row={row} width={652} height={360} top={642} />
      <Sheet name="meRank" look="sky" radius={24} width={652} height={100} bottom={24}>
        <Label name="rank" size="name" width={72} left={8} top={26} />
        <Label name="no_rank" text="–" size="name" width={72} left={8} top={26} active={false} />
        <RankHead size={68} left={88} top={10} />
        <Label name="name" bold align="left" left={172} width={220} top={28} />
        <Label name="score" bold align="right" width={210} right={16} top={30} />
      </Sheet>
      <CloseButton right={-8} top={-16} />
    </Sheet>
  </Node>
)
