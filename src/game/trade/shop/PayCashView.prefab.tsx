import { HelpButton, Label, Node, Row, Sprite, Tab, Window } from "../../../ui/kit"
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
      <Row name="purse" live width={260} height={56} gap={8}>
        <Sprite name="imgIcon" size={48} />
        <Label name="txtNum" bold hug />
      </Row>
      <HelpButton size={56} right={0} />
    </Node>
    <ShelfList columns={2} height={620} />
  </Window>
)
