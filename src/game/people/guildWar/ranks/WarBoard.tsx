import { type Children, type Element, Label, List, Node, Row, Sprite, Tab } from "../../../../ui/kit"
import { PrizeLine } from "../../rank/public/prizeBlocks"
import { RankBoard } from "../../rank/public/RankBoard"

interface WarBoardProps {
  /** The texts of the tabs above the board, by node name. */
  tabs: Readonly<Record<string, string>>
  /** Nodes below the title. */
  children?: Children
}

const size = { width: 124, height: 64 }

/** A rank list with a list of rewards in the same place. A `WarBoardView` fills it. */
export function WarBoard({ tabs, children }: WarBoardProps): Element {
  const names = Object.entries(tabs)
  // The last tab ends before the close button.
  const width = Math.floor((584 - 8 * (names.length - 1)) / names.length)
  return (
    <RankBoard
      height={1080}
      guilds
      realms
      tabs={
        <Row name="tabs" gap={8} justify="start">
          {names.map(([name, text]) => (
            <Tab name={name} text={text} width={Math.min(width, 200)} />
          ))}
        </Row>
      }
    >
      <List name="prizeList" row={<PrizeLine height={92} ranked />} width={652} height={316} top={626} />
      {children}
    </RankBoard>
  )
}

/** A tab for a league. */
export const LeagueButton = ({ league }: { league: number }): Element => (
  <Node name={`league${league}`} {...size} press={0}>
    <Sprite name="normal" {...size} picture="kit/sheet-22/quiet">
      <Label name="txtName" on="quiet" width={112} y={4} />
    </Sprite>
    <Sprite name="selected" {...size} picture="kit/sheet-22/coral" active={false}>
      <Label name="txtName" on="coral" width={112} y={4} />
    </Sprite>
  </Node>
)
