/*
 * Extends the shared rank board with three tabs above it, a row of rank buttons below the title
 * and a friends placeholder that starts hidden. `RankView` finds these nodes by name and switches
 * them.
 */
import { Column, type Element, Label, Node, Row, Sprite, Tab, TitleBadge } from "../../../ui/kit"
import { NoFriends } from "./parts"
import { RankBoard } from "./public/RankBoard"

/**
 * Must match `MAX_BUTTONS` in `RankView`, which looks up `btn1` to `btn5` and writes to each.
 */
const RANKS = 5
const size = { width: 124, height: 64 }

/**
 * The two sprites lie on top of each other and the view shows one at a time. Both need a `Label`,
 * because the view writes the name to each.
 */
function RankButton({ place }: { place: number }): Element {
  return (
    <Node name={`btn${place}`} {...size} press={0}>
      <Sprite name="normal" {...size} picture="kit/sheet-22/quiet">
        <Label name="Label" on="quiet" width={112} y={4} />
      </Sprite>
      <Sprite name="select" {...size} picture="kit/sheet-22/coral" active={false}>
        <Label name="Label" on="coral" width={112} y={4} />
      </Sprite>
    </Node>
  )
}

export default (
  <RankBoard
    title="Ranks"
    height={1080}
    guilds
    realms
    titled
    onPodium={<TitleBadge width={132} />}
    tabs={
      <Row name="btnList" gap={8} justify="start" live>
        <Tab name="btnAll" text="Our realm" width={175.3} />
        <Tab name="btnCross" text="All realms" width={175.3} />
        <Tab name="btnFriend" text="Friends" width={175.3} />
      </Row>
    }
  >
    <Row name="btn_list" width={652} height={64} top={96} gap={8} live>
      {Array.from({ length: RANKS }, (_, i) => (
        <RankButton place={i + 1} />
      ))}
    </Row>
    <Column name="friendRank" width={652} height={960} top={96} active={false}>
      <NoFriends />
    </Column>
  </RankBoard>
)
