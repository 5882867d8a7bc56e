/*
 * Lays out the merge game's page, with its short caption.
 */
import { GamePage } from "../scene/GamePage"

export default <GamePage text="Three of a kind" />
