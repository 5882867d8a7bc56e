import { Label, Node, Plain, Popup, RewardRow, Skeleton, Sprite } from "../../../../ui/kit"

export default (
  <Popup title="Good haul!" close width={560} gap={16}>
    <Node width={500} height={190}>
      <Sprite size={230} picture="kit/rays-230/gold" opacity={0.5} />
      <Skeleton skeleton="figure/person/thief" defaultAnimation="win" y={-76} scale={1.3} />
    </Node>
    <RewardRow count={4} width={480} />
    <Plain name="bonus" width={260} height={48} radius={24}>
      <Label name="txtNum" bold color="good" width={240} />
    </Plain>
  </Popup>
)
