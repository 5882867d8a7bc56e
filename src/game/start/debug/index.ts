/*
 * Registers the console and the exception list under `ui/module/debug` when imported.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { GMView } from "./GMView"
import { LogtListView } from "./LogtListView"

enterViews("ui/module/debug", { GMView, LogtListView })
