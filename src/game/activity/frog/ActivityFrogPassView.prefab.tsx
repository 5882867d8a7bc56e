/*
 * Sets up the shared pass window with the pond skin and five milestones.
 */
import { PassWindow } from "../common/parts"
import { pond } from "./skin"

export default (
  <PassWindow title="Pond pass" thing="pass_go" tracks={[1, 2, 1]} item milestones={5} boxRow={200} {...pond} />
)
