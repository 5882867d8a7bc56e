/*
 * Lays out the window that holds both boards at the same time, of which `PvpMainView` shows one.
 * The padlock is a child of the tournament's tab, so the view finds it at `btnRank/lock`.
 */
import { Icon, Row, Tab, Window } from "../../../ui/kit"
import { ArenaBoard } from "./ladder/ArenaBoard"
import { TournamentBoard } from "./tournament/TournamentBoard"

export default (
  <Window
    title="The ring"
    container="content"
    width={684}
    height={1090}
    tabs={
      <Row gap={8} justify="start">
        <Tab name="btnBase" text="Arena" width={200} />
        <Tab name="btnRank" text="Tournament" width={220}>
          <Icon name="lock" glyph="padlock" size={30} color="white" right={12} top={24} />
        </Tab>
      </Row>
    }
  >
    <ArenaBoard />
    <TournamentBoard top={0} />
  </Window>
)
