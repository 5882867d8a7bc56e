/*
 * Lays out the window of received invitations: a list of people, each with a button to refuse and
 * one to accept, and a text for when there are none.
 */
import { Button, PersonRow, Window } from "../../../ui/kit"
import { People } from "./parts"
import { garden } from "./skin"

const row = (
  <PersonRow about={["txtPower", "txtTime"]}>
    <Button name="btnRefuse" icon="x" look="quiet" square small />
    <Button name="btnAccept" icon="tick" look="go" square small />
  </PersonRow>
)

export default (
  <Window title="Letters" look={garden.look} height={928}>
    <People row={row} emptyText="No letters yet" />
  </Window>
)
