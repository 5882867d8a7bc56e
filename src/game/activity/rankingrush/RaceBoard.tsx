import { type Children, Countdown, type Element, HelpButton, List, Row, Sprite, Tab } from "../../../ui/kit"
import { PrizeLine } from "../../people/rank/public/prizeBlocks"
import { RankBoard } from "../../people/rank/public/RankBoard"

interface RaceBoardProps {
  tabs: readonly string[]
  /** Additional children of each tab, such as a red dot. */
  onTab?: Children
  /** Whether rows have space for guild flags. */
  guilds?: boolean
  /** Additional children of each place on the podium. */
  onPodium?: Children
  /** Whether rows have space for the titles of players. */
  titled?: boolean
  children?: Children
}

/** The podium, ranking and rewards of a race, filled by a `RaceView`. */
export function RaceBoard({ tabs, onTab, children, ...board }: RaceBoardProps): Element {
  // The last tab ends before the close button.
  const width = Math.floor((600 - 4 * (tabs.length - 1)) / tabs.length)
  return (
    <RankBoard
      look="teal"
      height={1080}
      {...board}
      tabs={
        <Row name="tabs" gap={4} justify="start" live>
          {tabs.map((text, i) => (
            <Tab name={`tab${i}`} text={text} width={width} look="teal">
              {onTab}
            </Tab>
          ))}
        </Row>
      }
    >
      <HelpButton left={20} top={20} />
      <Countdown width={420} look="paper" top={102} />
      <Sprite name="land" width={652} height={466} top={156} />
      <List name="prizes" row={<PrizeLine height={92} ranked />} width={652} height={316} top={626} active={false} />
      {children}
    </RankBoard>
  )
}
