import { type Element, Medal, Node, RewardRow, Sheet, Sprite, TitleBadge } from "../../../../ui/kit"

const SLOTS = 6
const width = SLOTS * 76 - 8

/** Slots for goods and a title, which `Prizes` fills. */
export function PrizeSlots({ justify = "end" }: { justify?: "center" | "end" }): Element {
  return (
    <Node name="prizes" width={width} height={68}>
      <RewardRow count={SLOTS} size={68} gap={8} width={width} justify={justify} />
      <TitleBadge width={144} left={0} press={5} />
    </Node>
  )
}

/**
 * The rewards for a range of ranks, which a `PrizeRow` fills. `ranked`: the ranks are in the column that they have in a
 * `RankRow`.
 */
export function PrizeLine({ height = 104, ranked }: { height?: number; ranked?: boolean }): Element {
  const width = ranked ? 84 : 112
  return (
    <Sheet
      name="itemRank"
      row
      height={height}
      pad={ranked ? [4, 16, 4, 0] : [4, 12]}
      gap={8}
      justify={ranked ? "between" : "center"}
    >
      <Node name="range" width={width} height={80}>
        <Sprite name="own" width={width} height={80} picture="kit/ring-24/gold" active={false} />
        <Medal size={60} />
      </Node>
      <PrizeSlots />
    </Sheet>
  )
}
