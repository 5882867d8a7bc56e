/*
 * Fills the shared `Overview` layout for the autumn land, under its own path.
 */
import { Overview } from "./Overview"

export const path = "ui/module/crosswar/overview/autumn"

export default <Overview land="autumn" />
