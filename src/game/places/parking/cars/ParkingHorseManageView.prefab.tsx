/*
 * Stacks the mount stand and the growth panel in a window, each with its default place and size.
 */
import { Window } from "../../../../ui/kit"
import { Growth, Stand } from "../parts"

export default (
  <Window title="My mounts" width={684}>
    <Stand />
    <Growth />
  </Window>
)
