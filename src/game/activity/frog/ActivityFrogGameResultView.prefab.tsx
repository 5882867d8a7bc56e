import { Button, Dim, Label, Node, Row, Sheet, Slip, Sprite, Title } from "../../../ui/kit"
import { Hearts } from "./parts"

export default (
  <Node width={720} height={1280}>
    <Dim />
    <Node name="card" width={620} height={900} components={[{ type: "Clip", clip: "pop" }, { type: "BlockInput" }]}>
      <Sheet look="paper" radius={40} width={600} height={800} gap={8} pad={[56, 24, 24, 24]}>
        <Label name="txtScore" fontSize={90} color="coral" width={400} height={110} />
        <Label name="txtBest" color="warm" width={500} />
        <Row height={44} width={500} gap={12}>
          <Label text="From hits" align="right" width={230} />
          <Label name="txtKillScore" size="name" align="left" width={230} />
        </Row>
        <Row name="bonus" height={56} width={500} gap={16}>
          <Hearts width={300} />
          <Label name="txtHeartScore" size="name" align="left" width={120} />
        </Row>
        <Row height={44} width={500} gap={12}>
          <Label text="Struck down" align="right" width={230} />
          <Label name="txtKills" size="name" align="left" width={230} />
        </Row>
        <Row name="kills" height={150} width={560} gap={8} live>
          {[0, 1, 2, 3, 4].map(i => (
            <Node name={`kill${i}`} width={104} height={140}>
              <Sprite name="imgIcon" size={76} top={0} />
              <Label name="txtKills" size="small" lines={2} width={104} top={80} />
            </Node>
          ))}
        </Row>
        <Button name="btnShare" text="Tell everybody" look="sky" width={280} />
        <Label text="Tap beside the card to go on" size="small" color="soft" width={500} />
      </Sheet>
      <Node name="win" width={460} height={80} top={10}>
        <Title text="The pond is safe!" look="go" width={460} />
      </Node>
      <Node name="lose" width={460} height={80} top={10}>
        <Title text="They got through" look="violet" width={460} />
      </Node>
      <Slip text="New best!" width={160} x={210} y={280} />
    </Node>
  </Node>
)
