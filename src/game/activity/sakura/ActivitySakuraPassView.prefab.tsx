/*
 * Sets up the shared pass window with the bridge picture and blossom skin.
 */
import { PassWindow } from "../common/parts"
import { blossom } from "./skin"

export default (
  <PassWindow title="Bridge of lamps" thing="bridge" tracks={[1, 2, 1]} item milestones={5} boxRow={200} {...blossom} />
)
