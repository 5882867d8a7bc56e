export { OpenFunction } from "../../config/contract/functions"
