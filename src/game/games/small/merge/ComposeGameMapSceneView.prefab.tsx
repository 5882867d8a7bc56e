import { GamePage } from "../scene/GamePage"

export default <GamePage text="Three make one greater" />
