import { CloseButton, Label, Node, Page, Sheet, Sprite, Title } from "../../../ui/kit"
import { JobPortrait } from "../../shared/jobs/blocks"

const item = (name: string) => (
  <Node name={name} width={300} height={340} anchorY={0} press={5}>
    <Sprite width={290} height={290} y={24} picture="kit/rays-290/gold" opacity={0.5} />
    <Sprite width={230} height={230} y={24} picture="kit/token-230/paper" />
    <JobPortrait size={230} at={24} by={[4, -10]} />
    <Sheet name="plate" width={280} height={64} bottom={0} look="coral" radius={28} pad={0}>
      <Label name="txtName" size="name" on="coral" width={256} />
    </Sheet>
  </Node>
)

export default (
  <Page background="scenery/sakura/page">
    <Title text="Where to from here?" width={500} top={120} />
    <Node name="items" width={720} height={10} bottom={0}>
      {["item1", "item2", "item3"].map(item)}
    </Node>
    <CloseButton right={24} top={40} />
  </Page>
)
