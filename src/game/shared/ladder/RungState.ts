export { RungState } from "../../../config/contract/tracks"
