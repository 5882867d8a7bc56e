/*
 * Lays out the line-up window: two hints in the same spot, a list with movable rows and a strip of
 * buttons. The view shows one hint at a time and just the buttons that fit the current step.
 */
import { Button, InUse, Label, List, Node, Well, Window } from "../../../../ui/kit"
import { LineRow } from "../parts"

/**
 * The keys become the names of the labels, so the view finds the texts at `root/hints/order` and
 * `root/hints/look`.
 */
const hints = {
  order: "Whoever is on top fights first. The winner stays until somebody is stronger.",
  look: "Elders and higher ranks decide who fights first.",
}

export default (
  <Window title="" container="root" live width={684}>
    <Node name="hints" width={600} height={64}>
      {Object.entries(hints).map(([name, text]) => (
        <Label name={name} text={text} color="soft" width={600} lines={2} />
      ))}
    </Node>
    <Well name="members" width={640} height={740}>
      <List name="scroll" row={<LineRow movable />} />
    </Well>
    <Node name="buttons" width={640} height={76}>
      <Button name="btnJoin" text="Stand here" badge width={260} />
      <InUse text="Your road" width={220} />
      <Button name="btnExchange" text="Swap roads" look="sky" width={260} left={40} />
      <Button name="btnSave" text="Save" width={260} right={40} />
    </Node>
  </Window>
)
