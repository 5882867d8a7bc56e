/*
 * Lays out the window for finding a partner: three tabs above a list of people, with a text for an
 * empty list.
 */
import { Button, Label, Node, PersonRow, Window } from "../../../ui/kit"
import { People, TabStrip } from "./parts"
import { garden } from "./skin"

/**
 * The button and both labels share one node, and the view shows the one that fits the person's
 * status.
 */
const row = (
  <PersonRow about={["txtPower", "txtTime"]}>
    <Node name="answers" width={160} height={72}>
      <Button name="btnInvite" text="Ask" small width={150} />
      <Label name="imgInvited" text="Asked" color="good" bold width={160} />
      <Label name="imgTaken" text="In company" color="soft" width={160} />
    </Node>
  </PersonRow>
)

export default (
  <Window title="Find somebody" look={garden.look} height={1012} gap={8}>
    <TabStrip texts={["Like you", "Guild", "Strongest"]} />
    <People row={row} emptyText="Nobody here is looking" />
  </Window>
)
