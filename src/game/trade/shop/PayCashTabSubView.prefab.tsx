/*
 * Lays out the voucher page: a shelf list in two columns starts at 72, below the button to the
 * publisher's shop.
 */
import { Button } from "../../../ui/kit"
import { ShelfList } from "../mall/public/parts"
import { ShopPage } from "./parts"

export default (
  <ShopPage currencies>
    <ShelfList columns={2} top={72} bottom={0} />
    <Button
      name="btnOfficial"
      text="Our site"
      icon="earth-africa-europe"
      look="sky"
      small
      badge
      width={200}
      left={32}
      top={0}
    />
  </ShopPage>
)
