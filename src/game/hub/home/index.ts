/*
 * Passes MysteryMainView to enterViews as soon as the module is imported; it exports nothing.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { MysteryMainView } from "./MysteryMainView"

enterViews("ui/module/mystery", { MysteryMainView })
