/*
 * Fills the shared RankPage and gives it a person glyph, named "empty", for the podium.
 */
import { Icon } from "../../../ui/kit"
import { RankPage } from "../common/parts"
import { crime } from "./skin"

export default (
  <RankPage
    title="Best detectives"
    look={crime.look}
    onPodium={<Icon name="empty" glyph="person" size={110} color="edge" />}
  />
)
