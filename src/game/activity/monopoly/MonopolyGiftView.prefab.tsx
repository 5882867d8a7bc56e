/*
 * Lays out the gift shop in the town skin, with a button that leads to the double card.
 */
import { Button } from "../../../ui/kit"
import { PackWindow } from "../common/parts"
import { town } from "./skin"

export default (
  <PackWindow title="Gift shop" thing="gift_sky" {...town} height={1020}>
    <Button name="btnDouble" text="Double it!" icon="upgrade" look="gold" width={260} />
  </PackWindow>
)
