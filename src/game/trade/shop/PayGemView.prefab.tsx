import { ShelfList } from "../../shared/store/parts"
import { ShopPage } from "./parts"

export default (
  <ShopPage coins>
    <ShelfList top={72} bottom={0} />
  </ShopPage>
)
