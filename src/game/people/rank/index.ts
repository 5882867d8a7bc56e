/*
 * Registers the controller and the model under the names that `ISN` calls use.
 */
import { RankControl } from "./RankControl"
import { RankModel } from "./RankModel"

ISInclude.RankControl = RankControl
ISInclude.RankModel = RankModel
