import { CloseButton, Countdown, Label, Node, Page, Title } from "../../../../ui/kit"
import { PlanPage } from "../PlanPage"

export default (
  <Page>
    <Title name="title" text="Plan for the war" width={460} top={28} />
    <CloseButton right={12} top={26} />
    <Node name="until" width={660} height={84} top={122}>
      <Label
        name="txtSet"
        text="Nothing can be changed before this battle any more."
        color="soft"
        lines={2}
        width={600}
      />
      <Node name="open" width={660} height={84}>
        <Label text="Can be changed for" size="small" color="soft" width={400} top={2} />
        <Countdown look="paper" bottom={4} />
      </Node>
    </Node>
    <PlanPage />
  </Page>
)
