/*
 * Lays out a window with two tabs, each with its own banner and page. The numbers in the node
 * names match the values of `Tab` in ActivityOpenTaskView, which shows one banner and one page at
 * a time.
 */
import { Badge, Countdown, List, Node, Row, Sprite, Tab, TaskRow, Well, Window } from "../../../ui/kit"
import { PackList } from "../../trade/payment/public/parts"

const HEIGHT = 808

/**
 * Pictures are 128 wide but only 104 apart, so neighbours overlap by 24: the first starts at 12,
 * the second at 116.
 */
const banner = (name: string, frame: string, things: readonly string[]) => (
  <Node name={name} width={632} height={136}>
    <Sprite width={632} height={128} bottom={0} picture={`ui/atlas/xfkh/${frame}`} />
    {things.map((thing, i) => (
      <Sprite size={128} left={12 + 104 * i} bottom={8} picture={`ui/atlas/festival/${thing}`} />
    ))}
  </Node>
)

/**
 * Two tabs of 304 and the gap of 8 fill the row's width of 616.
 */
const tab = (name: string, text: string) => (
  <Tab name={name} text={text} width={304}>
    <Badge right={-2} top={4} />
  </Tab>
)

/**
 * The banners lie on top of each other, as do the pages.
 */
export default (
  <Window title="Grand opening" look="orange" height={1172} gap={8}>
    <Node name="top" width={632} height={136}>
      {banner("banner0", "xfkh_img_sqc", ["tasks_orange", "podium_sky"])}
      {banner("banner1", "xfkh_img_kflb", ["gift_pink", "stall_orange"])}
      <Countdown width={360} right={12} bottom={12} />
    </Node>
    <Row name="tabs" width={616} height={84} gap={8} justify="start">
      {tab("tab0", "Tasks")}
      {tab("tab1", "Gifts")}
    </Row>
    <Node name="pages" width={632} height={HEIGHT}>
      <Well name="page0" width={632} height={HEIGHT}>
        <List name="scroll" row={<TaskRow />} />
      </Well>
      <Well name="page1" width={632} height={HEIGHT} active={false}>
        <PackList />
      </Well>
    </Node>
  </Window>
)
