/*
 * Lays out a small window with one row of four rewards.
 */
import { RewardRow, Window } from "../../../ui/kit"

export default (
  <Window title="In this box" width={560} height={280}>
    <RewardRow count={4} size={100} />
  </Window>
)
