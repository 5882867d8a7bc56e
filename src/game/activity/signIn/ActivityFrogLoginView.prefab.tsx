/*
 * Draws the window of the frog event with ten day cells, numbered from 0. `EventSignInView` finds
 * them as `day0` to `day9` and fills them in.
 */
import { type Element, GoodsSlot, Label, Node, Sheet, Sprite } from "../../../ui/kit"
import { EventWindow } from "../common/parts"

/**
 * Five cells to a row, centred on the middle column. Day 7 has column 7 % 5 = 2, so it lands at x
 * 0 in the lower row, at y -88.
 */
const Day = ({ day }: { day: number }): Element => (
  <Node name={`day${day}`} width={116} height={164} x={((day % 5) - 2) * 124} y={day < 5 ? 88 : -88}>
    <Sheet width={116} height={160} look="paper" />
    <Sprite name="ready" size={104} top={6} picture="kit/ring-24/go" active={false} />
    <GoodsSlot size={92} top={12}>
      <Sprite name="received" size={44} y={14} picture="kit/token-44/go/tick" active={false} />
    </GoodsSlot>
    <Label name="txtDay" size="small" bold width={112} bottom={14} />
  </Node>
)

export default (
  <EventWindow title="Ten days of frogs" land="pond" thing="gift_go" look="go" height={648}>
    <Label text="A frog is glad of every day on which you come by." width={600} />
    <Node name="days" width={616} height={344}>
      {[0, 1, 2, 3, 4, 5, 6, 7, 8, 9].map(day => (
        <Day day={day} />
      ))}
    </Node>
  </EventWindow>
)
