import { Button, CloseButton, Dim, Label, List, Node, Podium, RankRow, Sheet, Title } from "../../../ui/kit"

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
      <List name="rankList" row={<RankRow />} width={652} height={360} top={642} />
      <RankRow own width={652} bottom={24} />
      <CloseButton right={-8} top={-16} />
    </Sheet>
  </Node>
)
