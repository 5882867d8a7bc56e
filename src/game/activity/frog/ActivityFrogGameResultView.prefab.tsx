import { Button, Dim, Label, Node, Row, Sheet, Slip, Sprite, Title } from "../../../ui/kit"
import { Hearts } from "./parts"

export default (
  <Node width={720} height={1280}>
    <Dim />
    <Node name="card" width={620} height={820} components={[{ type: "Clip", clip: "pop" }, { type: "BlockInput" }]}>
      <Sheet look="paper" radius={40} width={600} height={720} gap={8} pad={[56, 24, 24, 24]}>
        <Label name="txtScore" fontSize={90} color="good" width={400} height={110} />
        <Row name="best" live gap={12} height={44} width={500}>
          <Label name="txtBest" color="warm" width={320} hug />
          <Slip text="New best!" width={128} />
        </Row>
        <Row name="hits" live height={44} width={500} gap={12}>
          <Label text="From hits" width={300} hug />
          <Label name="txtScore" size="name" width={160} hug />
        </Row>
        <Row name="bonus" live height={56} width={500} gap={16}>
          <Hearts width={262} />
          <Label name="txtHeartScore" size="name" width={120} hug />
        </Row>
        <Row name="struck" live height={44} width={500} gap={12}>
          <Label text="Struck down" width={300} hug />
          <Label name="txtCount" size="name" width={160} hug />
        </Row>
        <Row name="kills" height={150} width={560} gap={0} live>
          {[0, 1, 2, 3, 4].map(i => (
            <Node name={`kill${i}`} width={112} height={140}>
              <Sprite name="imgIcon" size={76} top={0} />
              <Label name="txtKills" size="small" wrap width={100} top={80} />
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
    </Node>
  </Node>
)
