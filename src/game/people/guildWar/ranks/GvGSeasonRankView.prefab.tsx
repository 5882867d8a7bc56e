import { Sprite } from "../../../../ui/kit"
import { WarBoard } from "./WarBoard"

export default (
  <WarBoard tabs={{ role: "Heroes", rolePrizes: "Prizes", guild: "Guilds", guildPrizes: "Prizes" }}>
    <Sprite name="btnServer" size={64} left={12} top={16} picture="kit/token-64/sky/world" press={4} />
  </WarBoard>
)
