/*
 * Lays out a war board with two tabs and a row of buttons for leagues 1 to 4.
 */
import { Row } from "../../../../ui/kit"
import { LeagueButton, WarBoard } from "./WarBoard"

export default (
  <WarBoard tabs={{ guild: "Guilds", role: "Heroes" }}>
    <Row name="leagues" width={652} height={64} top={96} gap={8}>
      {[1, 2, 3, 4].map(league => (
        <LeagueButton league={league} />
      ))}
    </Row>
  </WarBoard>
)
