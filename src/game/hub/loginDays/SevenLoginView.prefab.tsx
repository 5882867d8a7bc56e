/*
 * Lays out seven day cards, three to a row, with the seventh across the whole bottom row. In each
 * card the press area comes last and covers the full card, so a tap anywhere on it counts.
 * SevenLoginView.ts finds the parts by path, such as `days/day3/btnClaim`, and switches `imgDue`,
 * `imgPaid` and `btnClaim`, the first two of which start hidden.
 */
import { Badge, GoodsSlot, Label, Node, Plain, Sheet, Sprite, Window } from "../../../ui/kit"

const WIDTH = 620
/**
 * Three cards and two gaps fill the width: 3 * 196 + 2 * 16 = 620.
 */
const SMALL = 196
const HIGH = 232
const GAP = 16

/** A day's reward. The seventh day fills a whole row. */
const Day = ({ day }: { day: number }) => {
  const isLast = day === 7
  const width = isLast ? WIDTH : SMALL
  // Day 5 gives column 1 and row 1, so left 212 and top 248.
  const [column, row] = [(day - 1) % 3, Math.floor((day - 1) / 3)]
  return (
    <Node
      name={`day${day}`}
      width={width}
      height={HIGH}
      left={isLast ? 0 : column * (SMALL + GAP)}
      top={row * (HIGH + GAP)}
    >
      <Sheet width={width} height={HIGH} look={isLast ? "gold" : "white"} />
      <Sprite name="imgDue" width={width + 8} height={HIGH + 4} picture="kit/ring-26/coral" active={false} />
      <Label name="txtDay" bold on={isLast ? "gold" : undefined} width={width - 20} top={10} />
      <GoodsSlot name="itemGrid" size={110} top={48} />
      <Label name="txtName" size="small" on={isLast ? "gold" : undefined} width={width - 16} bottom={30} />
      <Node name="imgPaid" width={110} height={110} top={48} active={false}>
        <Plain width={110} height={110} look="ink" radius={24} opacity={0.5} />
        <Sprite size={64} picture="kit/token-64/go/tick" />
      </Node>
      <Node name="btnClaim" width={width} height={HIGH} press>
        <Badge right={-4} top={-6} />
      </Node>
    </Node>
  )
}

export default (
  <Window title="Good to see you!" width={680}>
    <Node name="days" width={WIDTH} height={3 * HIGH + 2 * GAP}>
      {[1, 2, 3, 4, 5, 6, 7].map(day => (
        <Day day={day} />
      ))}
    </Node>
  </Window>
)
