/*
 * Lays out the window for the war's plan: a frame with a strip for the remaining time above the
 * shared `PlanPage`. `txtSet` and `open` lie in the same area, and `GvGPlanView` shows `open`
 * while time is left and `txtSet` once it has run out.
 */
import { CloseButton, Countdown, Dim, Label, Node, Page, Sheet, Title } from "../../../../ui/kit"
import { PlanPage } from "../PlanPage"

export default (
  <Page background="">
    <Dim />
    <Sheet name="bg" look="paper" radius={40} width={716} height={1220} top={40} bottom={20} solid />
    <Title name="title" text="Plan for the war" width={460} top={52} />
    <CloseButton x={318} top={30} />
    <Node name="until" width={660} height={84} top={134}>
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
