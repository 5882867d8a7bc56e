/*
 * Lays out the page for gift bundles as one list over its full height.
 */
import { PackList } from "../payment/public/parts"
import { ShopPage } from "./parts"

export default (
  <ShopPage>
    <PackList cell={120} top={0} bottom={0} />
  </ShopPage>
)
