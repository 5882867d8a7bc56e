export { FindState } from "../../../../config/contract/eventGames"
