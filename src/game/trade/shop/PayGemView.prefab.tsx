/*
 * Lays out the diamond page; the stripes computed in `PayGemView` rely on the two columns here.
 */
import { ShelfList } from "../mall/public/parts"
import { ShopPage } from "./parts"

export default (
  <ShopPage currencies>
    <ShelfList columns={2} top={72} bottom={0} />
  </ShopPage>
)
