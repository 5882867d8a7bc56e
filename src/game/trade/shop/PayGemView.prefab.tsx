import { ShelfList } from "../mall/public/parts"
import { ShopPage } from "./parts"

export default (
  <ShopPage coins>
    <ShelfList top={72} bottom={0} />
  </ShopPage>
)
