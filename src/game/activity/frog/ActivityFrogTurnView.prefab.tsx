/*
 * Lays out a wheel page with eleven slots and a hidden frog in its centre. `LeapRing` finds the
 * frog by the path `middle/leaper`, so both names must stay.
 */
import { Node, Skeleton } from "../../../ui/kit"
import { usualWays, WheelPage } from "../common/parts"
import { pond } from "./skin"

export default (
  <WheelPage title="Lily pads" slots={11} sure ways={usualWays} {...pond}>
    <Node name="middle" width={10} height={10} y={130}>
      <Node name="leaper" width={10} height={10} active={false}>
        <Skeleton skeleton="figure/beast/beast_frog" width={10} height={10} y={-30} />
      </Node>
    </Node>
  </WheelPage>
)
