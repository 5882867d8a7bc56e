import { Icon } from "../../../ui/kit"
import { RankPage } from "../common/parts"

export default (
  <RankPage title="Best detectives" onPodium={<Icon name="empty" glyph="person" size={110} color="edge" />} />
)
