/*
 * Lays out the window for diamonds and vouchers. Both tabs share one shelf list, which
 * `PayCashView` refills when a tab is chosen. The tab names end in the numbers that the view uses
 * as keys.
 */
import { HelpButton, Node, Row, Tab, Window } from "../../../ui/kit"
import { Purse } from "../../shared/blocks"
import { ShelfList } from "../mall/public/parts"

export default (
  <Window
    width={680}
    pad={[56, 16, 24, 16]}
    gap={16}
    tabs={
      <Row name="tabs" gap={8} justify="start">
        <Tab name="btn1" text="Diamonds" width={200} />
        <Tab name="btn2" text="Vouchers" width={200} />
      </Row>
    }
  >
    <Node name="about" width={632} height={60}>
      <HelpButton size={56} left={8} />
      <Purse name="purse" still right={8} />
    </Node>
    <ShelfList columns={2} height={620} />
  </Window>
)
