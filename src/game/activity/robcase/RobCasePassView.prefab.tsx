/*
 * Fills the shared PassWindow with this event's title, picture, tracks and skin.
 */
import { PassWindow } from "../common/parts"
import { crime } from "./skin"

export default (
  <PassWindow
    title="Hunters' pass"
    thing="pass_orange"
    tracks={[1, 2, 1]}
    item
    milestones={5}
    boxRow={160}
    height={1140}
    {...crime}
  />
)
