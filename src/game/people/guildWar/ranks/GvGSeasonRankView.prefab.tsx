/*
 * Lays out a war board with four tabs and a round button that opens the list of servers.
 */
import { Sprite } from "../../../../ui/kit"
import { WarBoard } from "./WarBoard"

export default (
  <WarBoard tabs={{ role: "Heroes", rolePrizes: "Hero prizes", guild: "Guilds", guildPrizes: "Guild prizes" }}>
    <Sprite name="btnServer" size={64} left={12} top={16} picture="kit/token-64/sky/earth-africa-europe" press={4} />
  </WarBoard>
)
