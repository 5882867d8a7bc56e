/*
 * Lays out the page for daily and weekly bundles as one full-height list.
 */
import { PackList } from "../../shared/packs/parts"
import { ShopPage } from "./parts"

export default (
  <ShopPage>
    <PackList top={0} bottom={0} />
  </ShopPage>
)
