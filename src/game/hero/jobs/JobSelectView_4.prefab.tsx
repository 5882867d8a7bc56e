import { CloseButton, Label, Node, Page, Plain, Sheet, Sprite, Title } from "../../../ui/kit"
import { branchPlaces } from "./branchPlaces"
import { JobPortrait } from "./public/blocks"

const item = (name: string) => (
  <Node name={name} width={300} height={340} anchorY={0} press={5}>
    <Sprite size={290} y={24} picture="kit/rays-290/gold" opacity={0.5} />
    <Sprite size={230} y={24} picture="kit/token-230/paper" />
    <JobPortrait size={230} at={24} by={[4, -10]} />
    <Sheet name="plate" width={280} height={64} bottom={0} look="coral" radius={28} pad={0}>
      <Label name="txtName" size="name" on="coral" width={256} />
    </Sheet>
  </Node>
)

/** The height of the current job above the lower edge. */
const HERE = 930
/** The height of the disc's centre in the node of a job. */
const DISC = 194
/** The radius of the disc in the node of a job. */
const REACH = 140

/** The dots between the current job and a next one. They grow towards the next job. */
const steps = ([x, foot]: readonly [number, number]) => {
  const begin = HERE - 100
  const way = foot + DISC - begin
  const length = Math.hypot(x, way)
  const count = Math.round((length - REACH) / 34)
  return Array.from({ length: count }, (_, i) => {
    const part = ((i + 1) * (length - REACH)) / count / length
    return (
      <Plain
        pad={0}
        width={26}
        height={26}
        scale={0.5 + (0.5 * (i + 1)) / count}
        x={x * part}
        y={begin + way * part}
        look="coral"
        radius={13}
      />
    )
  })
}

export default (
  <Page background="scenery/sakura/page">
    <Title text="Where to from here?" width={500} top={40} />
    <Node name="items" width={720} height={10} bottom={0}>
      {branchPlaces.map((places, i) => (
        <Node name={`way${i + 1}`} width={0} height={0} anchorY={0} bottom={0} active={false}>
          {places.flatMap(steps)}
        </Node>
      ))}
      <Node name="here" width={180} height={190} y={HERE}>
        <Sprite size={150} y={20} picture="kit/token-150/gold" />
        <Sprite size={134} y={20} picture="kit/token-134/paper" />
        <JobPortrait size={134} at={20} />
        <Plain name="plate" width={180} height={40} bottom={0} look="ink" radius={20}>
          <Label name="txtName" size="small" on="ink" width={166} />
        </Plain>
      </Node>
      {["item1", "item2", "item3"].map(item)}
    </Node>
    <CloseButton right={24} top={40} />
  </Page>
)
