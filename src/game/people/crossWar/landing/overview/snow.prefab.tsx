/*
 * Fills the shared `Overview` layout for the snow land, under its own path.
 */
import { Overview } from "./Overview"

export const path = "ui/module/crosswar/overview/snow"

export default <Overview land="snow" />
